# Pictures, fonts and sounds that the build makes ready for the game.
