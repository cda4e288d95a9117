namespace Quellmarch.Developer;

/// <summary>Removes its object after some frames.</summary>
internal sealed class TestFogOfWarRemoveOnFrameScript : Component
{
    /// <summary>The number of frames before the last one.</summary>
    public int frame = 1;

    protected override void OnFrame()
    {
        if (--frame < 0) Object.Destroy();
    }
}
