using Quellmarch.Engine.Interface;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>
/// In scenes with events, F2 shows their results, what running lists are waiting for, which events are switched off, and where areas and
/// regions are. It costs no time while it is closed.
/// </summary>
internal sealed class StoryOverlay : Component
{
    private const int MostLines = 16, LettersInLine = 72;
    private const float Width = 500, LineHeight = 17, Frame = 30;

    private readonly List<TriggerEvent> events = [];
    private StoryRecord? record;
    private StoryPlaces places = null!; // only set while it is open
    private Canvas canvas = null!;
    private Image panel = null!;
    private Label label = null!;

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.F2))
        {
            if (record == null) Open();
            else Close();
        }
        if (record != null) Write([.. Describe(record).DefaultIfEmpty("Nothing has happened since this was opened.").Take(MostLines)]);
    }

    // Runs after the camera has moved.
    protected override void OnLateFrame()
    {
        if (record != null) places.Draw();
    }

    protected override void OnDestroy() => Close();

    private void Open()
    {
        var processor = TriggerProcessorScript.GetTriggerProcessor();
        if (!Exists(processor) || processor.GetEvents().Count == 0) return;
        events.AddRange(processor.GetEvents());
        record = new StoryRecord();
        canvas = Widgets.Canvas("StoryOverlay", order: 500);
        places = new StoryPlaces(canvas);
        panel = Widgets.Panel(canvas, "", 0, 0, Width, Frame);
        panel.TakesPointer = false;
        label = Widgets.Paragraph(panel, "", 14, 0, 0, 0, 0);
        label.Rect.Stretch(18, 12, 18, 16);
    }

    private void Close()
    {
        if (record == null) return;
        record.Dispose();
        record = null;
        events.Clear();
        places.Dispose();
        if (canvas != null) canvas.Object.Destroy();
    }

    private void Write(string[] lines)
    {
        label.Text = string.Join('\n', lines);
        var folded = lines.Sum(static line => line.Length / LettersInLine);
        panel.Rect.Pin(Vector2.One, new Vector2(-16, -16), new Vector2(Width, Frame + LineHeight * (lines.Length + folded)));
    }

    private IEnumerable<string> Describe(StoryRecord record)
    {
        events.RemoveAll(static e => e == null);
        foreach (var e in events)
            if (e.Get<TriggerActionsExecutor>() is { } list && list.CurrentAction is { Exists: true } action)
                yield return $"{e.GetEventName()} is at {action.ActionName}";
        var off = events.FindAll(static e => !e.IsActiveAndEnabled && !e.WasTriggered()).ConvertAll(static e => e.GetEventName());
        if (off.Count > 0) yield return $"Off: {string.Join(", ", off)}";
        foreach (var line in record.Lines.OrderByDescending(static line => line.Latest)) yield return line.ToString();
        var before = events.FindAll(e => e.WasTriggered() && !record.Lines.Any(line => line.Event == e.GetEventName()));
        if (before.Count > 0) yield return $"Before this was opened: {string.Join(", ", before.ConvertAll(static e => e.GetEventName()))}";
    }
}
