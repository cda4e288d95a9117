using Quellmarch.Engine.Sprites;
using Quellmarch.Services;
using Quellmarch.Workshop.Building;
using SkiaSharp;

namespace Quellmarch.Workshop.Comics;

/// <summary>Draws the panels of the comics, each a picture of its own: "comic_intro_1" and so on.</summary>
public sealed class ComicPackMaker : IPackMaker
{
    private const int PixelsPerUnit = 2;

    private static readonly string[] code = ["Drawing", "Ground", "Figures", "Structures", "Menus", "Comics"];
    private static readonly (string Name, Action<SKCanvas>[] Panels)[] comics = [("intro", IntroComic.Panels)];

    public string Name => "comics";

    public string Fingerprint => new Fingerprint().Code(code).ToString();

    public IEnumerable<PackPart> Parts() =>
        from comic in comics
        from number in Enumerable.Range(1, comic.Panels.Length)
        let name = $"comic_{comic.Name}_{number}"
        select new PackPart(name, Fingerprint, files =>
            PixelFile.Write(files.PathOf(AssetBundlesNames.MapAssetsBundle, name + PixelFile.Extension), Paint(comic.Panels[number - 1])));

    private static PixelImage Paint(Action<SKCanvas> panel)
    {
        using var bitmap = new SKBitmap(Backdrop.Width * PixelsPerUnit, Backdrop.Height * PixelsPerUnit, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(PixelsPerUnit);
        panel(canvas);
        return new PixelImage(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan().ToArray());
    }
}
