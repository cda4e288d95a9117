namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Finds the presses of a mouse button that the window library missed. The system reports every press, but the two may hear
/// of the same one in neighbouring frames: so a reported press counts as missed only once it has waited for a frame.
/// </summary>
internal sealed class ClickMatcher
{
    private int waiting; // reported and not yet noticed; below 0 it was noticed first

    public int Missed(int reported, bool noticed)
    {
        var open = waiting + reported - (noticed ? 1 : 0);
        var missed = Math.Clamp(open, 0, Math.Max(waiting, 0));
        waiting = open < 0 && waiting < 0 ? 0 : open - missed; // what nobody reports in time is forgotten
        return missed;
    }
}
