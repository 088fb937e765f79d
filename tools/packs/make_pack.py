"""Makes a content pack: make_pack.py ARCHIVE.zip CONTENT ATLAS...

CONTENT is the pack's folder of templates, scenes and so on; the atlases come from the build. ARCHIVE holds one file,
the pack itself, which is an archive, too. The same content always gives the same bytes.
"""
import sys
import zipfile
from pathlib import Path


def write(archive, files, how):
    with zipfile.ZipFile(archive, 'w', how, compresslevel=6) as target:
        for name, file in sorted(files.items()):
            entry = zipfile.ZipInfo(name)
            entry.compress_type = zipfile.ZIP_STORED if file.suffix == '.atlas' else how  # is read piece by piece
            entry.external_attr = 0o644 << 16
            target.writestr(entry, file.read_bytes())


archive, content = Path(sys.argv[1]), Path(sys.argv[2])
files = {file.relative_to(content).as_posix(): file for file in content.rglob('*.xml')}
files.update({'atlases/' + Path(atlas).name: Path(atlas) for atlas in sys.argv[3:]})
archive.parent.mkdir(parents=True, exist_ok=True)
pack = archive.with_suffix('')
write(pack, files, zipfile.ZIP_DEFLATED)
write(archive, {pack.name: pack}, zipfile.ZIP_STORED)
