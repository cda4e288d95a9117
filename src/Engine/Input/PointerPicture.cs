using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine;

/// <summary>A look of the mouse pointer. The system draws it itself, so it never lags behind the hand.</summary>
public sealed class PointerPicture
{
    /// <summary>The tip is counted from the upper left. The texture must not have been drawn before, because its pixels would be gone.</summary>
    public PointerPicture(Texture texture, int tipX, int tipY)
    {
        if (tipX < 0 || tipY < 0 || tipX >= texture.Width || tipY >= texture.Height)
            throw new ArgumentException($"The tip of pointer \"{texture.Name}\" ({tipX}, {tipY}) lies outside of its {texture.Width} x {texture.Height} pixels.");
        Pixels = texture.Pixels ?? throw new ArgumentException($"The pixels of pointer \"{texture.Name}\" are on the graphics card already.");
        (Texture, TipX, TipY) = (texture, tipX, tipY);
    }

    public Texture Texture { get; }
    public int TipX { get; }
    public int TipY { get; }

    /// <summary>Premultiplied RGBA, rows from the top.</summary>
    public byte[] Pixels { get; }
}
