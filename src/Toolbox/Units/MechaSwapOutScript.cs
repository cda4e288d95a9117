namespace Quellmarch.Toolbox;

/// <summary>A capsule lands on a mecha and takes it away.</summary>
public sealed class MechaSwapOutScript : MechaSwapHalf
{
    public Template mechaSwapOutTemplate = null!;
    public Template mechaCapsuleInTemplate = null!;

    /// <summary>Calls back when the capsule is gone.</summary>
    public override void StartAnimation(Action finished)
    {
        StopAnimation();
        mecha = Show(mechaSwapOutTemplate);
        mecha.Completed.Add((_, _) => Return(ref mecha));
        capsule = Show(mechaCapsuleInTemplate);
        capsule.Completed.Add((_, _) => finished());
    }
}
