using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>A column of gray buttons over a battle. F2 hides all of them.</summary>
internal sealed class TrialColumn : Component
{
    private static readonly Vector2 buttonSize = new(112, 34);

    private Canvas canvas = null!;

    /// <summary>
    /// Its center is at the right edge of the screen, moved by the offset. The left side is needed for the menus of the towers and the
    /// refinery.
    /// </summary>
    public static void Add(Component owner, Vector2 offset, params (string Text, Action Press)[] trials)
    {
        var canvas = Widgets.Canvas(owner.Object.Name, order: 1);
        for (var i = 0; i < trials.Length; i++)
        {
            var button = Widgets.Button(canvas, trials[i].Text, Tone.Grey, 0, 0, buttonSize.X, buttonSize.Y);
            button.Get<RectTransform>()!.Pin(new Vector2(1, 0.5f), offset + new Vector2(0, (trials.Length / 2f - i) * (buttonSize.Y + 2)), buttonSize);
            button.Clicked.Add(trials[i].Press);
        }
        owner.Object.Add<TrialColumn>().canvas = canvas;
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.F2)) canvas.Object.SetActive(!canvas.Object.ActiveSelf);
    }
}
