using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;

namespace Quellmarch.Developer;

/// <summary>The look of the panel: lines above two columns of small buttons that can be scrolled. It doesn't cover the corners of the HUD.</summary>
internal sealed class DebugPanelSheet
{
    private const int Columns = 2;
    private const float Width = 292, FromTop = 76, FromBottom = 142; // the energy and the hero are in these corners
    private const int LongText = 22; // in letters; longer texts get a row of their own
    private const float Margin = 12, LineHeight = 17, RowHeight = 30;

    private readonly Image panel;
    private readonly RectTransform well;
    private readonly ScrollView list;

    public DebugPanelSheet(Canvas canvas)
    {
        panel = Widgets.Panel(canvas, "", 0, 0, 0, 0);
        (panel.Rect.AnchorMin, panel.Rect.AnchorMax) = (Vector2.Zero, new Vector2(0, 1));
        (panel.Rect.OffsetMin, panel.Rect.OffsetMax) = (new Vector2(14, FromBottom), new Vector2(14 + Width, -FromTop));
        list = Widgets.List(panel, 0, 0, 0, 0, 0);
        well = list.Object.GetInParents<RectTransform>()!.Outer!;
    }

    public SceneObject Object => panel.Object;

    public Button CreateDebugButton(Tone tone)
    {
        var button = Widgets.Button(list.Content, "", tone, 0, 0, 0, RowHeight);
        var label = button.GetInChildren<Label>()!;
        label.Rect.Stretch(6, 6, 6, 3);
        (label.Style.MinSize, label.Style.MaxSize) = (9, 13);
        return button;
    }

    public Label CreateLabelDebug()
    {
        var label = Widgets.Paragraph(panel, "", 13, 0, 0, 0, 0);
        label.Style.Anchor = TextAnchor.Middle;
        return label;
    }

    /// <summary>Places everything that is currently visible, one element after the other.</summary>
    public void Arrange(List<DebugPanelButton> buttons, List<DebugPanelLabel> labels)
    {
        var lines = 0;
        foreach (var label in labels)
        {
            if (!label.Text.Object.ActiveSelf) continue;
            label.Text.Rect.Pin(new Vector2(0, 1), new Vector2(Margin + 6, -Margin - lines++ * LineHeight), new Vector2(Width - 2 * Margin, LineHeight));
        }
        well.Stretch(Margin, Margin, Margin, Margin + (lines == 0 ? 0 : lines * LineHeight + 4));

        var (shown, width) = (0, Width - 2 * Margin - 28);
        var cell = new Vector2(width / Columns, RowHeight);
        foreach (var button in buttons)
        {
            if (!button.Button.Object.ActiveSelf) continue;
            var columns = button.Text.Text.Length > LongText ? Columns : 1;
            if (shown % Columns + columns > Columns) shown++;
            var place = new Vector2(shown % Columns * cell.X - 5, -2 - shown / Columns * cell.Y);
            button.Button.Get<RectTransform>()!.Pin(new Vector2(0, 1), place, new Vector2(cell.X * columns, cell.Y) - new Vector2(2, 2));
            shown += columns;
        }
        list.Content.SizeDelta = new Vector2(width, (shown + Columns - 1) / Columns * RowHeight + 4);
    }
}
