#!/usr/bin/env python3
"""Renders the game's sounds into assets/sounds: render.py [NAME ...], without names all of them.

effects/*.txt holds the effects as scores for the instruments of instruments.orc:
    == NAME [speed 1.2] [gain -9] [loop 4]     a new sound and its score lines below
    == NAME like OTHER [speed 0.9] ...         the score of another sound, faster and higher or slower and lower
"fade q" closes a loop that hisses: a straight fade suits hums, but leaves a dip in noise.
music/*.abc holds the tunes; each becomes a loop."""
import concurrent.futures, pathlib, re, subprocess, sys, tempfile

HERE = pathlib.Path(__file__).resolve().parent
OUT = HERE.parents[1] / 'assets' / 'sounds'
SOUNDFONT = '/usr/share/sounds/sf3/MuseScore_General_Lite.sf3'
PEAK = -6  # dB, of an effect that asks for nothing else
LOUDNESS = -20  # LUFS, of every tune
SEAM = 0.25  # seconds over which the end of a loop runs into its start
ONSET = 0.03  # the same for tunes, where it must end before the first beat


def run(*command):
    result = subprocess.run([str(part) for part in command], capture_output=True, text=True)
    if result.returncode:
        sys.exit(' '.join(map(str, command)) + '\n' + result.stdout + result.stderr)
    return result.stdout + result.stderr


def read_effects():
    """name -> (score, options)"""
    effects = {}
    for file in sorted((HERE / 'effects').glob('*.txt')):
        for block in re.split(r'^== ', file.read_text(), flags=re.M)[1:]:
            head, _, score = block.partition('\n')
            words = head.split()
            options = dict(zip(words[1::2], words[2::2]))
            if 'like' in options:
                model, inherited = effects[options['like']]
                score, options = model, {**inherited, **options}
            effects[words[0]] = score, options
    return effects


def encode(wav, name, quality):
    run('oggenc', '-Q', '--serial', 1, '-q', quality, wav, '-o', OUT / (name + '.ogg'))


def close_loop(source, target, length, seam, shape='t'):
    """Mixes what follows the end into the start, so that the last sample runs into the first."""
    head, rest, tail, blend = (source.with_suffix(f'.{part}.wav') for part in ('head', 'rest', 'tail', 'blend'))
    run('sox', source, head, 'trim', 0, seam, 'fade', shape, seam)
    run('sox', source, rest, 'trim', seam, length - seam)
    run('sox', source, tail, 'trim', length, seam, 'fade', shape, 0, seam, seam)
    run('sox', '-m', '-v', 1, head, '-v', 1, tail, blend)
    run('sox', blend, rest, target)


def render_effect(name, score, options):
    with tempfile.TemporaryDirectory() as folder:
        raw, level, out = (pathlib.Path(folder) / part for part in ('raw.wav', 'level.wav', 'out.wav'))
        notes = raw.with_suffix('.sco')
        notes.write_text(score)
        run('csound', '-d', '-m0', '-W', '--format=float', '-o', raw, HERE / 'instruments.orc', notes)
        speed = ['speed', options['speed']] if 'speed' in options else []
        gain = ['gain', '-n', options.get('gain', PEAK)]
        if 'loop' in options:
            run('sox', '-R', raw, '-e', 'float', level, *speed)
            close_loop(level, out, float(options['loop']), SEAM, options.get('fade', 't'))
            run('sox', '-R', '-V1', out, '-b', 16, level, *gain)
        else:
            trim = ['reverse', 'silence', 1, 0.01, '0.15%', 'fade', 't', 0.03, 'reverse', 'fade', 't', 0.001]
            run('sox', '-R', '-V1', raw, '-b', 16, level, *speed, 'highpass', 40, *gain, *trim)
        encode(level, name, 4)
    return name


def render_tune(name):
    """Played twice, the second pass cut out, so that the tails run over the seam."""
    abc = (HERE / 'music' / (name + '.abc')).read_text()
    beats = int(re.search(r'^Q:1/4=(\d+)', abc, re.M)[1])
    bars = abc.split('V:1\n', 1)[1].split('V:2', 1)[0].count('|') - 1
    meter = int(re.search(r'^M:(\d)/4', abc, re.M)[1])
    length = bars * meter * 60 / beats
    with tempfile.TemporaryDirectory() as folder:
        midi, raw, cut, closed, out = (
            pathlib.Path(folder) / part for part in ('tune.mid', 'raw.wav', 'cut.wav', 'closed.wav', 'out.wav')
        )
        run('abc2midi', HERE / 'music' / (name + '.abc'), '-o', midi)
        run(
            'fluidsynth',
            '-ni',
            '-q',
            '-r',
            44100,
            '-g',
            0.6,
            '-o',
            'synth.reverb.level=0.35',
            '-o',
            'synth.chorus.active=0',
            '-F',
            raw,
            SOUNDFONT,
            midi,
        )
        measured = run('ffmpeg', '-hide_banner', '-nostats', '-i', raw, '-af', 'ebur128', '-f', 'null', '-')
        loudness = float(re.findall(r'I: +(-?[\d.]+) LUFS', measured)[-1])
        run('sox', raw, '-e', 'float', cut, 'trim', length - 1.2 * ONSET, length + ONSET)
        close_loop(cut, closed, length, ONSET)
        run('sox', '-R', '-V1', closed, '-b', 16, out, 'gain', '-l', LOUDNESS - loudness)
        encode(out, name, 3)
    return name


def main():
    effects = read_effects()
    tunes = sorted(file.stem for file in (HERE / 'music').glob('*.abc'))
    wanted = sys.argv[1:] or [*effects, *tunes]
    OUT.mkdir(parents=True, exist_ok=True)
    with concurrent.futures.ThreadPoolExecutor() as pool:
        jobs = [
            pool.submit(render_tune, name) if name in tunes else pool.submit(render_effect, name, *effects[name])
            for name in wanted
        ]
        for job in jobs:
            print(job.result())


if __name__ == '__main__':
    main()
