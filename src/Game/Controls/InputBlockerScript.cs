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
    private int timedBlock = -1;

    /// <summary>From now on the player's hands are off; what is selected lets go.</summary>
    public Event OnBlocked { get; } = new();

    public bool IsBlocked() => blockCount > 0;

    public void Block()
    {
        if (++blockCount > 1) return;
        OnBlocked.Raise();
        UniqueGameObjects.GetScrollManager()?.BlockCamera();
    }

    public void Unblock()
    {
        if (blockCount == 0)
        {
            Log.Warning("Nothing is blocked that could be unblocked", this);
            return;
        }
        if (--blockCount == 0 && UniqueGameObjects.GetScrollManager() is { } camera) camera.UnblockCamera();
    }

    /// <summary>For so many seconds from now, whatever was left of such a block.</summary>
    public void Block(float seconds)
    {
        if (timedBlock < 0) Block();
        else Work.Cancel(timedBlock);
        timedBlock = Work.Call(Object, seconds, EndTimedBlock);
    }

    public override bool BeginTouch(KelvTouch touch) => IsBlocked();

    public override void EndTouch(KelvTouch touch) { }

    public override bool CanHandleMultitouch() => true;

    private void EndTimedBlock()
    {
        timedBlock = -1;
        Unblock();
    }
}
