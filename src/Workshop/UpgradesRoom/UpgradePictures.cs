using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Icons;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Workshop.UpgradesRoom;

/// <summary>Everything that only the room of the upgrades shows: their signs, the sockets that hold them, and the machine around them.</summary>
public sealed class UpgradePictures : IPictureSource
{
    private const string Sheet = "upgrades";

    private static readonly (string Name, Tone Tone, float Light)[] faces =
    [
        ("green", new(0x3f9a3c, 0xc4ff9a, 0x1f5a34), .5f), ("blue", new(0x24509c, 0x8fe4ff, 0x152f63), .4f),
        ("grey", new(0x3f4c78, 0x8593c4, 0x29324f), .2f)
    ];

    public IEnumerable<string> DrawsWith => ["Icons", "InterfaceKit", "Menus", "Figures", "Structures"];

    public IEnumerable<Picture> Pictures() =>
    [
        .. UpgradeSigns.All.Select(static sign => new Picture(Sheet, "upgrade_" + sign.Name, 58, 48, canvas => Sign(canvas, sign.Art))),
        .. Frames("upgrade_frame", Machine.Frame), .. Frames("upgrade_frame_locked", Machine.Glass),
        .. faces.Select(static face => new Picture(Sheet, "upgrade_face_" + face.Name, 58, 48, canvas => Machine.Face(canvas, face.Tone, face.Light))),
        new(Sheet, "upgrade_face_locked", 58, 48, Machine.DarkFace),
        .. Machine.Bays.SelectMany(static bay => (Picture[])
        [
            New("upgrade_bay_" + bay.Name, 60, 60, (canvas, area) => Machine.Bay(canvas, area, bay.Tone)),
            New("upgrade_crew_" + bay.Name, Machine.CrewWidth, bay.Height, (canvas, area) => Machine.Window(canvas, area, bay.Tone, bay.Crew))
        ]),
        new(Sheet, "upgrade_lamp", 9, 15, static canvas => Machine.Lamp(canvas, isOn: false)),
        new(Sheet, "upgrade_lamp_on", 15, 21, static canvas => Machine.Lamp(canvas, isOn: true)),
        New("upgrade_complete", 70, 16, Machine.Complete),
        new(Sheet, "upgrade_lock", 30, 30, static canvas =>
        {
            canvas.Scale(.5f);
            IconArt.Draw(canvas, IconBook.Padlock);
        }),
        new(Sheet, "upgrade_glow", 104, 100, static canvas => Machine.Glow(canvas, 0x8dff6a)),
        new(Sheet, "upgrade_spark", 26, 26, Machine.Spark)
    ];

    public IEnumerable<Clip> Clips() => [];

    private static IEnumerable<Picture> Frames(string name, Action<SKCanvas, SKRect, float, bool> draw) =>
    [
        New(name, 78, 74, (canvas, area) => draw(canvas, area, 0, false)), New(name + "_hover", 78, 74, (canvas, area) => draw(canvas, area, .5f, false)),
        New(name + "_pressed", 78, 74, (canvas, area) => draw(canvas, area, 0, true))
    ];

    private static Picture New(string name, int width, int height, Action<SKCanvas, SKRect> paint) =>
        new(Sheet, name, width, height, canvas => paint(canvas, new SKRect(-width / 2f, -height / 2f, width / 2f, height / 2f)));

    /// <summary>Whoever is larger than the socket stands behind its edge.</summary>
    private static void Sign(SKCanvas canvas, string art)
    {
        using var window = Shapes.Box(0, 0, 57, 47, 9);
        canvas.ClipPath(window, antialias: true);
        canvas.Scale(.78f);
        IconArt.Draw(canvas, art);
    }
}
