using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.InterfaceKit;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Icons;

/// <summary>
/// The menu around the selected unit or place. Its code refers to its sprites by number: discs, the signs on them, price plates
/// below them and the upgrade steps around them. All are drawn around the center of their button.
/// </summary>
public sealed class QuickMenuPictures : IPictureSource
{
    private const string Sheet = "icons";
    private const int Size = 64;
    private const float Button = .85f; // the size of an icon's frame
    private const int MostLevels = 5;

    public IEnumerable<Picture> Pictures() =>
    [
        New("quickmenu_back_circle", Ring, 150),

        // Discs, by what is on them and by state
        Disc("deploy_0034", Grounds.Night), Disc("deploy_0009", Grounds.Trade),
        Disc("deploy_0021", Grounds.Wonder), Disc("deploy_0032", Grounds.Order, IconState.Poor),
        Disc("icons_0001", Grounds.Order),
        Disc("deploy_0029", Grounds.Trade, art: "sell"), Disc("deploy_0031", Grounds.Order, art: "recall"),
        .. ((string[])["deploy_0007", "deploy_0038", "icons_main_0002"]).Select(static name => Disc(name, Grounds.Order, IconState.Locked)),

        // The second press: once more, or not now. A check mark would look as if it were done
        Click("deploy_0030", 0xb4f08a), Click("deploy_0036", 0xb4f08a), Click("icons_0003", 0xb4f08a), Click("deploy_0035", 0x8591b8),

        Art("icons_0010", "stop"), Art("icons_main_0005", "upgrade"),
        .. ((string[])["ranger", "sniper", "gunner", "flamewalker", "shellstorm", "brawler", "guardian", "channeller", "diplomat"])
            .Select(static (squad, i) => Face($"units_icons_{i + 1:D4}", squad)),
        // A family has a badge, so that nobody takes it for one of its squads
        .. ((string[])["soldiers", "mechas", "masters"]).Select(static (family, i) => Art($"families_{i + 1:D4}", family)),

        Plate("deploy_0037", 0x5b6a99), Plate("deploy_0033", 0xff5a4d), ClosedPlate("deploy_0039"),
        Plate("deploy_0053", 0xd8a13a), Plate("deploy_0054", 0xff5a4d), ClosedPlate("deploy_0055"),
        .. Enumerable.Range(0, MostLevels)
            .SelectMany(static level => (Picture[])[Pip(40 + level * 2, level, reached: true), Pip(41 + level * 2, level, reached: false)]),
        New("quickmenu_deploy_0050", static canvas => Lamp(canvas, 0x9dff5a)), New("quickmenu_deploy_0051", static canvas => Lamp(canvas, 0x4b556f))
    ];

    public IEnumerable<Clip> Clips() => [];

    public IEnumerable<string> DrawsWith => ["InterfaceKit"];

    private static Picture Disc(string name, Tone ground, IconState state = IconState.Ready, string art = "") =>
        New("quickmenu_" + name, canvas => IconFrame.Round.Draw(canvas, ground, state, inner =>
        {
            if (art != "")
                IconArt.Draw(inner, IconBook.Find(art).Art);
        }));

    private static Picture Art(string name, string icon) => New("quickmenu_" + name, canvas => IconArt.Draw(canvas, IconBook.Find(icon).Art));

    /// <summary>Busts end at the edge of their disc.</summary>
    private static Picture Face(string name, string icon) => New("quickmenu_" + name, canvas =>
    {
        using var opening = Shapes.Oval(0, 0, 28, 28);
        canvas.ClipPath(opening, antialias: true);
        IconArt.Draw(canvas, IconBook.Find(icon).Art);
    });

    private static Picture Click(string name, uint colour) => New("quickmenu_" + name, canvas => Glyphs.Draw(canvas, Glyphs.All["click"], colour));

    /// <summary>For locked buttons. It is a lid with two screws: an empty plate would look as if its number were missing.</summary>
    private static Picture ClosedPlate(string name) => New("quickmenu_" + name, static canvas =>
    {
        using SKPath shape = Shapes.Box(0, 0, 44, 17, 8.5f), seam = Shapes.Box(0, 0, 18, 2.4f, 1.2f);
        using SKPaint ink = Colour.Line(Colour.Ink, 4), body = Colour.Fill(0x4b556f), dark = Colour.Fill(Colour.Ink, .7f);
        canvas.DrawPath(shape, ink);
        canvas.DrawPath(shape, body);
        canvas.DrawPath(seam, dark);
        canvas.DrawCircle(-15, 0, 2.2f, dark);
        canvas.DrawCircle(15, 0, 2.2f, dark);
    });

    private static Picture Plate(string name, uint edge) => New("quickmenu_" + name, canvas =>
    {
        using SKPath shape = Shapes.Box(0, 0, 50, 21, 10.5f);
        using SKPaint body = Colour.Fill(Colour.Ink), line = Colour.Line(edge, 2.4f);
        canvas.DrawPath(shape, body);
        canvas.DrawPath(shape, line);
    });

    /// <summary>The steps are along the lower edge of the disc, the first on the left.</summary>
    private static Picture Pip(int number, int level, bool reached) => New($"quickmenu_deploy_{number:D4}", canvas =>
    {
        var angle = (150 - level * 30) * PI / 180;
        canvas.Translate(Cos(angle) * 32, Sin(angle) * 32);
        Lamp(canvas, reached ? 0xffd95au : 0x4b556f);
    });

    private static void Lamp(SKCanvas canvas, uint colour) =>
        Pencil.Draw(canvas, pencil => pencil.Ball(0, 0, 4.6f, 4.6f, Tone.From(colour)));

    private static void Ring(SKCanvas canvas)
    {
        using SKPaint mist = Colour.Fill(0x10182c, .28f), ink = Colour.Line(Colour.Ink, 6, .7f), line = Colour.Line(0x8fc4ff, 2.4f, .9f);
        canvas.DrawCircle(0, 0, 78, mist);
        canvas.DrawCircle(0, 0, 78, ink);
        canvas.DrawCircle(0, 0, 78, line);
    }

    private static Picture New(string name, Action<SKCanvas> draw, int size = Size) => new(Sheet, name, size + 16, size + 16, canvas =>
    {
        canvas.Scale(Button);
        draw(canvas);
    });
}
