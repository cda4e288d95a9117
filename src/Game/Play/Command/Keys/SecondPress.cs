namespace Quellmarch.Command;

/// <summary>Notices when the same key or button is pressed twice in quick succession.</summary>
internal sealed class SecondPress
{
    private const double Longest = 0.3; // seconds between the two presses

    private object? last;
    private double time = double.NegativeInfinity;

    /// <summary>Called for each press; true for the second one. What was pressed is a squad, a button or the name of an action.</summary>
    public bool Check(object pressed)
    {
        var isSecond = pressed.Equals(last) && Time.RealTime - time < Longest;
        (last, time) = (pressed, Time.RealTime);
        return isSecond;
    }
}
