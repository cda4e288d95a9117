using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Records the result of every raised event: which ones fired, when and because of whom, and why others didn't.</summary>
internal sealed class StoryRecord : IDisposable
{
    private readonly List<Line> lines = [];

    public StoryRecord() => TriggerLogicDebug.Raised.Add(Note);

    /// <summary>In the order in which they began.</summary>
    public IReadOnlyList<Line> Lines => lines;

    /// <summary>The stage's time in minutes and seconds.</summary>
    public static string Clock => Format(Seconds);

    private static float Seconds => TriggerLogic.Current is { } director ? director.PlayedTime : (float)Time.Now;

    public void Dispose() => TriggerLogicDebug.Raised.Remove(Note);

    private static string Format(float seconds) => TimeSpan.FromSeconds(seconds).ToString(@"mm\:ss");

    private void Note(TriggerEvent triggerEvent, Trigger? cause, TriggerResult result)
    {
        var (name, reason) = (triggerEvent.GetEventName(), Explain(triggerEvent, result));
        // An event that is refused is often raised again, so repetitions are combined.
        if (result != TriggerResult.Fired && lines.FindLast(line => line.Event == name) is { } last && last.Reason == reason) last.Repeat(Seconds);
        else lines.Add(new Line(name, DescribeCause(cause), reason, Seconds));
    }

    private static string Explain(TriggerEvent triggerEvent, TriggerResult result) => result switch
    {
        TriggerResult.CoolingDown => ": not yet again",
        TriggerResult.SwitchedOff => ": is switched off",
        TriggerResult.ConditionFalse => $": {ExplainCondition(triggerEvent as TriggerWithActions)}",
        _ => "",
    };

    private static string ExplainCondition(TriggerWithActions? triggerEvent)
    {
        var condition = triggerEvent == null ? null : triggerEvent.Conditions;
        if (condition == null) return "its condition is false";
        return condition.IsReadable ? $"not true: {condition.GetFalsePart()}" : "its condition can't be read";
    }

    private static string DescribeCause(Trigger? cause)
    {
        if (cause == null) return "";
        var activator = cause.GetActivatorObject();
        return $", by {(activator == null ? cause.TriggerName : activator.Name)}";
    }

    public sealed class Line(string name, string by, string reason, float time)
    {
        private readonly string begin = Format(time);
        private int times = 1;

        public string Event => name;

        /// <summary>Why the event didn't fire; empty if it did.</summary>
        public string Reason => reason;

        public float Latest { get; private set; } = time;

        public void Repeat(float time) => (times, Latest) = (times + 1, time);

        public override string ToString() => $"{begin} {name}{by}{reason}{(times > 1 ? $" ({times} times until {Format(Latest)})" : "")}";
    }
}
