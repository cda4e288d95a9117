using Quellmarch.Engine.Sprites;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Pointers;

/// <summary>Draws the mouse pointers. Each is a separate texture, because it goes to the operating system and not to the graphics card.</summary>
public sealed class PointerPackMaker : IPackMaker
{
    public const int Size = 40;

    private const float Ink = 5;
    private const uint White = 0xffffff, Blue = 0x6fb6ff, Red = 0xff5a48;

    /// <summary>The arrow's tip is at (3, 3). The tip of a movement sign is at the edge to which it points.</summary>
    private static readonly (string Name, Action<SKCanvas> Draw)[] all =
    [
        ("plain", static canvas => Arrow(canvas, White)),
        ("ally", static canvas => Arrow(canvas, Blue)),
        ("enemy", static canvas => Arrow(canvas, Red)),
        ("right", static canvas => Way(canvas, 0)),
        ("down", static canvas => Way(canvas, 90)),
        ("left", static canvas => Way(canvas, 180)),
        ("up", static canvas => Way(canvas, 270)),
        ("drag", Drag),
    ];

    public string Name => "pointers";

    public string Fingerprint => new Fingerprint().Code("Drawing", "Pointers").ToString();

    public IEnumerable<PackPart> Parts() => all.Select(pointer => new PackPart("pointer " + pointer.Name, Fingerprint, files =>
        PictureFile.Write(files.PathOf(AssetBundlesNames.IngameAssetsBundle, $"pointer_{pointer.Name}{PixelFile.Extension}"),
            Draw(pointer.Draw))));

    private static PixelImage Draw(Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        draw(canvas);
        return new PixelImage(Size, Size, bitmap.GetPixelSpan().ToArray());
    }

    private static void Arrow(SKCanvas canvas, uint colour)
    {
        using var arrow = Shapes.Hard(3, 3, 3, 29, 9.5f, 23.5f, 14, 33, 19, 30.5f, 14.5f, 21.5f, 23, 21);
        Fill(canvas, arrow, colour);
    }

    private static void Way(SKCanvas canvas, float angle)
    {
        canvas.RotateDegrees(angle, Size / 2f, Size / 2f);
        using var arrow = Shapes.Hard(37, 20, 20, 5, 20, 13, 7, 13, 7, 27, 20, 27, 20, 35);
        Fill(canvas, arrow, White);
    }

    private static void Drag(SKCanvas canvas)
    {
        using var arrows = Shapes.Hard(
            37, 20, 30, 13, 30, 17, 23, 17, 23, 10, 27, 10, 20, 3, 13, 10, 17, 10, 17, 17, 10, 17, 10, 13,
            3, 20, 10, 27, 10, 23, 17, 23, 17, 30, 13, 30, 20, 37, 27, 30, 23, 30, 23, 23, 30, 23, 30, 27);
        Fill(canvas, arrows, White);
    }

    private static void Fill(SKCanvas canvas, SKPath path, uint colour)
    {
        using SKPaint ink = Colour.Line(Colour.Ink, Ink), fill = Colour.Fill(colour);
        canvas.DrawPath(path, ink);
        canvas.DrawPath(path, fill);
    }
}
