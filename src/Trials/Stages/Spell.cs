namespace Quellmarch.Developer;

/// <summary>Measures how long something lasts, and records each time that was too long.</summary>
internal sealed class Spell(string what, double limit, List<string> notes)
{
    private double? since;
    private string began = "";

    /// <summary>In seconds.</summary>
    public int Longest { get; private set; }

    /// <summary>When that began, on the stage's clock.</summary>
    public string LongestBegan { get; private set; } = StoryRecord.Clock;

    public void Set(bool lasts) => Set(lasts, Time.Now, StoryRecord.Clock);

    /// <summary>At an earlier moment, but later than the last one.</summary>
    public void Set(bool lasts, double now, string clock)
    {
        if (lasts == (since != null)) return;
        if (lasts)
        {
            (since, began) = (now, clock);
            return;
        }
        var time = now - since!.Value;
        if (time > limit) notes.Add($"{began} {what} for {time:0} s");
        if (time > Longest) (Longest, LongestBegan) = ((int)time, began);
        since = null;
    }
}
