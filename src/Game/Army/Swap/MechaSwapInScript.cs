using Quellmarch.Engine;

namespace Quellmarch.Army;

/// <summary>A capsule brings a mecha and opens.</summary>
public class MechaSwapInScript : MechaSwapHalf
{
    private const int OpenFrame = 14; // events before it are of the fall

    public Template mechaSwapInTemplate = null!;
    public Template mechaCapsuleOutTemplate = null!;

    /// <summary>Finished when the mecha stands there.</summary>
    public override void StartAnimation(Action finished)
    {
        StopAnimation();
        capsule = Show(mechaCapsuleOutTemplate);
        capsule.FrameEvent.Add((_, _, frame) =>
        {
            if (frame < OpenFrame || mecha != null) return;
            mecha = Show(mechaSwapInTemplate);
            mecha.Completed.Add((_, _) => finished());
        });
    }
}
