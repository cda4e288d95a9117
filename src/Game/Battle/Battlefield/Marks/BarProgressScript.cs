namespace Quellmarch.Battlefield;

/// <summary>Shows the progress of a task as a bar.</summary>
public sealed class BarProgressScript : GenericProgressScript
{
    public SpriteScaleLerperBehaviour barScript = null!;

    public override void StartProgress(SceneObject owner, float duration)
    {
        base.StartProgress(owner, duration);
        barScript.SetProgress(0);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        barScript.SetProgress(progress.GetAlpha());
    }
}
