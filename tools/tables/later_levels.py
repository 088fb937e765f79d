"""Levels of hospitals 2 to 6. Ten levels make a round: it begins calmly, grows busier, and ends with a highlight. The
first of a level's three goals is for slow players, the second for casual and the third for attentive ones."""
import json
import pathlib

from files import write
from hospitals import (CHECK_UP, FIRST_LEVEL, LEVELS, OPENS, PHARMACY, SHELVES, TOOLS, VENDING, WEATHER, level_of,
                       orders_at)

COINS, ORDERS, SMILES = 1, 2, 3
PATIENTS, TIME, TARGET = 0, 1, 5

# What a level is about: mode, what counts, whether nobody may leave, whether nothing may be thrown away.
SERVE, EARN = (PATIENTS, ORDERS, 0, 0), (PATIENTS, COINS, 0, 0)
HASTE, TILL = (TIME, ORDERS, 0, 0), (TIME, COINS, 0, 0)
CARE, THRIFT = (TARGET, ORDERS, 1, 0), (PATIENTS, ORDERS, 0, 1)
RICHES, CLEAN_HASTE = (TARGET, COINS, 1, 0), (TIME, ORDERS, 0, 1)

# The round of each hospital; its last level is the highlight.
ROUNDS = {
    2: [SERVE, TILL, CARE, EARN, HASTE, SERVE, RICHES, THRIFT, TILL, RICHES],
    3: [EARN, SERVE, HASTE, THRIFT, TILL, CARE, EARN, CLEAN_HASTE, SERVE, RICHES],
    4: [SERVE, CARE, EARN, TILL, THRIFT, RICHES, SERVE, HASTE, EARN, CARE],
    5: [HASTE, EARN, SERVE, RICHES, TILL, THRIFT, CARE, HASTE, RICHES, TILL],
    6: [SERVE, TILL, THRIFT, RICHES, HASTE, EARN, CARE, TILL, RICHES, CLEAN_HASTE],
}

# How patients come: those of two waves, and the seconds between two of a wave. The last pair is for highlights.
WAVES = {
    2: [([3, 2], 4), ([2, 3], 3.5), ([4, 2], 4), ([4, 3], 3)],  # ambulances come in between
    3: [([2, 2], 5), ([2, 1], 4), ([3, 2], 5), ([3, 3], 4)],  # an even stream, beside the pharmacy
    4: [([3, 3], 6), ([2, 2], 6), ([4, 2], 5), ([4, 4], 5)],  # slow, for patients with long treatments
    5: [([4, 1], 3), ([3, 1], 3), ([4, 2], 3), ([5, 3], 3)],  # crowds, then a rest
    6: [([2, 3], 4), ([3, 3], 4), ([1, 4], 3), ([4, 4], 3)],  # it grows while one looks
}
PAUSE = {2: 8.5, 3: 8, 4: 9.5, 5: 9, 6: 8.5}  # mean seconds from one patient to the next

PATIENCE = 58, 46  # seconds, in the first and the last level of a hospital …
NOBODY_LEAVES = 1.9  # … and so many times that where one who leaves ends the level
LEAST_PATIENCE, MOST_PATIENCE = (42, 75), 130  # as in hospital 1; the second where nobody may leave
SHORT_PATIENCE = 0.55  # whoever has less of the usual may fall below the least
THIRST = [5, 5, 203]  # water is asked for so often that a better station helps, also two glasses at once
NEW_FOR = 5  # levels that certainly have an order after it has opened late
EMERGENCIES = 42  # the level that brings the first one
NOT_TUNED = 1.25  # so much calmer is a level that tune.py hasn't seen
LENGTH = 100, 140  # seconds, in the first and the last level of a hospital
COINS_EACH = {2: 60, 3: 65, 4: 75, 5: 80, 6: 85}

# Smiles that an endless level asks for: casual players whose doctors keep up get as many in 19 of 20, the 300th as well
# as the first, and lazy ones hardly ever do.
ENDLESS_SMILES = {1: 9, 2: 12, 3: 16, 4: 13, 5: 14, 6: 9}
ENDLESS_CALM = {2: 0.814, 3: 1.204, 4: 1, 5: 1, 6: 1}  # as below; tuning the last level doesn't change them
ENDLESS_PATIENCE = {1: 42, 2: 64, 3: 78, 4: 64, 5: 46, 6: 46}  # seconds

# What tools/levels/tune.py found out: how much calmer a level must be than planned, its three goals where they aren't
# the usual ones, how much of the usual patience there is, and how many of ten patients ask for one thing more. By hand:
# how many patients and seconds there are, so that a casual player needs no more than three and a half minutes.
TUNED = pathlib.Path(__file__).parent / "tuned.json"


