using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Shows how far somebody is with taking something.</summary>
public class CaptureIndicatorViewScript : Component
{
    protected CapturableScript? capturable;

    public CapturableScript? GetCapturable() => capturable;

    public virtual void SetCapturable(CapturableScript capturable) => this.capturable = capturable;
}
