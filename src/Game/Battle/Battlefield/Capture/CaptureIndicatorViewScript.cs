namespace Quellmarch.Battlefield;

/// <summary>Shows the progress of a capture.</summary>
public class CaptureIndicatorViewScript : Component
{
    protected CapturableScript? capturable;

    public CapturableScript? GetCapturable() => capturable;

    public virtual void SetCapturable(CapturableScript capturable) => this.capturable = capturable;
}
