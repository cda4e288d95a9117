namespace Quellmarch.Engine.Content;

/// <summary>A value that content describes over time or distance. Outside its keys it keeps the nearest key's value.</summary>
public sealed class Curve
{
    /// <summary>Sorted by x.</summary>
    public List<CurveKey> Keys = [];

    public Curve() { }

    public Curve(params CurveKey[] keys) => Keys.AddRange(keys);

    public float Evaluate(float x)
    {
        if (Keys.Count == 0) return 0;
        if (x <= Keys[0].X) return Keys[0].Y;
        for (var i = 1; i < Keys.Count; i++)
            if (x < Keys[i].X) return Between(Keys[i - 1], Keys[i], x);
        return Keys[^1].Y;
    }

    private static float Between(in CurveKey a, in CurveKey b, float x)
    {
        var width = b.X - a.X;
        var t = (x - a.X) / width;
        var straight = (b.Y - a.Y) / width;
        var (leaving, arriving) = ((a.SlopeOut ?? straight) * width, (b.SlopeIn ?? straight) * width);
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * a.Y + (t3 - 2 * t2 + t) * leaving + (3 * t2 - 2 * t3) * b.Y + (t3 - t2) * arriving;
    }
}

/// <summary>A point of a curve. Without slopes, the line to its neighbor is straight.</summary>
public readonly record struct CurveKey(float X, float Y, float? SlopeIn = null, float? SlopeOut = null);
