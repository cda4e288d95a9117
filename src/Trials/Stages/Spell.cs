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

    public void Set(bool lasts)
    {
        if (lasts == (since != null)) return;
        if (lasts)
        {
            (since, began) = (Time.Now, StoryRecord.Clock);
            return;
        }
        var time = Time.Now - since!.Value;
        if (time > limit) notes.Add($"{began} {what} for {time:0} s");
        if (time > Longest) (Longest, LongestBegan) = ((int)time, began);
        since = null;
    }
}
