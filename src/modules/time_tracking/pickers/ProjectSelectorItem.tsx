/*
 * Renders one project row and, folded below it, a row for each of its parts. The choice itself
 * belongs to the parent and comes in as two ids; only the folding is state of this component.
 * Pressing a project both chooses it and turns its folding, while pressing a part chooses the part
 * together with its project.
 */
import { Fragment, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { Separator } from '@/orlim/atoms/Separator'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { Unfolding } from '@/orlim/atoms/Unfolding'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Icon } from '@/orlim/icons/Icon'
import { ChosenMark } from '@/orlim/icons/marks'

import { isSameId, type ProjectEntry } from './projectSearch'

interface ItemElementProps {
  label: string
  isSelected: boolean
  /**
   * Decides whether the caret is drawn and whether the row reports itself as expanded or folded at
   * all.
   */
  hasSubprojects?: boolean
  isSubprojectOpened?: boolean
  isSubproject?: boolean
  itemStyle?: StyleProp<ViewStyle>
  onPress: () => void
}

/**
 * Serves projects and parts alike; a part is indented and has no caret, as it gets no subprojects
 * of its own.
 */
const ItemElement = ({
  label,
  isSelected,
  hasSubprojects = false,
  isSubprojectOpened = false,
  isSubproject = false,
  itemStyle,
  onPress,
}: ItemElementProps) => (
  <Touchable
    aria-selected={isSelected}
    aria-expanded={hasSubprojects ? isSubprojectOpened : undefined}
    style={[styles.row, isSubproject && styles.subproject, itemStyle]}
    onPress={onPress}
  >
    {hasSubprojects && (
      <View style={!isSubprojectOpened && styles.folded}>
        <Icon name="caret" size="md" color={colors.grey800} />
      </View>
    )}
    <TextComponent
      fontSize="16"
      fontWeight="medium"
      color={isSelected ? 'viridian1200' : 'grey1000'}
      style={styles.label}
    >
      {label}
    </TextComponent>
    {isSelected && <ChosenMark />}
  </Touchable>
)

interface ProjectSelectorItemProps {
  item: ProjectEntry
  selectedProject: number | null
  selectedSubproject: number | null
  onSelectProject: (id: number | null) => void
  onSelectSubproject: (id: number | null) => void
}

/** A project, with its parts folded up below it. */
export function ProjectSelectorItem({
  item,
  selectedProject,
  selectedSubproject,
  onSelectProject,
  onSelectSubproject,
}: ProjectSelectorItemProps) {
  // Ids are compared as texts, so 11 and "11" are the same. With no part chosen this is false,
  // since an empty choice matches no real id.
  const holdsChoice = item.subprojects.some(({ id }) => isSameId(id, selectedSubproject))
  // Read on the first render only: a project opens unfolded when it holds the chosen part, and
  // afterwards folds only by presses on its own row.
  const [isOpen, setIsOpen] = useState(holdsChoice)

  const handlePress = () => {
    setIsOpen(!isOpen)
    // A part of another project must not outlive the change of project. With part 11 chosen,
    // pressing its own project keeps 11, while pressing a different project clears it.
    if (!holdsChoice) onSelectSubproject(null)
    onSelectProject(item.id)
  }

  return (
    <>
      <ItemElement
        label={item.name}
        isSelected={isSameId(item.id, selectedProject)}
        hasSubprojects={item.subprojects.length > 0}
        isSubprojectOpened={isOpen}
        onPress={handlePress}
      />
      <Unfolding isOpen={isOpen}>
        {item.subprojects.map(({ id, name }) => (
          <Fragment key={id}>
            <Separator style={styles.subprojectLine} />
            <ItemElement
              isSubproject
              label={name}
              isSelected={isSameId(id, selectedSubproject)}
              onPress={() => {
                onSelectSubproject(id)
                // A part can be pressed while another project is chosen, so the project has to be
                // set along with it to keep the two a pair.
                onSelectProject(item.id)
              }}
            />
          </Fragment>
        ))}
      </Unfolding>
    </>
  )
}

/**
 * Parts and the lines between them share the same left indent. A folded project turns its caret by
 * a quarter.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s8,
    minHeight: dimensions.s48,
    paddingVertical: dimensions.s12,
    paddingHorizontal: dimensions.s16,
  },
  subproject: { paddingLeft: dimensions.s48 },
  subprojectLine: { marginLeft: dimensions.s48 },
  folded: { transform: [{ rotate: '-90deg' }] },
  label: { flex: 1 },
})
