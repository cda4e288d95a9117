using System.Globalization;

namespace Quellmarch.Developer;

/// <summary>The damage that an enemy takes, near and far; infinite if it would have died at once. Far is null if the attacker has no reach.</summary>
internal readonly record struct DamageCell(float Near, float? Far)
{
    private const float Alike = 0.1f;

    public bool HasZero => Near == 0 || Far == 0;

    /// <summary>"3.6k", or "3.6k / 820" if the distance makes a difference.</summary>
    public override string ToString() => Far is { } far && !AreAlike(Near, far) ? $"{Describe(Near)} / {Describe(far)}" : Describe(Near);

    private static bool AreAlike(float a, float b) => a == b || Math.Abs(a - b) <= Alike * Math.Max(a, b) && float.IsFinite(a + b);

    private static string Describe(float damage) => damage switch
    {
        0 => "–",
        < 1000 => damage.ToString("0", CultureInfo.InvariantCulture),
        < 10_000 => (damage / 1000).ToString("0.0k", CultureInfo.InvariantCulture),
        < float.PositiveInfinity => (damage / 1000).ToString("0k", CultureInfo.InvariantCulture),
        _ => "kills",
    };
}
