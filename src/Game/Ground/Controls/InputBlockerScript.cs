namespace Quellmarch.Controls;

/// <summary>
/// Blocks the player's input in a battle: it swallows all touches and stops the camera. It is on the object "InputBlocker", above
/// everything that can be touched. Blocks are counted, so each one has to be ended.
/// </summary>
public sealed class InputBlockerScript : TouchBehaviour
{
    /// <summary>Whether the player's selection ends when the input gets blocked.</summary>
    public bool unselectSelectedObject = true;

    private int blockCount;
    private int timedBlock = -1;

    /// <summary>Raised when the input gets blocked, if that ends selections.</summary>
    public Event OnBlocked { get; } = new();

    public bool IsBlocked() => blockCount > 0;

    public void Block()
    {
        if (++blockCount > 1) return;
        if (unselectSelectedObject) OnBlocked.Raise();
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

    /// <summary>Blocks the input for some seconds from now. This replaces an earlier block of the same kind.</summary>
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
