namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Finds the presses of a mouse button that the window library missed. The system reports every press, but the library may notice
/// the same one a frame earlier or later, so a reported press only counts as missed after it has waited for a frame.
/// </summary>
internal sealed class ClickMatcher
{
    private int waiting; // reported but not yet noticed; negative if noticed first

    public int Missed(int reported, bool noticed)
    {
        var open = waiting + reported - (noticed ? 1 : 0);
        var missed = Math.Clamp(open, 0, Math.Max(waiting, 0));
        waiting = open < 0 && waiting < 0 ? 0 : open - missed; // presses that aren't reported in time are forgotten
        return missed;
    }
}
