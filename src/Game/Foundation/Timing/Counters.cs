namespace Quellmarch.Foundation;

/// <summary>A lock with several causes: locked while more locks than unlocks were counted. Keep it in a field and use it there.</summary>
public struct IntLock
{
    private int intLock;

    public void Reset() => intLock = 0;
    public void Lock() => intLock++;
    public void Unlock() => intLock--;

    public bool IsLocked
    {
        readonly get => intLock > 0;
        set => intLock += value ? 1 : -1;
    }
}

/// <summary>A flag with several causes: each that raises it lowers it once, and it is true while any is left.</summary>
public class BoolCounter(bool value)
{
    private int count = value ? 1 : 0;

    public bool Value
    {
        get => count > 0;
        set => count += value ? 1 : -1;
    }
}
