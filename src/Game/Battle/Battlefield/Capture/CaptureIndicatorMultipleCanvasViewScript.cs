namespace Quellmarch.Battlefield;

/// <summary>Two rings as large as the area, one for the player and one for the others.</summary>
public sealed class CaptureIndicatorMultipleCanvasViewScript : CaptureIndicatorViewScript
{
    public CaptureIndicatorCanvasViewScript playerView = null!;
    public CaptureIndicatorCanvasViewScript othersView = null!;
    public CaptureIndicatorViewScript? areaView;

    /// <summary>The capture range for which the rings are drawn.</summary>
    public float drawnRange = 150;

    public override void SetCapturable(CapturableScript capturable)
    {
        base.SetCapturable(capturable);
        if (areaView != null) areaView.SetCapturable(capturable);
    }

    protected override void OnLateFrame()
    {
        if (capturable == null) return;
        if (!capturable.IsCapturing())
        {
            playerView.Hide();
            othersView.Hide();
            return;
        }
        var (shown, hidden) = capturable.capturePlayer == Players.PLAYER_0 ? (playerView, othersView) : (othersView, playerView);
        hidden.Hide();
        shown.Transform.LocalScale = new Vector3(new Vector2(capturable.range / drawnRange), 1);
        shown.Show();
        shown.Fill(capturable.GetCurrentCapture());
    }
}
