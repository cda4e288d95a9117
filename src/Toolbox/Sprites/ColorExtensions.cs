namespace Quellmarch.Toolbox;

public static class ColorExtensions
{
    public static Color WithR(this Color c, float r) => c with { R = r };

    public static Color WithG(this Color c, float g) => c with { G = g };

    public static Color WithB(this Color c, float b) => c with { B = b };

    public static Color WithA(this Color c, float a) => c with { A = a };

    /// <summary>The other color with this one's alpha.</summary>
    public static Color WithRGB(this Color c, Color otherColor) => otherColor with { A = c.A };

    /// <summary>Never leaves the range between the two colors.</summary>
    public static Color Lerp(this Color a, Color b, float t) => Color.Lerp(a, b, Math.Clamp(t, 0, 1));

    public static Color ColorFromIntValues(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);
}
