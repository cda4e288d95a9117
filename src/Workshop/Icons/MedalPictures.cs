using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Workshop.Icons;

/// <summary>
/// A medal for each award: "medal_silver_skull" is the icon "skull" on silver. They are on the interface's sheet, because they
/// are shown over every scene.
/// </summary>
public sealed class MedalPictures : IPictureSource
{
    private const int Size = 84;
    private const float Radius = 34;

    private static readonly (string Metal, Tone Tone, uint Field, string Symbols)[] medals =
    [
        ("bronze", new Tone(0xb8713a, 0xf0b27a, 0x74401c), 0x5a3418,
            "bombs diplomat energy energy_surge follow heal invisibility mortar rally ranger refinery rocket_tower skull stop "
            + "swap taunt tech_point trophy turret_drop"),
        ("silver", new Tone(0x9aa6c4, 0xf2f6ff, 0x5a6584), 0x3b4460,
            "attack barracks brawler credits energy energy_surge frostbite guardian invisibility minigun_tower radar rally recall shellstorm shield skull stop "
            + "swap taunt tech_point time trophy"),
        ("gold", new Tone(0xe0a32e, 0xffeb9a, 0x94601a), 0x6e4312,
            "bombs credits energy experience follow heal invisibility laser_tower sell skull tech_point time trophy turret_drop"),
    ];

    public IEnumerable<Picture> Pictures() =>
        from medal in medals
        from symbol in medal.Symbols.Split(' ')
        select new Picture("interface", $"medal_{medal.Metal}_{symbol}", Size, Size, canvas => Draw(canvas, medal.Tone, medal.Field, IconBook.Find(symbol)));

    public IEnumerable<Clip> Clips() => [];

    private static void Draw(SKCanvas canvas, Tone metal, uint field, Icon symbol)
    {
        Pencil.Draw(canvas, pencil =>
        {
            pencil.Part(Shapes.Star(0, 0, Radius * 1.12f, 14, .9f), metal);
            pencil.Ball(0, 0, Radius * .84f, Radius * .84f, Tone.From(field));
        });
        canvas.Save();
        canvas.Scale(.72f);
        IconArt.Draw(canvas, symbol.Art);
        canvas.Restore();
    }
}
