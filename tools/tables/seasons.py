"""Outfits, and what the twelve seasons and Fashion Festivals of a year give."""
from files import add_texts, write

HEAD, BODY, SHOES, ACCESSORY = OUTFIT = 8, 9, 10, 11
AVATAR, FRAME = 31, 41
COIN, GEM, ENDLESS_LIVES, FREEZE, ROCKET, ROBOT, SUPER, DOUBLE, SKILL, LEVEL = 1, 2, 4, 5, 6, 7, 12, 13, 15, 53
MONTHS = ["January", "February", "March", "April", "May", "June", "July", "August", "September", "October", "November",
          "December"]
PARTS = {"FashionHair": "hairstyle", "FashionBody": "dress", "FashionShoer": "shoes", "FashionAccessory": "hat"}

FREE, GEMS, SEASON, WEEK = range(4)
THEMES = (["Classic", "Sunny"] + ["Berry", "Mint", "Ocean", "Sunset", "Lavender", "Cherry", "Forest", "Rose"] +
          ["Snowflake", "Sweetheart", "Clover", "Blossom", "Garden", "Seaside", "Melon", "Sunflower", "Harvest", "Pumpkin",
           "Maple", "Gingerbread"] +
          ["Ice queen", "Velvet", "Spring breeze", "Rainbow", "Butterfly", "Pearl", "Tropical", "Golden", "Vintage",
           "Midnight", "Autumn", "Starlight"])
FIRST_OF_SEASON, FIRST_OF_WEEK = 10, 22
PRICE_OF_SEASON, PRICE_OF_WEEK = 80, 100  # once their month is over
LION, UNICORN, SEASON_FRAME = 11, 12, 8  # pictures and a frame for the profile, which only the seasons give
BESIDE_OUTFIT = 40  # gems
FIRST_YEAR = 2026  # of the events; in later ones all that they ever gave is for sale


def outfit(number):
    """How an outfit is had, and the month of its event."""
    if number < 2:
        return FREE, 0
    if number < FIRST_OF_SEASON:
        return GEMS, 0
    return (SEASON, number - FIRST_OF_SEASON + 1) if number < FIRST_OF_WEEK else (WEEK, number - FIRST_OF_WEEK + 1)


def write_outfits():
    texts = {"Fashion/From_season": "A reward from the gold pass",
             "Fashion/From_week": "A reward from the Fashion Festival"}
    for table, part in PARTS.items():
        rows = {}
        for number, theme in enumerate(THEMES):
            state, month = outfit(number)
            term = f"{theme.replace(' ', '_')}_{part}"
            texts[f"Fashion/{term}"] = f"{theme} {part}"
            where = {SEASON: "From_season", WEEK: "From_week"}.get(state, "")
            price = {GEMS: 15 + 5 * number, SEASON: PRICE_OF_SEASON, WEEK: PRICE_OF_WEEK}.get(state, 0)
            rows[number] = {"ID": number, "Name": f"{part}-{number:02}", "Price": price,
                            "Collect": where, "Name_Item": f"{theme} {part}", "KeyI2": term, "KeyI2Lock": where,
                            "IDSeasonPass": number if state == SEASON else 0, "IDEvent": number if state == WEEK else 0,
                            "Clan": 1 if state == GEMS else 0, "State": state, "MonthSSP": month if state == SEASON else 0,
                            "MonthEvent": month if state == WEEK else 0, "Year": FIRST_YEAR if month else 0}
        write(table, rows)
    skins = ["Accessory", "Bangs", "Body", "Hair", "Head", "Leg"]
    write("FashionName", {n: {"ID": n} | {skin: f"{skin}/{skin.lower()}-{n:02}" for skin in skins}
                          for n in range(len(THEMES))})
    write("FashionConfigReward", {month: {"Reward": 1, "List_id": [FIRST_OF_SEASON + month - 1] * 4}
                                  for month in range(1, 13)})
    add_texts(texts)


LEVELS = 31  # one more than MaxRankGold of "SeasonPass"


