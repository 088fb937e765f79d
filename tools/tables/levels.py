"""Levels of hospital 1 by rule: it begins calmly and ends busy, with a new task every few levels."""
import math

from files import read, write
from hospitals import CHECK_UP, FIRST_LEVEL, LEVELS, NAMES, SHELVES, TOOLS, WEATHER, level_of, orders_at, unlocks
from later_levels import THIRST, write_endless, write_later_levels

BY_HAND = 10  # the first levels of hospital 1 are written by hand and stay as they are
# So do these numbers of its others: beginners win the first step, as `levels --beginners slow alone 6 40` shows. With
# them a player who buys upgrades wins, and one who doesn't has a hard time from level 15 on: `levels --career 40`.
KEPT = {"GamePlay": ["Goal1", "Goal2", "Goal3"], "TimeCus": ["TimeWait", "TimeInit"], "CusOrder": []}

BETWEEN_WAVES = 8, 9.5  # seconds, in the first and the last level …
BEFORE_MANY = 8, 12  # … and where a crowd must be served of whom nobody may leave

FIRST_DONE = 20  # seconds until the first patient of a level goes home

PACE = 8.5, 10  # seconds for one patient, in the first and the last level
VISIT, ORDER = 25, 22  # coins for the bed and the end of the treatment, and for an order

# Seconds that patients wait: in the first level, in the last one, and where one who leaves ends the level.
CALM, HURRIED = 55, 42
PATIENT = 62, 85

COINS, ORDERS = 1, 2
PATIENTS, TIME, TARGET = 0, 1, 5
# mode, what counts, whether nobody may leave, whether nothing may be thrown away;
# a target can only be missed where nobody may leave
TASKS = [(PATIENTS, ORDERS, 0, 0), (PATIENTS, COINS, 0, 0), (TIME, ORDERS, 0, 0), (TARGET, ORDERS, 1, 0),
         (TIME, COINS, 0, 0), (PATIENTS, ORDERS, 0, 0), (PATIENTS, ORDERS, 0, 1), (PATIENTS, COINS, 0, 0),
         (TIME, ORDERS, 0, 0), (TARGET, COINS, 1, 0)]


def blend(begin, end, progress):
    return begin + (end - begin) * progress


