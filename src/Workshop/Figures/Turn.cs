using static System.MathF;

namespace Quellmarch.Workshop.Figures;

/// <summary>
/// Which way a body faces on the ground: 0 is to the right, 90 away from us (up the screen), -90 toward us. Converts places on
/// the body (forward, to its own right) to places on the screen.
/// </summary>
public readonly struct Turn(float degrees)
{
    public float Cos { get; } = Cos(degrees * PI / 180);

    /// <summary>1 when the body is seen from behind, -1 when it faces us.</summary>
    public float Sin { get; } = Sin(degrees * PI / 180);

    /// <summary>The heading on the slanted ground that appears at this angle on the screen, in degrees.</summary>
    public static float Heading(float angle, float slant)
    {
        if (Abs(angle) >= 90) return angle;
        var (sin, cos) = SinCos(angle * PI / 180);
        return Atan2(sin / slant, cos) * 180 / PI;
    }

    public bool Back => Sin > .35f;

    public bool Front => Sin < -.35f;

    public float X(float forward, float right = 0) => forward * Cos + right * Sin;

    /// <summary>How far up the screen the place is: the ground is seen from above at a slant.</summary>
    public float Away(float forward, float right = 0) => (forward * Sin - right * Cos) * .35f;
}
