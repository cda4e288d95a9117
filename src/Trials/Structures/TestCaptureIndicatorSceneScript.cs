using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>The two rings that show who is capturing something, without any units.</summary>
internal sealed class TestCaptureIndicatorSceneScript : Component
{
    private const int Step = 25;

    public CaptureIndicatorCanvasViewScript teamView = null!, enemyView = null!;

    /// <summary>In percent: negative for the player, positive for the enemies.</summary>
    public int capture;

    /// <summary>The share that is captured in a second.</summary>
    public float captureSpeed = 1;

    private float currentCapture;

    protected override void OnStart()
    {
        teamView.Hide();
        enemyView.Hide();
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "more for the soldiers", () => capture = Math.Max(capture - Step, -100));
        keys.Released(Key.Alpha2, "more for the enemies", () => capture = Math.Min(capture + Step, 100));
    }

    protected override void OnPhysicsStep()
    {
        var target = capture / 100f;
        currentCapture += MathF.Sign(target - currentCapture) * Time.Delta * captureSpeed;
        if (Math.Abs(currentCapture) > Math.Abs(target)) currentCapture = target;
    }

    protected override void OnLateFrame()
    {
        Show(teamView, -currentCapture);
        Show(enemyView, currentCapture);
    }

    private static void Show(CaptureIndicatorCanvasViewScript view, float amount)
    {
        if (amount > 0) view.Show();
        else view.Hide();
        view.Fill(Math.Max(amount, 0));
    }
}
