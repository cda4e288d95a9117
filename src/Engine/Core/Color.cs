using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>A color with straight (not premultiplied) alpha; each part runs from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public static Color FromHex(uint rgb, float alpha = 1) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public Color WithAlpha(float alpha) => new(R, G, B, alpha);

    /// <summary>The same color in bytes, alpha not premultiplied.</summary>
    public Color32 ToBytes()
    {
        var v = Vector4.Clamp(new Vector4(R, G, B, A), Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return new Color32((byte)v.X, (byte)v.Y, (byte)v.Z, (byte)v.W);
    }

    /// <summary>In the form that the graphics card expects.</summary>
    public Color32 Premultiplied()
    {
        var v = Vector4.Clamp(new Vector4(R * A, G * A, B * A, A), Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return new Color32((byte)v.X, (byte)v.Y, (byte)v.Z, (byte)v.W);
    }
}

/// <summary>Four bytes of color. Each use says whether alpha is premultiplied.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A);
