using System.Runtime.InteropServices;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using SkiaSharp;

namespace Quellmarch.Engine.Interface;

/// <summary>Paints pictures side by side into one texture, with two pixels per unit.</summary>
internal sealed class SkinSheet : IDisposable
{
    private const int Size = 1024;
    private const int PixelsPerUnit = 2;
    private const int Gap = 2; // pixels

    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
    private readonly List<SpriteDefinition> definitions = [];
    private SpriteCollection? collection;
    private int x = Gap, y = Gap, rowHeight;

    /// <summary>Unset when nothing was painted with that name.</summary>
    public SpriteHandle Find(string name) => collection!.IndexOf(name) is >= 0 and var index ? new(collection, index) : default;

    /// <summary>The painter works in units, from the upper left corner of the picture.</summary>
    public void Add(string name, float width, float height, Action<SKCanvas> paint)
    {
        var (w, h) = ((int)(width * PixelsPerUnit), (int)(height * PixelsPerUnit));
        if (x + w + Gap > Size) (x, y, rowHeight) = (Gap, y + rowHeight + Gap, 0);
        if (y + h + Gap > Size) throw new InvalidOperationException($"\"{name}\" finds no room on the sheet.");

        var canvas = surface.Canvas;
        canvas.Save();
        canvas.ClipRect(SKRect.Create(x, y, w, h));
        canvas.Translate(x, y);
        canvas.Scale(PixelsPerUnit);
        paint(canvas);
        canvas.Restore();

        const float texel = 1f / Size;
        var (left, top, right, bottom) = (x * texel, y * texel, (x + w) * texel, (y + h) * texel);
        var area = new Rect(-width / 2, -height / 2, width, height);
        definitions.Add(new SpriteDefinition(name, area, area, [new(left, bottom), new(right, bottom), new(right, top), new(left, top)]));
        x += w + Gap;
        rowHeight = Math.Max(rowHeight, h);
    }

    public void Finish(string name)
    {
        using var picture = surface.PeekPixels();
        var pixels = MemoryMarshal.AsBytes(picture.GetPixelSpan()).ToArray();
        collection = new SpriteCollection(name, Texture.FromPixels(name, Size, Size, pixels), definitions);
    }

    public void Dispose() => surface.Dispose();
}
