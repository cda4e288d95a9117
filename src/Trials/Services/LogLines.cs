using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Shows the last lines of the log on its label.</summary>
[Requires(typeof(Label))]
internal sealed class LogLines : Component
{
    private const int Most = 18, Longest = 120; // lines, and letters in a line

    private readonly Queue<string> lines = [];

    protected override void OnCreate() => Log.Written.Add(Hear);

    protected override void OnDestroy() => Log.Written.Remove(Hear);

    private void Hear(LogEntry entry)
    {
        if (lines.Count == Most) lines.Dequeue();
        lines.Enqueue(entry.Message.Length > Longest ? $"{entry.Message.AsSpan(0, Longest)} …" : entry.Message);
        Get<Label>()!.Text = string.Join('\n', lines);
    }
}
