using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>The bar below a replay, for playing, pausing, jumping to any moment and closing.</summary>
internal sealed class ReplayControls : Component
{
    private static readonly Vector2 size = new(620, 64);

    private ReplayPlayer replayPlayer = null!; // set when it is created
    private Slider timeSlider = null!;
    private Label playText = null!;

    public Event Closed { get; } = new();

    public static ReplayControls Make(SceneObject parent, ReplayPlayer player)
    {
        var canvas = new SceneObject("Controls", parent).Add<Canvas>();
        canvas.Order = 600;
        canvas.Object.Add<CanvasRaycaster>();
        var panel = Widgets.Panel(canvas, "", 0, 0, size.X, size.Y);
        panel.Rect.Pin(new Vector2(0.5f, 0), new Vector2(0, 14), size);
        var play = Widgets.Button(panel, "Pause", Tone.Green, -250, 0, 92, 38);
        var close = Widgets.Button(panel, "Close", Tone.Grey, 250, 0, 92, 38);

        var controls = canvas.Object.Add<ReplayControls>();
        (controls.replayPlayer, controls.playText) = (player, play.GetInChildren<Label>()!);
        controls.timeSlider = Widgets.Slider(panel, Tone.Blue, 1, 0, 0, 0, 370);
        controls.timeSlider.Changed.Add(share =>
        {
            player.Pause();
            player.SetShare(share);
        });
        play.Clicked.Add(() =>
        {
            if (player.IsPlaying) player.Pause();
            else player.Play();
        });
        close.Clicked.Add(controls.Closed.Raise);
        canvas.Object.Add<EscapeTaker>().Taken.Add(controls.Closed.Raise);
        return controls;
    }

    protected override void OnLateFrame()
    {
        timeSlider.Value = replayPlayer.Share;
        playText.Text = replayPlayer.IsPlaying ? "Pause" : "Play";
    }
}
