namespace Quellmarch.Engine;

/// <summary>Something that lives in a scene and can be destroyed; afterward it equals null.</summary>
public abstract class EngineObject : IEngineObject
{
    private static int lastId;

    // While a tree is copied, each original knows its copy. The stamp tells which copying that belongs to.
    internal EngineObject? Copy;
    internal long CopyStamp;

    /// <summary>Unique for the life of the process.</summary>
    public int InstanceId { get; } = ++lastId;

    internal bool Gone { get; private protected set; }

    public bool Exists => !Gone;

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        if (ReferenceEquals(a, b)) return true;
        if (ReferenceEquals(a, null)) return b!.Gone;
        return ReferenceEquals(b, null) && a.Gone;
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => InstanceId;
}
