#!/usr/bin/env python3
"""Writes the tables that follow a rule into assets/Data. All others are edited there by hand. With `--check` it writes
nothing, and fails when one of them doesn't follow its rule."""
import decorations
import levels
import seasons
import store
import upgrades

for part in (levels, upgrades, decorations, store, seasons):
    part.make()
