#!/usr/bin/env python3
"""pack.py FOLDER: fills it with default/, the styles and covers that the app comes with, and sample/, for a content server."""
import json
import struct
import subprocess
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
ASSETS = HERE.parent.parent / "assets"
LAYER_WIDTH, COVER_WIDTH = 1080, 512

# The columns of a store item.
NAME, KIND, COVER, CONTENT = 1, 3, 29, 31


def png(drawing, width):
    return subprocess.check_output(["ffmpeg", "-nostdin", "-loglevel", "error", "-width", str(width), "-keep_ar", "1",
                                    "-i", drawing, "-bitexact", "-f", "image2pipe", "-c:v", "png", "-"])


def bundle(folder):
    style, data = json.loads((folder / "style.json").read_text()), b""
    style["files"] = {}
    for file in sorted(set(folder.iterdir()) - {folder / "style.json"}):
        name, content = (file.stem + ".png", png(file, LAYER_WIDTH)) if file.suffix == ".svg" else (file.name, file.read_bytes())
        style["files"][name] = [len(data), len(content)]
        data += content
    text = json.dumps(style, separators=(",", ":")).encode()
    return b"DARTSB01" + struct.pack("<I", len(text)) + text + data


def cover(file):
    if file.suffix == ".jpg":
        return (ASSETS / "pictures/players" / file.name).read_bytes()
    return png(HERE / "covers" / (file.stem + ".svg"), COVER_WIDTH)


def write(file, content):
    file.parent.mkdir(parents=True, exist_ok=True)
    file.write_bytes(content)


def pack(rows, folder, bundles):
    """Writes what these store items name, and gives name, file and kind of each file."""
    files = []
    for item in (row.split(",") for row in rows.splitlines() if not row.startswith("index")):
        write(folder / item[COVER], cover(Path(item[COVER])))
        files.append((item[NAME], item[COVER], 1))
        if item[CONTENT]:
            write(bundles / item[CONTENT], bundle(HERE / Path(item[CONTENT]).stem.lower()))
            files.append((item[NAME], item[CONTENT], item[KIND]))
    return files


out = Path(sys.argv[1])
packaged, added = (ASSETS / "texts/StoreItemList.csv").read_text(), (HERE / "SampleItems.csv").read_text()
pack(packaged, out / "default", out / "default")
for plain in sorted(HERE.glob("background_party_*")):  # in no store: the party path's profiles name them
    write(out / "default/Background" / (plain.name + ".assetbundle"), bundle(plain))

offered = pack(added, out / "sample", out / "sample/Android")
lines = ["Sample content", "index,name,fileName,version,hash_Android,hash_IOS,CRC_Android,CRC_IOS,contentType,note"]
lines += [f"{index},{name},{file},1,0,0,0,0,{kind}," for index, (name, file, kind) in enumerate(offered, 1)]
write(out / "sample/RemoteUpdateList.csv", "".join(line + "\n" for line in lines).encode())
write(out / "sample/StoreItemList.csv", (packaged + added).encode())
