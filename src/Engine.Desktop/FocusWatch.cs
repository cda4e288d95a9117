namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Notices when the player has switched to another program. A window also loses the focus for a moment when it changes to full screen or
/// moves to another display, and some displays never give it any: neither counts.
/// </summary>
internal sealed class FocusWatch
{
    private const double Moment = 0.4; // seconds

    private double lostAt = double.PositiveInfinity;
    private bool hadFocus;

    /// <summary>Called in every frame. True once for each time the player leaves.</summary>
    public bool HasLeft(bool hasFocus, double now)
    {
        if (hadFocus && !hasFocus) lostAt = now;
        else if (hasFocus) lostAt = double.PositiveInfinity;
        hadFocus = hasFocus;
        if (now - lostAt < Moment) return false;
        var left = lostAt < double.PositiveInfinity;
        lostAt = double.PositiveInfinity;
        return left;
    }
}