def tuned():
    return json.loads(TUNED.read_text()) if TUNED.exists() else {}


def blend(begin, end, progress):
    return begin + (end - begin) * progress


class LaterLevel:
    def __init__(self, hospital, number, found):
        self.hospital, self.number = hospital, number
        self.place = number - FIRST_LEVEL[hospital - 1] + 1
        self.progress = (self.place - 1) / (LEVELS[hospital - 1] - 1)
        self.step = (self.place - 1) % 10  # of its round
        self.is_highlight = self.step == 9
        self.mode, self.goal, self.nobody_leaves, self.no_trash = ROUNDS[hospital][self.step]
        if found.get("may_throw"):  # where even careful players end up with a tray of tools that nobody wants
            self.no_trash = 0
        self.calm = found.get("calm", NOT_TUNED)
        self.found_goals, self.found_patients = found.get("goals"), found.get("patients")
        self.found_patience, self.more_orders = found.get("patience", 1), found.get("orders", 0)
        self.found_seconds = found.get("seconds")
        self.length = blend(*LENGTH, self.progress) * (1.2 if self.is_highlight else 0.9 + 0.05 * (self.place * 3 % 5))
        self.gap = PAUSE[hospital] * blend(1.1, 0.85, self.progress) * (1.05 - 0.015 * self.step) * self.calm

    def has(self, what):
        return what in OPENS[self.hospital - 1] and self.number >= level_of(self.hospital, what)

    def is_new(self, order):
        return self.number < level_of(self.hospital, order) + NEW_FOR

    def patients(self):
        pace = PAUSE[self.hospital] * blend(1.1, 0.85, self.progress)
        return self.found_patients or max(8, round((self.length - 20) / pace))

    def seconds(self):
        return self.found_seconds or 5 * round(self.length / 5)

    def singles(self):
        """At first the newest orders and some known ones; later a mixture that changes with each level."""
        known = orders_at(self.hospital, self.number)
        if self.is_highlight and self.place > 30:
            return known
        newest = [order for order in known[-3:] if self.place <= 30 or self.is_new(order)]
        older = [order for order in known if order not in newest]
        count = min(len(older), 6 - len(newest))
        first = self.place * count
        chosen = {older[(first + i) % len(older)] for i in range(count)}
        return [order for order in older if order in chosen] + newest

    def orders(self):
        known = set(orders_at(self.hospital, self.number))
        pairs = [201] if len(known & SHELVES) > 1 and self.place > 3 else []
        pairs += [202] if len(known & TOOLS) > 1 and self.place % 2 else []
        triples = [301] if self.place > 35 and len(known & SHELVES) > 2 and self.step >= 5 else []
        return self.singles(), pairs, triples

    def batch(self):
        """How many of ten patients have one, two and three orders; the others have none."""
        two = round(blend(1, 4, self.progress)) + (self.step >= 5)
        three = 1 if self.progress > 0.6 else 0
        have, more = [2, 8 - two - three, two, three], self.more_orders
        for orders, stay in enumerate((0, 1, 1)):  # the first patient of a batch always has one
            moved = min(more, have[orders] - stay)
            have[orders], have[orders + 1], more = have[orders] - moved, have[orders + 1] + moved, more - moved
        return have[1:]

    def goals(self):
        if self.mode == PATIENTS and self.goal == ORDERS:
            every = self.patients()
            goals = self.found_goals or [int((every - 2) * 0.9), every - 2, every]
            return [min(goal, every - easier) for goal, easier in zip(goals, (2, 1, 0))]
        if self.found_goals:
            return self.found_goals
        if self.nobody_leaves and self.goal == ORDERS:
            return [round(self.patients() * share) for share in (0.8, 1, 1.25)]
        served = self.patients() if self.mode == PATIENTS else int((self.length - 20) / self.gap)
        if self.goal == ORDERS:
            least = max(int(served * 0.5), 3)
            return [least - 1, least, least + 2]
        return [int(served * COINS_EACH[self.hospital] * share // 10 * 10) for share in (0.4, 0.45, 0.65)]

    def weather(self):
        """Seconds until it comes, and until it comes again."""
        if not self.has(WEATHER):
            return [0, 0]
        since = self.number - level_of(self.hospital, WEATHER)
        return [25, 45] if since % 3 == 0 or self.is_highlight else [0, 0]

    def gameplay(self):
        goals = self.goals()
        return {"Level": self.number, "Mode": self.mode, "Type": self.goal, "Cus": self.patients(),
                "Time": self.seconds() if self.mode == TIME else 0, "Condition1": self.nobody_leaves,
                "Condition2": self.no_trash, "Goal1": goals[0], "Goal2": goals[1], "Goal3": goals[2],
                "Weather": self.weather(), "Difficulty": 1 + int(self.progress * 4.99), "DifficultLevel": 1,
                "SpeedCus": 3.5, "TimeFirstCus": 1.5}

    def emergencies(self):
        """The first two beds open with an emergency each; afterwards ambulances come in two levels of three."""
        return self.hospital == 2 and self.number >= EMERGENCIES and (self.place % 3 != 1 or self.is_highlight)

    def thirst(self):
        """In hospital 4 another machine is improved in place of the water station."""
        return [] if self.hospital == 4 else THIRST

    def customers(self):
        singles, pairs, triples = self.orders()
        check = 2 + (self.place * 2 + self.step) % 3 if self.has(CHECK_UP) else 0
        several = 2 if self.progress > 0.5 and pairs else int(bool(pairs))
        return {"AllCus": 10, "Check": check, "TypeCus": [10 - check, check, int(self.emergencies())],
                "List_ID_Order": singles + pairs + triples + self.thirst(),
                "NumOrder": [4, several, int(bool(triples))],
                "CusOrder": self.batch()}

    def patience(self):
        longer = NOBODY_LEAVES if self.nobody_leaves else 1
        patience = round(blend(*PATIENCE, self.progress) * longer * max(self.calm, 1) * self.found_patience)
        least = round(LEAST_PATIENCE[self.nobody_leaves] * min(self.found_patience / SHORT_PATIENCE, 1))
        return min(max(patience, least), MOST_PATIENCE)

    def arrivals(self):
        waves = WAVES[self.hospital]
        sizes, apart = waves[-1] if self.is_highlight else waves[self.place % (len(waves) - 1)]
        pause = self.gap * sum(sizes) / 2 - apart * (sum(sizes) / 2 - 1)  # two pauses for two waves
        has_pharmacy = self.number >= PHARMACY.get(self.hospital, 9999)
        others = 35 if self.emergencies() else 25 if has_pharmacy else 0
        drinks = self.number >= VENDING.get(self.hospital, 9999)
        start = 3 if self.number == EMERGENCIES else 15 if others else 0  # the first is explained as the level begins
        return {"TimeWait": self.patience(), "TimeInit": round(max(pause, apart), 1), "TimeStartSOS": start,
                "TimeMachineWaterAuto": 8 if drinks else 0, "StateWaterAuto": int(drinks), "ListCusWays": sizes,
                "ListTimeInitWay": [apart], "NumSOS": [int(self.emergencies())], "Sos_time_init": [others],
                "Weather": [12, 20] if drinks else [0, 0]}


def write_endless(hospital, last):
    """The first endless level, made from the last normal one, with all that the hospital has, so that each upgrade goes
    on being of use. Each win adds a patient to the batch from which they are drawn and, unless smiles count, raises the
    goal: so it ends by the clock, the goal stays, and the batch is so large that one more changes nothing."""
    batch, smiles = 400, ENDLESS_SMILES[hospital]
    gameplay = last.gameplay() | {"Level": 1, "Mode": TIME, "Type": SMILES, "Cus": batch, "Time": 240, "Condition1": 0,
                                  "Condition2": 0, "Goal1": smiles, "Goal2": smiles, "Goal3": smiles, "Difficulty": 1,
                                  "Weather": [25, 45]}
    write(f"GamePlayEndLess_{hospital}", {1: gameplay})
    customers = last.customers()
    check = batch * customers["Check"] // customers["AllCus"]
    asked = customers["List_ID_Order"]
    write(f"CusOrderEndLess_{hospital}", {1: customers | {
        "List_ID_Order": [order for order in orders_at(hospital, last.number) if order not in asked] + asked,
        "AllCus": batch, "Check": check, "TypeCus": [batch - check, check, customers["TypeCus"][2]],
        "CusOrder": [batch // 4, batch // 4, batch // 4]}})
    write(f"TimeCusEndLess_{hospital}", {1: last.arrivals() | {"TimeWait": ENDLESS_PATIENCE[hospital]}})


def write_later_levels(hospital):
    found, first = tuned(), FIRST_LEVEL[hospital - 1]
    levels = [LaterLevel(hospital, number, found.get(str(number), {}))
              for number in range(first, first + LEVELS[hospital - 1])]
    write(f"GamePlay_{hospital}", {level.number: level.gameplay() for level in levels})
    write(f"CusOrder_{hospital}", {level.number: level.customers() for level in levels})
    write(f"TimeCus_{hospital}", {level.number: level.arrivals() for level in levels})
    last = levels[-1]
    usual = {"calm": ENDLESS_CALM[hospital]}  # and the usual patience
    write_endless(hospital, LaterLevel(hospital, last.number, usual))
