using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>Shows on its label how long frames take, without the time for updating the label itself.</summary>
internal sealed class FrameOverlay : Component
{
    private const double Interval = 0.5;

    private readonly List<Sprite> sprites = [];
    private Label label = null!;
    private double lastFrame, begin, longest;
    private long bytesBefore, bytes;
    private int frames;

    protected override void OnCreate() => label = Get<Label>()!;

    protected override void OnFrameEnd()
    {
        // The frame that updated the label isn't counted.
        if (frames > 0)
        {
            longest = Math.Max(longest, Time.RealTime - lastFrame);
            bytes += GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
        }
        frames++;
        lastFrame = Time.RealTime;
        if (Time.RealTime - begin >= Interval) Write();
        bytesBefore = GC.GetAllocatedBytesForCurrentThread();
    }

    private void Write()
    {
        sprites.Clear();
        SceneObject.FindAll(sprites);
        var average = (Time.RealTime - begin) / frames;
        label.Text = $"""
            Frame  {average * 1000:0.0} ms, at most {longest * 1000:0.0}
            Objects  {SceneObject.CountInScenes}
            Sprites  {sprites.Count}
            Allocated  {bytes / frames} bytes a frame
            """;
        (begin, longest, bytes, frames) = (Time.RealTime, 0, 0, 0);
    }
}
