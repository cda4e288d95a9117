using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Notes what became of every event that was raised: what fired, when and by whom, and why others did not.</summary>
internal sealed class StoryRecord : IDisposable
{
    private readonly List<Line> lines = [];

    public StoryRecord() => TriggerLogicDebug.Raised.Add(Note);

    /// <summary>In the order in which they began.</summary>
    public IReadOnlyList<Line> Lines => lines;

    /// <summary>Of the stage, in minutes and seconds.</summary>
    public static string Clock => Format(Seconds);

    private static float Seconds => TriggerLogic.Current is var director && director != null ? director.PlayedTime : 0;

    public void Dispose() => TriggerLogicDebug.Raised.Remove(Note);

    private static string Format(float seconds) => TimeSpan.FromSeconds(seconds).ToString(@"mm\:ss");

    private void Note(TriggerEvent triggerEvent, Trigger? cause, TriggerResult result)
    {
        var name = triggerEvent.GetEventName();
        // What is refused comes again and again.
        if (result != TriggerResult.Fired && lines.FindLast(line => line.Event == name) is { } last && last.Result == result)
        {
            last.Repeat(Seconds);
            return;
        }
        var activator = cause == null ? null : cause.GetActivatorObject();
        lines.Add(new Line(name, result, activator == null ? "" : $", by {activator.Name}", Seconds));
    }

    public sealed class Line(string name, TriggerResult result, string by, float time)
    {
        private readonly string begin = Format(time);
        private int times = 1;

        public string Event => name;
        public TriggerResult Result => result;
        public float Latest { get; private set; } = time;

        public void Repeat(float time) => (times, Latest) = (times + 1, time);

        public override string ToString() => $"{begin} {name}{by}{Reason}{(times > 1 ? $" {times} times until {Format(Latest)}" : "")}";

        private string Reason => result switch
        {
            TriggerResult.CoolingDown => ": not yet again",
            TriggerResult.SwitchedOff => ": is switched off",
            TriggerResult.ConditionFalse => ": its condition is false",
            _ => "",
        };
    }
}
