using Quellmarch.Workshop.Building;
using SkiaSharp;

namespace Quellmarch.Workshop.Comics;

/// <summary>Draws the panels of the comics, each as a separate picture: "comic_intro_1" and so on.</summary>
public sealed class ComicPackMaker : IPackMaker
{
    private static readonly string[] code = ["Drawing", "Ground", "Figures", "Structures", "Puppets", "Menus", "Comics"];
    private static readonly (string Name, Action<SKCanvas>[] Panels)[] comics =
    [
        ("intro", IntroComic.Panels), ("tessera", TesseraComic.Panels), ("borealis", BorealisComic.Panels), ("ending", EndComics.Ending), ("last", EndComics.Last)
    ];

    public string Name => "comics";

    public string Fingerprint => new Fingerprint().Code(code).ToString();

    public IEnumerable<PackPart> Parts() =>
        from comic in comics
        from number in Enumerable.Range(1, comic.Panels.Length)
        select PackedPictures.Part($"comic_{comic.Name}_{number}", AssetBundlesNames.MapAssetsBundle, Fingerprint,
            Backdrop.Right - Backdrop.Left, Backdrop.Bottom - Backdrop.Top, canvas =>
            {
                canvas.Translate(-Backdrop.Left, -Backdrop.Top);
                comic.Panels[number - 1](canvas);
            });
}
