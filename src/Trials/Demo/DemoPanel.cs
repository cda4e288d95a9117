using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Explains what can be done, and has buttons for some of it.</summary>
internal sealed class DemoPanel : Component, GamePauseListener
{
    private const string Help = """
        Click the ground: everybody comes.
        Click a figure: it bursts.
        Wheel: nearer and farther.
        Arrows or right button: look around.
        Space: pause. Escape: to the map.
        """;

    private static readonly Vector2 upperLeft = new(0, 1), top = new(0.5f, 1), upperRight = Vector2.One, bottom = new(0.5f, 0);

    public Crowd crowd = null!;

    private Label paused = null!;
    private Button pause = null!;

    void GamePauseListener.OnGamePaused() => ShowPause(true);

    void GamePauseListener.OnGameResumed() => ShowPause(false);

    protected override void OnStart()
    {
        var canvas = Widgets.Canvas("Canvas");
        AddText(canvas, "Quellmarch", Help, upperLeft, new Vector2(310, 178));
        AddText(canvas, "This frame", "", upperRight, new Vector2(290, 156)).Object.Add<FrameOverlay>();

        pause = AddButton(canvas, "Pause", Tone.Blue, -170);
        pause.Clicked.Add(GamePause.Instance.TogglePause);
        AddButton(canvas, "Scatter", Tone.Green, 0).Clicked.Add(crowd.Scatter);
        AddButton(canvas, "Burst all", Tone.Red, 170).Clicked.Add(crowd.BurstAll);

        paused = Widgets.Label(canvas, "Paused", 44, 0, 0, 300, 60);
        paused.Rect.Pin(top, new Vector2(0, -24), new Vector2(300, 60));
        paused.Object.SetActive(false);
        GamePause.Instance.AddPauseListener(this);
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.Space)) GamePause.Instance.TogglePause();
    }

    protected override void OnDestroy()
    {
        GamePause.Instance.RemovePauseListener(this);
        GamePause.Instance.Resume();
    }

    private static Label AddText(Canvas canvas, string title, string text, Vector2 corner, Vector2 size)
    {
        var panel = Widgets.Panel(canvas, title, 0, 0, size.X, size.Y);
        panel.Rect.Pin(corner, (Vector2.One - 2 * corner) * 16, size);
        var label = Widgets.Paragraph(panel, text, 16, 0, 0, 0, 0);
        label.Rect.Stretch(22, 14, 14, 56);
        return label;
    }

    private static Button AddButton(Canvas canvas, string text, Tone tone, float x)
    {
        var size = new Vector2(158, 54);
        var button = Widgets.Button(canvas, text, tone, 0, 0, size.X, size.Y);
        button.Get<RectTransform>()!.Pin(bottom, new Vector2(x, 16), size);
        return button;
    }

    private void ShowPause(bool isPaused)
    {
        paused.Object.SetActive(isPaused);
        pause.GetInChildren<Label>()!.Text = isPaused ? "Go on" : "Pause";
    }
}
