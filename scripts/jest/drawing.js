// In the app an .svg is a component; tests need only its name.
module.exports = 'Drawing'
