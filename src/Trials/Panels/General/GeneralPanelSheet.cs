using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;

namespace Quellmarch.Developer;

/// <summary>The look of the general panel: two columns of buttons that can be scrolled, and beside them rows with a switch or a slider.</summary>
internal sealed class GeneralPanelSheet
{
    private const float Height = 560, ButtonsWidth = 300, RowsWidth = 420, Margin = 16, Head = 54;
    private const float ButtonHeight = 34, RowHeight = 38, ToggleScale = 0.72f;

    private readonly RectTransform buttons, rows;
    private readonly List<Action> refreshers = [];
    private int buttonCount, rowCount;

    public GeneralPanelSheet(Canvas canvas)
    {
        var width = ButtonsWidth + RowsWidth + 3 * Margin;
        var panel = Widgets.Panel(canvas, "General", 0, 0, width, Height);
        var (y, height) = ((Margin - Head) / 2, Height - Head - Margin);
        Version = Widgets.Label(panel, "", 13, 0, 0, 0, 0);
        Version.Rect.Pin(Vector2.One, new Vector2(-20, -16), new Vector2(160, 24));
        buttons = Widgets.List(panel, (Margin - width + ButtonsWidth + Margin) / 2, y, ButtonsWidth, height, 0).Content;
        rows = Widgets.List(panel, (width - RowsWidth) / 2 - Margin, y, RowsWidth, height, 0).Content;
    }

    public Label Version { get; }

    public Button AddButton(string text, Tone tone, Action press)
    {
        var cell = new Vector2((ButtonsWidth - 28) / 2, ButtonHeight);
        var button = Widgets.Button(buttons, text, tone, 0, 0, 0, 0);
        var place = new Vector2(4 + buttonCount % 2 * cell.X, -4 - buttonCount / 2 * cell.Y);
        button.Get<RectTransform>()!.Pin(new Vector2(0, 1), place, cell - new Vector2(3, 2));
        var label = button.Object.GetInChildren<Label>()!;
        label.Rect.Stretch(6, 6, 6, 3);
        (label.Style.MinSize, label.Style.MaxSize) = (9, 13);
        button.Clicked.Add(press);
        buttonCount++;
        buttons.SizeDelta = buttons.SizeDelta with { Y = (buttonCount + 1) / 2 * ButtonHeight + 8 };
        return button;
    }

    public void AddToggle(string text, Func<bool> get, Action<bool> set)
    {
        var toggle = Widgets.Toggle(AddRow(text), get(), 0, 0);
        toggle.Transform.LocalScale = new Vector3(ToggleScale, ToggleScale, 1);
        toggle.Get<RectTransform>()!.Pin(new Vector2(1, 0.5f), new Vector2(-8, 0), new Vector2(66, 36));
        var bound = new CustomToggle(toggle, get(), set);
        refreshers.Add(() => bound.Show(get()));
    }

    public void AddSlider(string text, float max, Func<float> get, Action<float> set)
    {
        var row = AddRow(text);
        var slider = Widgets.Slider(row, Tone.Blue, max, 0, 0, 0, 130);
        slider.Get<RectTransform>()!.Pin(new Vector2(1, 0.5f), new Vector2(-62, 0), new Vector2(130, 20));
        var value = Widgets.Label(row, "", 14, 0, 0, 0, 0);
        value.Rect.Pin(new Vector2(1, 0.5f), new Vector2(-4, 0), new Vector2(44, RowHeight));
        CustomSliderWithText bound = null!;
        bound = new CustomSliderWithText(slider, value, get(), changed =>
        {
            set(changed);
            bound.Show(get()); // some values are rounded
        });
        refreshers.Add(() => bound.Show(get()));
    }

    /// <summary>Shows the current values.</summary>
    public void Refresh() => refreshers.ForEach(static refresh => refresh());

    private RectTransform AddRow(string text)
    {
        var row = Widgets.Box(rows, text, 0, 0, 0, 0);
        row.Pin(new Vector2(0.5f, 1), new Vector2(-4, -4 - rowCount++ * RowHeight), new Vector2(RowsWidth - 32, RowHeight));
        rows.SizeDelta = rows.SizeDelta with { Y = rowCount * RowHeight + 8 };
        var label = Widgets.Paragraph(row, text, 14, 0, 0, 0, 0);
        label.Style.Anchor = TextAnchor.Middle;
        label.Rect.Stretch(8, 0, 100, 0);
        return row;
    }
}
