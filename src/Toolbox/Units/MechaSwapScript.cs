using Quellmarch.Engine.Content;

namespace Quellmarch.Toolbox;

/// <summary>
/// Replaces a mecha with a different one, using a capsule. The caller hides the old mecha, and shows the new one when it is told to.
/// </summary>
[Requires(typeof(MechaSwapOutScript))]
[Requires(typeof(MechaSwapInScript))]
public sealed class MechaSwapScript : Component
{
    private readonly Accumulator waitCooldown = new() { total = 1 }; // between the halves

    private MechaSwapOutScript mechaSwapOut = null!;
    private MechaSwapInScript mechaSwapIn = null!;
    private Action? swapAnimationCompletedHandler;
    private SwapState state;

    private enum SwapState { SwappingOut, SwappingWait, SwappingIn }

    public void StartSwap(SceneObject mecha, Action? completed)
    {
        swapAnimationCompletedHandler = completed;
        Transform.Place(mecha.Transform.Position);
        state = SwapState.SwappingOut;
        mechaSwapOut.StartAnimation(() => state = SwapState.SwappingWait);
    }

    protected override void OnCreate()
    {
        mechaSwapOut = Get<MechaSwapOutScript>()!;
        mechaSwapIn = Get<MechaSwapInScript>()!;
    }

    protected override void OnPhysicsStep()
    {
        if (state != SwapState.SwappingWait) return;
        waitCooldown.Increase(Time.Delta);
        if (!waitCooldown.IsFull()) return;
        waitCooldown.Deplete();
        state = SwapState.SwappingIn;
        mechaSwapOut.StopAnimation();
        mechaSwapIn.StartAnimation(HandleSwapInCompleted);
    }

    private void HandleSwapInCompleted()
    {
        mechaSwapIn.StopAnimation();
        swapAnimationCompletedHandler?.Invoke();
    }
}
