namespace Quellmarch.Foundation;

/// <summary>
/// A lock with several causes. It is locked while there are more locks than unlocks. Keep it in a field and use it there, because a
/// copy counts separately.
/// </summary>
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

/// <summary>A flag with several causes. Each cause raises and lowers it once, and it is true while any of them remains.</summary>
public sealed class BoolCounter(bool value)
{
    private int count = value ? 1 : 0;

    public bool Value
    {
        get => count > 0;
        set => count += value ? 1 : -1;
    }
}
