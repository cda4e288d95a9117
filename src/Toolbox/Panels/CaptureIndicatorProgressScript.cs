using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Shows the progress of a task as a ring that fills up.</summary>
public sealed class CaptureIndicatorProgressScript : GenericProgressScript
{
    private CaptureIndicatorCanvasViewScript indicatorView = null!;

    public override void StartProgress(SceneObject owner, float duration)
    {
        base.StartProgress(owner, duration);
        indicatorView.Show();
    }

    protected override void OnCreate() => indicatorView = GetInChildren<CaptureIndicatorCanvasViewScript>()!;

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        indicatorView.Fill(progress.GetAlpha());
    }
}
