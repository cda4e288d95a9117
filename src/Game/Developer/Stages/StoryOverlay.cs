using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Foundation;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>F2 tells what the events of a stage do, what running lists wait for, and where regions lie. Closed, it costs nothing.</summary>
public sealed class StoryOverlay : Component
{
    private const int MostLines = 12;
    private const float Width = 470, LineHeight = 17;

    private readonly List<TriggerActionsExecutor> lists = [];
    private readonly List<Region> regions = [];
    private StoryRecord? record;
    private Label label = null!; // both while it is open
    private Canvas canvas = null!;

    /// <summary>From now on each scene has one.</summary>
    public static void AddToScenes() => Scenes.Loaded.Add(static _ => new SceneObject("~StoryOverlay").Add<StoryOverlay>());

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.F2))
        {
            if (record == null) Open();
            else Close();
        }
        if (record == null) return;
        label.Text = string.Join('\n', Describe(record));
        foreach (var region in regions)
            if (region != null)
                DebugLines.Ellipse(region.Transform.Position.ToVector2(), new Vector2(region.range, region.range * Utils.RANGE_MULTIPLIER), Color.White);
    }

    protected override void OnDestroy() => Close();

    private void Open()
    {
        record = new StoryRecord();
        DebugLines.Shown = true;
        SceneObject.FindAll(lists);
        SceneObject.FindAll(regions);
        canvas = Widgets.Canvas("StoryOverlay", order: 500);
        var panel = Widgets.Panel(canvas, "", 0, 0, Width, MostLines * LineHeight + 30);
        panel.Rect.Pin(Vector2.One, new Vector2(-16, -16), panel.Rect.Size);
        label = Widgets.Paragraph(panel, "", 14, 0, 0, 0, 0);
        label.Rect.Stretch(18, 12, 18, 16);
    }

    private void Close()
    {
        if (record == null) return;
        record.Dispose();
        record = null;
        lists.Clear();
        regions.Clear();
        DebugLines.Shown = false;
        if (canvas != null) canvas.Object.Destroy();
    }

    private IEnumerable<string> Describe(StoryRecord record)
    {
        var waiting = lists.FindAll(static list => list != null && list.CurrentAction != null)
            .ConvertAll(static list => $"{list.Object.Name} waits at {list.CurrentAction!.Object.Name}");
        if (waiting.Count + record.Lines.Count == 0) return ["Nothing has happened since this was opened."];
        return waiting.Concat(record.Lines.OrderByDescending(static line => line.Latest)
            .Take(MostLines - waiting.Count).Select(static line => line.ToString()));
    }
}
