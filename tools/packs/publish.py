"""Publishes one of everything: publish.py FOLDER ADDRESS VERSION [BUILD]

FOLDER is what a web server serves under ADDRESS. README.md beside this file tells what lies in it and why. The content
is the game's own, under a new version: an example to begin with, and what `levels --life published` plays with.
"""
import json
import shutil
import subprocess
import sys
import tempfile
from datetime import date
from pathlib import Path

root = Path(__file__).resolve().parents[2]
folder, address, version = Path(sys.argv[1]), sys.argv[2], sys.argv[3]
built = Path(sys.argv[4] if len(sys.argv) > 4 else root / 'build/play') / 'assets'
texts = folder / 'files/Wardvale/DBDev/Android/Ver230'
shared = folder / 'files/Wardvale/Android'
PICTURE = '<Object name="picture" size="96 96"><Image sprite="season/chest" takesTaps="false"/></Object>\n'
NUMBERS = '13', '14'  # of seasons and festivals, which the game doesn't ship


def read(name):
    return json.loads((root / 'assets' / name).read_text())


def write(file, content):
    file.parent.mkdir(parents=True, exist_ok=True)
    file.write_text(json.dumps(content, indent=2))


def make_tables():
    """Only those that change; the game has the others. Presents are those of this month, which has its own outfit."""
    month = date.today().month
    outfits = read('Data/FashionDownload.json')
    outfits.update(flagDownload=version, Link1And=f'{address}/fashion.zip')
    hospitals = read('Data/Hospital.json')
    for row in (row for rows in hospitals.values() for row in rows if row['Link1And']):
        row.update(flagDownload=version, Link1And=f'{address}/hos{row["ID"]}.zip')
    tables = {'FashionDownload': outfits, 'Hospital': hospitals}
    for table in ('SeasonPass_rewardT', 'IAP_SSP', 'FashionWeekReward'):
        tables.update({table + number: read(f'Data/{table}{month}.json') for number in NUMBERS})
    with tempfile.TemporaryDirectory() as place:
        for name, table in tables.items():
            write(Path(place) / 'Database' / f'{name}.json', table)
        texts.mkdir(parents=True, exist_ok=True)
        shutil.make_archive(texts / 'Database', 'zip', place, 'Database')
    write(texts / 'hospital.json', {**read('hospital_config.json'), 'db': version})


def make_winter():
    always = {'TimeStartUI': '', 'TimeStartWeather': '', 'TimeEndUI': '01/01/2099 00:00:00',
              'TimeEndWeather': '01/01/2099 00:00:00'}
    write(shared / 'Decor_Config.json', {**read('Decor_Config.json'), **always, 'FlagDownload': version,
                                         'Url_DecorUI': f'{address}/decorui1.zip'})


def make_event(archive, popups):
    """A pack with popups of its own, and the picture of its button on the map."""
    with tempfile.TemporaryDirectory() as place:
        prefabs = Path(place) / 'prefabs'
        prefabs.mkdir()
        for name, popup in popups.items():
            shutil.copy(root / f'assets/prefabs/UI/Map/{popup}.xml', prefabs / f'{name}.xml')
        for button in ('Buttonmap_SkeletonData', 'Buttonmap1_SkeletonData'):
            (prefabs / f'{button}.xml').write_text(PICTURE)
        subprocess.run([sys.executable, root / 'tools/packs/make_pack.py', folder / archive, place,
                        built / 'atlases/season@1x.atlas'], check=True)


folder.mkdir(parents=True, exist_ok=True)
for number in NUMBERS:
    make_event(f'seasonpass{number}.zip', {'UISeasonPass': 'UISeasonPass', 'UISSPInfo': 'UISSPInfo'})
make_event('fashionweek.zip', {f'UIFashionWeek{number}': 'UIFashionWeek' for number in NUMBERS})
for archive in ('fashion', 'hos4', 'hos5', 'hos6', 'decorui1'):
    shutil.copy(built / f'packs/{archive}.zip', folder)
make_winter()  # after the packs, since games fetch them as soon as they are named
make_tables()
