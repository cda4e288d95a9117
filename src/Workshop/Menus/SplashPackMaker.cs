using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>Draws the developers' logo, which is shown while the title screen loads.</summary>
public sealed class SplashPackMaker : IPackMaker
{
    private const int Width = 420, Height = 330;

    private static readonly string[] code = ["Drawing", "Menus"];

    public string Name => "splash";

    public string Fingerprint => new Fingerprint().Code(code).ToString();

    public IEnumerable<PackPart> Parts() => [PackedPictures.Part("splash", AssetBundlesNames.IngameAssetsBundle, Fingerprint, Width, Height, Draw)];

    /// <summary>Three crystals that light up the name.</summary>
    private static void Draw(SKCanvas canvas)
    {
        canvas.Translate(Width / 2f, 188);
        Pencil.Draw(canvas, static pencil =>
        {
            pencil.Glow(0, -50, 128, Tones.Cyan, .32f);
            pencil.Gem(-34, -4, 34, 66, Tones.Aqua, -9);
            pencil.Gem(36, -4, 32, 56, Tones.Aqua, 9);
            pencil.Gem(0, 2, 46, 116, Tones.Aqua);
        });
        const string name = "Kelvorn Games";
        Lettering.Write(canvas, name, -Lettering.Width(name, 36) / 2, 62, 36);
    }
}
