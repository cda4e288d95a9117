using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>Its object is gone after some frames.</summary>
internal sealed class TestFogOfWarRemoveOnFrameScript : Component
{
    /// <summary>Besides the last one.</summary>
    public int frame = 1;

    protected override void OnFrame()
    {
        if (--frame < 0) Object.Destroy();
    }
}
