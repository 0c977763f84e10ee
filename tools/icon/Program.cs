// Makes the icons for Windows and macOS from the one drawing of the game's face.
//
//   icon DRAWING.svg WIDTH FOLDER   writes pipkin.ico and pipkin.icns; WIDTH is that of the drawing, in its own units
using System.Buffers.Binary;
using System.Globalization;
using System.Numerics;
using System.Text;
using SkiaSharp;

if (args is not [var file, var width, var folder])
{
    Console.Error.WriteLine("usage: icon DRAWING.svg WIDTH FOLDER");
    return 2;
}
var face = new Drawing("icon", new Vector2(float.Parse(width, CultureInfo.InvariantCulture)), () => File.OpenRead(file));
using var pictures = new PictureStore(waits: true);
WriteWindows(Path.Combine(folder, "pipkin.ico"), [16, 24, 32, 48, 64, 128, 256]);
WriteMac(Path.Combine(folder, "pipkin.icns"),
    [("icp4", 16), ("icp5", 32), ("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic13", 256), ("ic08", 256), ("ic14", 512), ("ic09", 512)]);
return 0;

byte[] Draw(int dots) => pictures.Find(face, dots)!.Encode(SKEncodedImageFormat.Png, 100).ToArray();

// A header, an entry of 16 bytes for each picture, and the pictures. A width of 0 means 256.
void WriteWindows(string path, int[] sizes)
{
    using var icon = new BinaryWriter(File.Create(path));
    icon.Write([0, 0, 1, 0, (byte)sizes.Length, 0]);
    var pngs = sizes.Select(Draw).ToArray();
    var place = 6 + 16 * sizes.Length;
    foreach (var (size, png) in sizes.Zip(pngs))
    {
        icon.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
        icon.Write(png.Length);
        icon.Write(place);
        place += png.Length;
    }
    foreach (var png in pngs) icon.Write(png);
}

// Each part has its name and its length before it, the whole file too.
void WriteMac(string path, (string Kind, int Size)[] parts)
{
    var all = parts.SelectMany(part => Part(part.Kind, Draw(part.Size))).ToArray();
    File.WriteAllBytes(path, Part("icns", all));
}

static byte[] Part(string kind, byte[] content)
{
    var length = new byte[4];
    BinaryPrimitives.WriteInt32BigEndian(length, content.Length + 8);
    return [.. Encoding.ASCII.GetBytes(kind), .. length, .. content];
}
