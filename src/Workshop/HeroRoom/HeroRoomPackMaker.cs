using Quellmarch.Services;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using SkiaSharp;

namespace Quellmarch.Workshop.HeroRoom;

/// <summary>Draws each hero as large as he stands in the hero room, "hero_marine_large", and the platform below him.</summary>
public sealed class HeroRoomPackMaker : IPackMaker
{
    private const int Width = 440, Height = 440, Ground = 44; // from the lower edge to where he stands
    private const float Ink = 3; // as bold as that of the buttons beside him

    private static readonly string[] code = ["Drawing", "Figures", "HeroRoom"];

    /// <summary>Size 1 is that of a battle. The place keeps long weapons in the picture, and the ship above the ground.</summary>
    private static readonly (string Key, string Figure, float Size, float X, float Y)[] heroes =
    [
        ("hero_marine", "heroMarine", 7.05f, -2, 0), ("hero_gunslinger", "hero_gunslinger", 6.7f, -6, 0), ("hero_mercenary", "hero_mercenary", 6.6f, 4, 0),
        ("hero_dr_dirad", "hero_drdirad", 6.1f, -74, 0), ("hero_mecha", "hero_mecha", 5.5f, -68, 0), ("hero_duzevu", "hero_duzevu", 6.3f, 34, 0),
        ("hero_zudarud", "hero_zudarud", 6.2f, -60, 0), ("hero_paragon", "hero_paragon", 5.6f, -78, 0), ("hero_power_girl", "hero_power_girl", 6.4f, 0, 0),
        ("hero_shatra", "hero_shatra", 5, -16, 0), ("hero_sparas", "hero_sparas", 5.9f, -28, 0), ("hero_tank", "hero_tank", 5.2f, -46, -12),
        ("hero_spaceship", "hero_spaceship", 5.6f, 4, -46), ("hero_rizerar", "hero_rizerar", 5.7f, 44, 0),
    ];

    public string Name => "hero room";

    public string Fingerprint => new Fingerprint().Code(code).ToString();

    public IEnumerable<PackPart> Parts() =>
    [
        PackedPictures.Part("hero_platform", AssetBundlesNames.MapAssetsBundle, Fingerprint, Platform.Width, Platform.Height, Platform.Draw),
        .. heroes.Select(hero => PackedPictures.Part($"{hero.Key}_large", AssetBundlesNames.MapAssetsBundle, Fingerprint, Width, Height, canvas =>
        {
            canvas.Translate(Width / 2f + hero.X, Height - Ground + hero.Y);
            Draw(canvas, hero.Figure, hero.Size / Ink);
        })),
    ];

    private static void Draw(SKCanvas canvas, string name, float grown)
    {
        var figure = FigureBook.Sources.SelectMany(static source => source.Figures).First(figure => figure.Name == name && figure.Postfix == "");
        var pose = figure.Motions[0].At(0);
        if (pose.Muzzle is { } muzzle) pose = pose with { Muzzle = Grow(muzzle) };
        canvas.Scale(Ink);
        // A flag would leave him no room.
        (figure with { Size = figure.Size * grown, Muzzle = Grow(figure.Muzzle), Gear = figure.Gear & ~Gear.Banner }).Draw(canvas, pose);

        SKPoint Grow(SKPoint place) => new(place.X * grown, place.Y * grown);
    }
}
