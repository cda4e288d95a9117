using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Buttons over a battle, arranged on pages: one for each <see cref="TrialPage"/> on its object. F2 hides them.</summary>
internal sealed class TrialPanel : Component
{
    private const int Columns = 2;
    private const float TabHeight = 36, RowHeight = 38, Margin = 14;

    private static readonly Vector2 size = new(272, 400);

    private readonly List<TrialPage> pages = [];
    private readonly List<Button> tabs = [];
    private Canvas canvas = null!;
    private Image panel = null!;
    private ScrollView? list;
    private int shown;

    /// <summary>Has to be called after a change that wasn't caused by one of the buttons.</summary>
    public void Refresh()
    {
        var scrolled = list == null ? Vector2.Zero : list.Content.AnchoredPosition;
        if (list != null) list.Object.GetInParents<Image>()!.Object.Transform.Parent!.Object.Destroy();
        var box = Widgets.Box(panel, "Page", 0, 0, 0, 0);
        box.Stretch();
        var trials = pages[shown].GetTrials().ToList();
        var (width, rows) = (size.X - 2 * Margin, (trials.Count + Columns - 1) / Columns);
        var height = size.Y - TabRows() * TabHeight - 2 * Margin;
        list = Widgets.List(box, 0, -TabRows() * TabHeight / 2, width, height, Math.Max(rows * RowHeight + 8, height - 8));
        for (var i = 0; i < trials.Count; i++)
        {
            var trial = trials[i];
            var button = Widgets.Button(list.Content, trial.Name, trial.Tone, 0, 0, 0, 0);
            var cell = new Vector2((width - 22) / Columns, RowHeight);
            button.Get<RectTransform>()!.Pin(new Vector2(0, 1), new Vector2(2 + i % Columns * cell.X, -4 - i / Columns * cell.Y), cell - new Vector2(3, 2));
            button.Clicked.Add(() =>
            {
                trial.Press();
                Work.Call(this, 0, Refresh);
            });
        }
        list.Content.AnchoredPosition = scrolled;
        for (var i = 0; i < tabs.Count; i++) Widgets.Dress(tabs[i], i == shown ? Tone.Blue : Tone.Grey, staysDown: i == shown);
    }

    protected override void OnStart()
    {
        Object.GetAll(pages);
        canvas = Widgets.Canvas("Trials", order: 1);
        panel = Widgets.Panel(canvas, "", 0, 0, size.X, size.Y);
        panel.Rect.Pin(new Vector2(1, 0.5f), new Vector2(-8, 40), size);
        for (var i = 0; i < pages.Count; i++)
        {
            var (page, width) = (i, (size.X - 2 * Margin) / 3);
            var tab = Widgets.Button(panel, pages[i].Title, Tone.Grey, 0, 0, 0, 0);
            tab.Get<RectTransform>()!.Pin(
                new Vector2(0, 1), new Vector2(Margin + i % 3 * width, -Margin - i / 3 * TabHeight), new Vector2(width - 2, TabHeight - 2));
            tab.Clicked.Add(() => Open(page));
            tabs.Add(tab);
        }
        Refresh();
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.F2)) canvas.Object.SetActive(!canvas.Object.ActiveSelf);
    }

    private int TabRows() => (pages.Count + 2) / 3;

    private void Open(int page)
    {
        (shown, list!.Content.AnchoredPosition) = (page, Vector2.Zero);
        Refresh();
    }
}
