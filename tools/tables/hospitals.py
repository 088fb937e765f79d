"""What each hospital has: the orders that it can serve, and the level of the hospital from which on it serves them."""

FAR = 9999  # a level that nobody reaches

# Orders by id.
NAMES = {1: "Ointment", 2: "Scanner", 3: "Medicine bottle", 4: "Syringe", 5: "Water", 6: "Pills", 7: "Medical record",
         8: "Sterile syringe", 9: "Forceps", 10: "Lab test", 11: "ECG", 13: "Scalpel", 14: "Sterile forceps",
         15: "Sterile scalpel", 16: "Drops", 17: "Fine medicine", 18: "Heart scanner", 22: "Oxygen", 23: "Inhaler",
         25: "Evaluated test"}
CHECK_UP, WEATHER = 20, 21  # no orders, but devices that open at a level too

FIRST_LEVEL = [1, 41, 101, 161, 221, 281]
LEVELS = [40, 60, 60, 60, 60, 60]

# From hospital 2 on no 20 levels pass without something new, the next hospital's first level included.
OPENS = [
    {1: 1, 3: 2, 5: 3, CHECK_UP: 4, 6: 5, 4: 6, 9: 9, 8: 12, 2: 15, 11: 18, WEATHER: 20, 7: 24, 10: 30},
    {1: 1, 3: 1, 5: 1, CHECK_UP: 1, 6: 3, 4: 5, 9: 7, 8: 9, WEATHER: 13, 2: 16, 11: 24, 7: 36, 10: 46},
    {1: 1, 3: 1, 5: 1, CHECK_UP: 1, 6: 1, 16: 2, 4: 4, 9: 6, 13: 8, 8: 11, 14: 13, 15: 15, 2: 17, 11: 22, WEATHER: 29,
     7: 37, 10: 47},
    {1: 1, 3: 1, 5: 1, CHECK_UP: 1, 6: 1, 16: 3, WEATHER: 5, 17: 8, 22: 12, 2: 17, 18: 19, 11: 27, 7: 37, 10: 47},
    {1: 1, 3: 1, 5: 1, CHECK_UP: 1, 6: 1, 16: 2, 4: 4, WEATHER: 5, 9: 7, 13: 11, 8: 13, 14: 15, 15: 17, 2: 19, 11: 23,
     7: 33, 10: 43},
    {1: 1, 3: 1, 5: 1, CHECK_UP: 1, 6: 1, 4: 2, 9: 4, 13: 6, 8: 8, 14: 8, 15: 13, WEATHER: 15, 23: 17, 11: 21, 7: 31,
     10: 36, 25: 46},
]

NOT_ASKED_FOR = {(6, 8)}  # opens the sterilizers there, but only forceps and scalpels go in

# Some rows of the table of unlocks stand for an order that patients may have at the check-up, too: row 7 (from 0) comes
# with the record desk, and in hospital 3 the rows 6, 9 and 13 with the sterilizers.
ROWS = [{7: 8}, {7: 8}, {6: 8, 7: 9, 9: 14, 13: 15}, {7: 16}, {7: 9}, {7: 9}]

# The player's levels from which on these have something to do.
PHARMACY = {3: 119, 5: 229}
VENDING = {4: 174}

SHELVES, TOOLS = {1, 3, 6, 16}, {4, 9, 13}


def level_of(hospital, order):
    """The player's level that opens an order."""
    return FIRST_LEVEL[hospital - 1] + OPENS[hospital - 1][order] - 1


def orders_at(hospital, level):
    """The single orders that patients of a level may have, the newest last."""
    known = sorted(OPENS[hospital - 1], key=OPENS[hospital - 1].get)
    return [order for order in known if order in NAMES and (hospital, order) not in NOT_ASKED_FOR and level_of(hospital, order) <= level]


def unlocks(hospital):
    """All that opens, in the order of its rows."""
    fixed = ROWS[hospital - 1]
    others = iter(sorted((what for what in OPENS[hospital - 1] if what not in fixed.values()), key=OPENS[hospital - 1].get))
    return [fixed[row] if row in fixed else next(others) for row in range(len(OPENS[hospital - 1]))]
