namespace Quellmarch.Engine;

/// <summary>How a tween's speed changes over time: In starts slowly, Out ends slowly, InOut does both.</summary>
public enum Easing
{
    Linear,
    QuadIn, QuadOut, QuadInOut,
    CubicIn, CubicOut, CubicInOut,
    QuartIn, QuartOut, QuartInOut,
    QuintIn, QuintOut, QuintInOut,
    SineIn, SineOut, SineInOut,
    CircIn, CircOut, CircInOut,
    BackIn, BackOut, BackInOut,
    BounceIn, BounceOut, BounceInOut,
}

public static class Easings
{
    // How far Back swings past the end: a tenth of the distance.
    private const float Overshoot = 1.70158f;

    /// <summary>Converts a share of the time to a share of the distance (Back goes beyond 0 to 1).</summary>
    public static float Apply(this Easing easing, float t)
    {
        if (easing == Easing.Linear) return t;
        var family = ((int)easing - 1) / 3;
        return (((int)easing - 1) % 3) switch
        {
            0 => In(family, t),
            1 => 1 - In(family, 1 - t),
            _ => t < 0.5f ? In(family, 2 * t) / 2 : 1 - In(family, 2 - 2 * t) / 2,
        };
    }

    private static float In(int family, float t) => family switch
    {
        0 => t * t,
        1 => t * t * t,
        2 => t * t * t * t,
        3 => t * t * t * t * t,
        4 => 1 - MathF.Cos(t * MathF.PI / 2),
        5 => 1 - MathF.Sqrt(1 - t * t),
        6 => t * t * ((Overshoot + 1) * t - Overshoot),
        _ => 1 - Bounce(1 - t),
    };

    // Three bounces after the first fall, each half as long as the one before.
    private static float Bounce(float t)
    {
        const float gravity = 7.5625f, fall = 2.75f;
        var (middle, height) = (t * fall) switch
        {
            < 1 => (0f, 0f),
            < 2 => (1.5f, 0.75f),
            < 2.5f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        t -= middle / fall;
        return gravity * t * t + height;
    }
}