def track(month, level):
    """The free and the gold reward of a season's level: something each time, a box every five, the outfit at the end.

    Pictures and frames for the profile come with other rewards, as some players have them from an earlier season.
    So do outfits, here and in the Fashion Festivals: a year later they are for sale, and come again."""
    if level == LEVELS:
        return {COIN: 3000, GEM: 40}, {part: FIRST_OF_SEASON + month - 1 for part in OUTFIT} | {GEM: BESIDE_OUTFIT}
    booster = (FREEZE, ROCKET, ROBOT)[level // 5 % 3]
    free = [{COIN: 100 + 20 * level, GEM: 2 + level // 5, booster: 1}, {COIN: 60 + 10 * level}, {GEM: 1 + level // 10},
            {booster: 1}, {ENDLESS_LIVES: 900}][level % 5]
    if level == 25:
        free[AVATAR] = LION if month % 2 else UNICORN
    if level == 30:
        free[FRAME] = SEASON_FRAME
    gold = [{COIN: 400 + 40 * level, GEM: 10 + level // 2, SUPER: 1}, {COIN: 200 + 20 * level}, {GEM: 5 + level // 3},
            {DOUBLE: 1, SKILL: 1}, {ENDLESS_LIVES: 1800}][level % 5]
    return free, gold


def points(level):
    """Two won levels at the start, eight at the end."""
    return 20 + 10 * ((level - 1) // 5)


def total(rewards):
    """All of them together; parts of outfits stand by themselves."""
    kinds = {}
    for reward in rewards:
        for kind, quantity in reward.items():
            kinds[kind] = quantity if HEAD <= kind <= ACCESSORY else kinds.get(kind, 0) + quantity
    return dict(sorted(kinds.items(), key=lambda item: (HEAD <= item[0] <= ACCESSORY, item[0])))


def pack(name, price, product, rewards, number):
    return {"ID": number, "Name": name, "Sale": 0, "Price": price, "PriceGem": 0, "Bundle": product,
            "ListRewardID": list(rewards), "ListReward": list(rewards.values()), "Time": 0, "Bonus": 0}


def write_seasons():
    for month in range(1, 13):
        rows, lane = {}, []
        for level in range(1, LEVELS + 1):
            free, gold = track(month, level)
            lane.append(gold)
            rows[level] = {"Level": level, "Point": points(level), "Gold_id_reward": list(gold),
                           "Gold_reward": list(gold.values()), "Free_id_reward": list(free),
                           "Free_reward": list(free.values()), "AdsConfig": int(level % 5 == 1),
                           "BuyLevel": int(level % 5 == 0)}
        packs = {"SeasonPass": [pack("GoldPass", 4.99, "hospital.goldpass01", total(lane), 1),
                                pack("GoldPassPlus", 9.99, "hospital.goldpass02", total(lane) | {LEVEL: 10}, 2)]}
        write(f"SeasonPass_rewardT{month}", rows)
        write(f"IAP_SSP{month}", packs)
        if month == 1:  # for as long as no season is known
            write("SeasonPass_reward", rows)
            write("IAP_SSP", packs)
    add_texts({"IAP/GoldPass": "Gold pass", "IAP/GoldPassPlus": "Gold pass with a head start"})


def write_weeks():
    """Events are numbered from 1, so position 0 of these tables is only there to be skipped."""
    numbers = range(13)
    write("FashionWeek", {n: {"ID": n, "Month": MONTHS[n - 1] if n else "", "Name": THEMES[FIRST_OF_WEEK + n - 1] if n else "",
                              "isStart": int(n > 0), "ExcFreeze": 3, "ExcInstantCare": 4, "ExcAutoBed": 3,
                              "ExcDoubleSpeed": 3, "ExcSuperMachine": 4, "ExcDoubleEarning": 4, "ExcDoubleSkill": 4,
                              "ExcPass1level": 5, "IDFashion": FIRST_OF_WEEK + max(n, 1) - 1, "LevelUnlock": 20}
                          for n in numbers})
    for event in range(1, 13):
        write(f"FashionWeekReward{event}", {level: week_level(event, level) for level in range(1, 16)})
    for tier, factor in {1: 1, 2: 1.15, 3: 1.3}.items():
        write(f"IAPFashionWeek_Type{tier}", {n: week_packs(n, factor) for n in numbers})
    write("IAPFashionWeekEmerald", {tier: {
        "ID": tier, "Name": "Emeralds", "Sale1": 0, "Sale2": 15, "Price1": 1.99, "Price2": 4.99,
        "BundlePack1": "hospital.emerald01", "BundlePack2": "hospital.emerald02", "Bonus1": 0, "Bonus2": 0,
        "RewardPack1": 40 + 10 * tier, "RewardPack2": 120 + 30 * tier, "Time": 0} for tier in (1, 2, 3)})


def week_level(event, level):
    reward = [([COIN], [150 + 20 * level]), ([GEM], [2 + level // 3]), ([ROCKET], [1])][level % 3]
    part = {4: SHOES, 8: HEAD, 12: ACCESSORY, 15: BODY}.get(level)
    if part:
        reward = [part, GEM], [FIRST_OF_WEEK + event - 1, level]
    return {"Level": level, "Point": 8 + 2 * level, "Month": event, "Id_reward": reward[0], "Reward": reward[1]}


def week_packs(event, factor):
    number = FIRST_OF_WEEK + max(event, 1) - 1
    return {"ID": event, "Name": THEMES[number], "Sale1": 30, "Sale2": 40, "Price1": 1.99, "Price2": 4.99,
            "BundlePack1": "hospital.fashion01", "BundlePack2": "hospital.fashion02",
            "ListRewardIDPack1": [COIN, GEM, ROCKET], "ListRewardPack1": [round(4000 * factor), round(60 * factor), 2],
            "ListRewardIDPack2": [COIN, GEM, DOUBLE], "ListRewardPack2": [round(15000 * factor), round(180 * factor), 3],
            "ListRewardIDPack3": [*OUTFIT, GEM], "ListRewardPack3": [number] * 4 + [BESIDE_OUTFIT], "Time": 0, "Bonus": 0}


def make():
    write_outfits()
    write_seasons()
    write_weeks()
