namespace Quellmarch.Engine.Drawing;

/// <summary>Draws at the end of each frame, if something shows it. Runs without a window save the work.</summary>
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
        RendererList.CloseGaps(); // also without a window, when nothing is drawn
    }
}