def down_to(step, value):
    return int(value // step * step)


class Level:
    """One level, from its number and how far into the hospital it lies."""

    def __init__(self, number):
        self.number = number
        self.progress = (number - 1) / (LEVELS[0] - 1)
        self.mode, self.goal, self.nobody_leaves, self.no_trash = TASKS[number % len(TASKS)]
        # Seconds for one patient that a good player needs.
        self.pace = round(blend(*PACE, self.progress), 1)
        self.patients = round(blend(9, 18, self.progress))
        self.seconds = 5 * round(blend(90, 150, self.progress) / 5)

    def orders(self):
        """The last four that opened and up to three older ones, in turn."""
        known = orders_at(1, self.number)
        older, newest = known[:-4], known[-4:]
        turn = [older[(self.number + i) % len(older)] for i in range(min(3, len(older)))]
        single = sorted(set(turn)) + newest
        known = set(known)
        pairs = [201] if len(known & SHELVES) > 1 else []
        pairs += [202] if len(known & TOOLS) > 1 and self.number % 2 else []
        triples = [301] if self.progress > 0.6 and len(known & SHELVES) > 2 else []
        return single, pairs, triples

    def served(self):
        """How many patients a good player serves."""
        if self.mode == PATIENTS:
            return self.patients
        return int((self.seconds - FIRST_DONE) / self.pace)

    def goals(self):
        shares = (0.7, 0.85, 0.95)
        if self.goal == ORDERS:
            goals = [math.ceil(self.served() * share) for share in shares]
            return [goals[0], max(goals[1], goals[0] + 1), max(goals[2], goals[0] + 2)]
        return [down_to(10, self.served() * (VISIT + ORDER * self.orders_each()) * share) for share in shares]

    def batch(self):
        """How many of ten patients have one, two and three orders."""
        two = round(blend(1, 4, self.progress))
        three = 1 if self.progress > 0.7 else 0
        return [8 - two - three, two, three]

    def orders_each(self):
        return sum(count * (i + 1) for i, count in enumerate(self.batch())) / 10

    def has(self, what):
        return self.number >= level_of(1, what)

    def gameplay(self):
        goals = self.goals()
        return {"Level": self.number, "Mode": self.mode, "Type": self.goal, "Cus": self.patients,
                "Time": self.seconds if self.mode == TIME else 0, "Condition1": self.nobody_leaves,
                "Condition2": self.no_trash, "Goal1": goals[0], "Goal2": goals[1], "Goal3": goals[2],
                "Weather": self.weather(),
                "Difficulty": 1 + int(self.progress * 4.99), "DifficultLevel": 1, "SpeedCus": 3.5, "TimeFirstCus": 1.5}

    def weather(self):
        """Seconds until it comes, and until it comes again: in the level that shows it first, and in every third."""
        since = self.number - level_of(1, WEATHER)
        return [25, 45] if since >= 0 and since % 3 == 0 else [0, 0]

    def customers(self):
        single, pairs, triples = self.orders()
        check = round(blend(2, 4, self.progress)) if self.has(CHECK_UP) else 0
        return {"AllCus": 10, "Check": check, "TypeCus": [10 - check, check, 0],
                "List_ID_Order": single + pairs + triples + THIRST,
                "NumOrder": [4, 2 if self.progress > 0.5 and pairs else int(bool(pairs)), int(bool(triples))],
                "CusOrder": self.batch()}

    def patience(self):
        if self.nobody_leaves:
            return round(blend(*PATIENT, self.progress))
        return round(blend(CALM, HURRIED, self.progress))

    def arrivals(self):
        crowd = self.nobody_leaves and self.goal == ORDERS
        pause = round(blend(*(BEFORE_MANY if crowd else BETWEEN_WAVES), self.progress), 1)
        return {"TimeWait": self.patience(), "TimeInit": pause, "TimeStartSOS": 0, "TimeMachineWaterAuto": 0,
                "StateWaterAuto": 0, "ListCusWays": [3, 2], "ListTimeInitWay": [4], "NumSOS": [0], "Sos_time_init": [0],
                "Weather": [0, 0]}


def write_levels():
    tables = {"GamePlay": Level.gameplay, "CusOrder": Level.customers, "TimeCus": Level.arrivals}
    for name, row in tables.items():
        old = {int(level): numbers for level, numbers in read(f"{name}_1").items()}
        made = {number: row(Level(number)) | {column: old[number][column] for column in KEPT[name]}
                for number in range(BY_HAND + 1, LEVELS[0] + 1)}
        write(f"{name}_1", {number: old[number] for number in range(1, BY_HAND + 1)} | made)
    write_endless(1, Level(LEVELS[0]))


def write_unlocks(hospital):
    names = NAMES | {CHECK_UP: "Check-up counter", WEATHER: "Weather machine"}
    rows = [{"ID": i + 1, "Name": names[order], "Lv_unlock": level_of(hospital, order), "ID_Order": order}
            for i, order in enumerate(unlocks(hospital))]
    write(f"LevelUnlock_Hosp{hospital}", {1: rows})


def write_doctors():
    """Two specialties from the first level on, a third before anybody gets a colleague. Hospital 1 is written by hand."""
    first_doctor, second_doctor = [0, 0, 1, 12, 20], [3, 6, 14, 22, 30]
    write("UnlockDoctor", {1: read("UnlockDoctor")["1"]} | {h + 1: [{"ID": i + 1, "Lv_unlock": first - 1 + first_doctor[i],
                                    "LevelUnlockBs": first - 1 + second_doctor[i]} for i in range(5)]
                           for h, first in enumerate(FIRST_LEVEL) if h > 0})


def make():
    write_levels()
    for hospital in range(2, len(LEVELS) + 1):
        write_later_levels(hospital)
    for hospital in range(1, len(LEVELS) + 1):
        write_unlocks(hospital)
    write_doctors()
