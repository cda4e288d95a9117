using Quellmarch.Engine.Drawing;
using SkiaSharp;

namespace Quellmarch.Engine.Text;

/// <summary>Pictures of letters, each drawn once for its real size in pixels, on pages that all texts share.</summary>
internal static class GlyphAtlas
{
    public const int PageSize = 1024;

    /// <summary>Sizes and positions between whole pixels are distinguished in quarters; finer steps can't be seen.</summary>
    public const int Steps = 4;

    // If there are more pages, all are freed at the next frame, and whatever is still shown is drawn again.
    private const int UsualPages = 4;

    // If the pages are full again within this many frames, the screen really needs that many.
    private const int Soon = 600;

    private const int Border = 1; // keeps neighbors from bleeding in

    private static readonly Dictionary<GlyphKey, GlyphPicture> pictures = [];
    private static readonly List<GlyphPage> pages = [];
    private static int allowedPages = UsualPages;
    private static long lastFull = -Soon;

    /// <summary>Grows when all pictures were freed: code that holds one must request it again.</summary>
    public static int Generation { get; private set; }

    public static GlyphPicture PictureOf(in GlyphKey key)
    {
        if (!pictures.TryGetValue(key, out var picture)) pictures[key] = picture = Draw(key);
        return picture;
    }

    /// <summary>Only between frames, because draw lists use the pages.</summary>
    public static void LetGoOfOld()
    {
        if (pages.Count <= allowedPages) return;
        allowedPages = Time.Frame - lastFull < Soon ? allowedPages * 2 : UsualPages;
        lastFull = Time.Frame;
        Clear();
    }

    public static void Clear()
    {
        foreach (var page in pages) page.Texture.Unload();
        pages.Clear();
        pictures.Clear();
        Generation++;
    }

    private static GlyphPicture Draw(in GlyphKey key)
    {
        using var font = new SKFont(key.Glyph.Face, key.Size / (float)Steps) { Hinting = SKFontHinting.None, Embolden = key.Glyph.Thickened };
        using var path = font.GetGlyphPath(key.Glyph.Number);
        if (path == null || path.IsEmpty) return default;

        var outline = key.Outline / (float)Steps;
        var phase = key.Phase / (float)Steps;
        var bounds = path.TightBounds;
        bounds.Inflate(outline + Border, outline + Border);
        var left = (int)MathF.Floor(bounds.Left + phase);
        var top = (int)MathF.Floor(bounds.Top);
        var width = Math.Min((int)MathF.Ceiling(bounds.Right + phase) - left, PageSize);
        var height = Math.Min((int)MathF.Ceiling(bounds.Bottom) - top, PageSize);

        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = outline * 2 })
        {
            paint.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            canvas.Translate(phase - left, -top);
            canvas.DrawPath(path, paint);
        }

        var page = PageFor(width, height, out var x, out var y);
        page.Texture.Update(x, y, width, height, bitmap.GetPixelSpan());
        const float texel = 1f / PageSize;
        return new GlyphPicture(page.Texture, new Rect(x * texel, y * texel, width * texel, height * texel), new Rect(left, -top - height, width, height));
    }

    private static GlyphPage PageFor(int width, int height, out int x, out int y)
    {
        foreach (var known in pages)
            if (known.TryPlace(width, height, out x, out y)) return known;
        var page = new GlyphPage(pages.Count);
        pages.Add(page);
        page.TryPlace(width, height, out x, out y);
        return page;
    }
}

/// <summary>Size, outline and phase (how far right of a whole pixel) in quarter pixels.</summary>
internal readonly record struct GlyphKey(Glyph Glyph, int Size, int Outline, int Phase);

/// <summary>Where the picture is on its page, and where it is relative to the pen, in pixels with y up. Spaces have no page.</summary>
internal readonly record struct GlyphPicture(Texture? Page, Rect Uv, Rect Place);
