using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Controls;

/// <summary>
/// Takes the player's hands off a battle: it swallows all touches, and the camera stands still. It sits on the object "InputBlocker",
/// above everything that can be touched. Blocks are counted: each has to end.
/// </summary>
public sealed class InputBlockerScript : TouchBehaviour
{
    private int blockCount;

    public bool IsBlocked() => blockCount > 0;

    public void Block()
    {
        if (++blockCount == 1 && UniqueGameObjects.GetScrollManager() is var camera && camera != null) camera.BlockCamera();
    }

    public void Unblock()
    {
        if (blockCount == 0)
        {
            Log.Warning("Nothing is blocked that could be unblocked", this);
            return;
        }
        if (--blockCount == 0 && UniqueGameObjects.GetScrollManager() is var camera && camera != null) camera.UnblockCamera();
    }

    public override bool BeginTouch(KelvTouch touch) => IsBlocked();

    public override void EndTouch(KelvTouch touch) { }

    public override bool CanHandleMultitouch() => true;
}
