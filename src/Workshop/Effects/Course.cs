using static System.MathF;

namespace Quellmarch.Workshop.Effects;

/// <summary>An effect runs from 0 to 1. Its parts begin, swell and end in sections of that.</summary>
internal static class Course
{
    /// <summary>0 before <paramref name="from"/>, 1 after <paramref name="to"/>.</summary>
    public static float Part(float time, float from, float to) => Math.Clamp((time - from) / (to - from), 0, 1);

    /// <summary>Fast at first, for everything that is thrown or blown.</summary>
    public static float Ease(float time) => 1 - Pow(1 - Math.Clamp(time, 0, 1), 3);

    /// <summary>Rises to 1 in the middle and falls back.</summary>
    public static float Swell(float time) => Sin(PI * Math.Clamp(time, 0, 1));

    public static float Fraction(float value) => value - Floor(value);

    /// <summary>
    /// A number from 0 to 1 that is always the same for the same arguments, so that piece number <paramref name="index"/> keeps
    /// its path from drawing to drawing.
    /// </summary>
    public static float Chance(int index, int seed = 0) => Fraction(Sin(index * 12.9898f + seed * 78.233f + 1) * 43758.547f);
}
