namespace Quellmarch.Engine.Drawing;

/// <summary>Draws at the end of each frame, if anything shows it: headless runs save the work.</summary>
internal sealed class DrawingSystem : EngineSystem
{
    public override void Reset()
    {
        if (Screen.Device == null) Screen.Reset();
    }

    public override void Settled()
    {
        if (Screen.Device != null) Picture.Build();
    }

    public override void FrameEnd()
    {
        DebugLines.EndFrame();
        RendererList.CloseGaps(); // without a window too, where nobody draws
    }
}
