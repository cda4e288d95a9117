/*
 * Arranges the services test on a canvas and keeps its texts current. The constructor builds the
 * two panels and the log; AddRow and AddChoice then fill the left panel from top to bottom,
 * sharing one row counter. Both register a label with a function in states, and Refresh has to be
 * called regularly to run these functions and write their results.
 */
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;

namespace Quellmarch.Developer;

/// <summary>
/// The layout of the services test: a row for each service with its state and buttons, the log beside them, and the server's answers below.
/// </summary>
internal sealed class ServicesSheet
{
    private const float Width = 690, Height = 690, RowHeight = 55, Top = 256, ButtonWidth = 148, LogWidth = 500;
    /// <summary>
    /// With these widths it is -255, so the left panel reaches from -600 to 90 and the log from 100
    /// to 600, centered together with a gap of 10.
    /// </summary>
    private const float Middle = -(LogWidth + 10) / 2; // the center of the left panel

    private readonly Canvas canvas = Widgets.Canvas("Services");
    private readonly List<(Label Text, Func<string> Tell)> states = [];
    private int rows;

    public ServicesSheet()
    {
        Widgets.Panel(canvas, "Services", Middle, 0, Width, Height);
        var panel = Widgets.Panel(canvas, "Log", Middle + (Width + LogWidth) / 2 + 10, 0, LogWidth, Height);
        var log = Widgets.Paragraph(panel, "", 13, 0, -22, LogWidth - 36, Height - 80);
        log.Style.Wraps = true;
        log.Object.Add<LogLines>();
    }

    /// <param name="state">Called in every frame.</param>
    public void AddRow(string name, Func<string> state, params (string Text, Action Press)[] buttons)
    {
        // The counter rises after use: the rows lie at 256, 201, 146 and so on.
        var y = Top - rows++ * RowHeight;
        var left = Middle - Width / 2;
        var title = Widgets.Label(canvas, name, 17, left + 121, y + 10, 190, 24).Style;
        (title.Align, title.BestFit, title.MaxSize) = (TextAlign.Left, true, title.Size);
        var text = Widgets.Paragraph(canvas, "", 13, left + 126, y - 12, 200, 20);
        states.Add((text, state));
        // Three buttons fit: their centers are at -300, -148 and 4, and a fourth at 156 would lie
        // over the log.
        for (var i = 0; i < buttons.Length; i++)
            Widgets.Button(canvas, buttons[i].Text, Tone.Blue, left + 300 + i * (ButtonWidth + 4), y, ButtonWidth, 44).Clicked.Add(buttons[i].Press);
    }

    /// <summary>Adds a button for each value. The selected one is golden.</summary>
    public void AddChoice<T>(Func<T> get, Action<T> set) where T : struct, Enum
    {
        var (all, y) = (Enum.GetValues<T>(), Top - rows++ * RowHeight - 8);
        var width = (Width - 40) / all.Length;
        for (var i = 0; i < all.Length; i++)
        {
            // A copy for each pass, because the lambdas below run later and would otherwise share
            // the final i.
            var choice = all[i];
            var button = Widgets.Button(canvas, $"{choice}", Tone.Grey, Middle - Width / 2 + 20 + (i + 0.5f) * width, y, width - 4, 40);
            button.Disabled.Sprite = Skin.Button(Tone.Gold);
            button.Clicked.Add(() => set(choice));
            states.Add((button.Object.GetInChildren<Label>()!, () =>
            {
                // Refresh thereby also updates the selection: the button of the current value is
                // disabled, which gives it the golden sprite and keeps it from being pressed
                // again.
                button.Interactable = !Equals(get(), choice);
                return $"{choice}";
            }));
        }
    }

    public void Refresh()
    {
        foreach (var (text, tell) in states) text.Text = tell();
    }
}
