using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Workshop.HeroRoom;

/// <summary>Draws each hero in the size of the hero room, "hero_marine_large", and the platform below him.</summary>
public sealed class HeroRoomPackMaker : IPackMaker
{
    private const int Width = 440, Height = 440, Ground = 44; // Ground: from the lower edge to his feet
    private const float Ink = 3; // as thick as that of the buttons next to him

    private static readonly string[] code = ["Drawing", "Figures", "HeroRoom"];

    /// <summary>Size 1 is the one in battles. The position keeps long weapons inside the picture, and the ship above the ground.</summary>
    private static readonly (string Key, string Figure, float Size, float X, float Y)[] heroes =
    [
        ("hero_marine", "heroMarine", 5.85f, 14, 0), ("hero_gunslinger", "hero_gunslinger", 5.9f, 22, 0), ("hero_mercenary", "hero_mercenary", 5.9f, 16, 0),
        ("hero_dr_dirad", "hero_drdirad", 5.75f, -72, 0), ("hero_mecha", "hero_mecha", 4.7f, -36, 0), ("hero_duzevu", "hero_duzevu", 5.25f, 50, 0),
        ("hero_zudarud", "hero_zudarud", 5.4f, 18, 0), ("hero_paragon", "hero_paragon", 4.65f, 10, 0), ("hero_power_girl", "hero_power_girl", 5.35f, 4, 0),
        ("hero_shatra", "hero_shatra", 4.9f, 14, 0), ("hero_sparas", "hero_sparas", 6.05f, 18, 0), ("hero_tank", "hero_tank", 5.5f, -50, -12),
        ("hero_spaceship", "hero_spaceship", 5.8f, 10, -46), ("hero_rizerar", "hero_rizerar", 5, 20, 0),
    ];

    /// <summary>Drawn around their center, like all pictures.</summary>
    internal static IEnumerable<Picture> Heroes => heroes.Select(static hero => new Picture("", $"{hero.Key}_large", Width, Height, canvas =>
    {
        canvas.Translate(hero.X, Height / 2f - Ground + hero.Y);
        Draw(canvas, hero.Figure, hero.Size / Ink);
    }));

    public string Name => "hero room";

    public string Fingerprint => new Fingerprint().Code(code).ToString();

    public IEnumerable<PackPart> Parts() =>
    [
        PackedPictures.Part("hero_platform", AssetBundlesNames.MapAssetsBundle, Fingerprint, Platform.Width, Platform.Height, Platform.Draw),
        .. Heroes.Select(hero => PackedPictures.Part(hero.Name, AssetBundlesNames.MapAssetsBundle, Fingerprint, Width, Height, canvas =>
        {
            canvas.Translate(Width / 2f, Height / 2f);
            hero.Draw(canvas);
        })),
    ];

    private static void Draw(SKCanvas canvas, string name, float grown)
    {
        var figure = FigureBook.Sources.SelectMany(static source => source.Figures).First(figure => figure.Name == name && figure.Postfix == "");
        var pose = figure.Motions[0].At(0);
        if (pose.Muzzle is { } muzzle) pose = pose with { Muzzle = Grow(muzzle) };
        canvas.Scale(Ink);
        // A flag would leave no room for him.
        (figure with
        {
            Size = figure.Size * grown, Muzzle = Grow(figure.Muzzle), Gear = figure.Gear & ~Gear.Banner, IsClose = true, CastsShadow = true
        }).Draw(canvas, pose);

        SKPoint Grow(SKPoint place) => new(place.X * grown, place.Y * grown);
    }
}
