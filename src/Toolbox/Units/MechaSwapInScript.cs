namespace Quellmarch.Toolbox;

/// <summary>A capsule lands, opens and releases a mecha.</summary>
public sealed class MechaSwapInScript : MechaSwapHalf
{
    private const int OpenFrame = 14; // earlier events belong to the fall

    public Template mechaSwapInTemplate = null!;
    public Template mechaCapsuleOutTemplate = null!;

    /// <summary>Calls back when the mecha is there.</summary>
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
