"""Finds the floor plans for the other tools."""
import json
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
ASSETS = HERE.parents[1] / 'assets'


def folder(hospital):
    return HERE / ('hospital-%d' % hospital)


def template(hospital):
    """the floor; later hospitals have theirs in their packs"""
    name = 'Hospital%d.xml' % hospital
    pack = ASSETS.parent / ('packs/hos%d' % hospital)
    return pack / 'prefabs' / name if pack.exists() else ASSETS / 'prefabs/Hospital' / name


def plan(hospital):
    return json.loads((folder(hospital) / 'plan.json').read_text())


def wanted(arguments):
    """the hospitals that are named, or all whose plan is no draft any more"""
    named = [int(a) for a in arguments if a.isdigit()]
    every = sorted(int(path.name.split('-')[1]) for path in HERE.glob('hospital-*'))
    return named or [hospital for hospital in every if 'draft' not in plan(hospital)]


def one(usage):
    """the hospital and the file that a drawing tool is called with"""
    if len(sys.argv) != 3 or not sys.argv[1].isdigit():
        sys.exit(usage)
    return int(sys.argv[1]), sys.argv[2]


def bed_or_device(entry):
    return entry.get('what') or 'bed %d' % entry['bed']
