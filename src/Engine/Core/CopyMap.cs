namespace Quellmarch.Engine;

/// <summary>
/// Knows, while a tree is copied, which copy belongs to which original. Generated copiers
/// ask it about everything that isn't simply assigned.
/// </summary>
public sealed class CopyMap
{
    private const int DeepestRecord = 64;

    internal readonly List<Component> Originals = [];
    internal long Stamp;

    private readonly List<EngineObject> copied = [];

    /// <summary>Value holders also take over their fields marked <see cref="PerUseAttribute"/>.</summary>
    internal bool ForNextUse;

    private int depth;

    /// <summary>The copy of a value inside the copied tree, or else the value itself.</summary>
    public T? Map<T>(T? value) where T : class =>
        value is EngineObject o && o.CopyStamp == Stamp ? (T)(object)o.Copy! : value;

    /// <summary>A deep copy of a value holder, written into the one that the constructor made if there is one.</summary>
    public T? Record<T>(T? from, T? to) where T : class
    {
        switch (from) // a field of an interface type may hold anything that implements it
        {
            case null or IAsset: return from;
            case IEngineObject: return Map(from);
        }
        var type = from.GetType();
        var copier = type == typeof(T) ? CopierOf<T>.Instance : Copiers.Find(type);
        var madeAlready = to != null && to.GetType() == type;
        if (copier == null) return madeAlready ? to : from; // nothing that content sets
        if (!madeAlready) to = (T)copier.Make();
        if (++depth > DeepestRecord)
        {
            depth = 0;
            throw new InvalidOperationException($"{type} leads back to itself through its fields: mark the way back [NotAuthored]");
        }
        copier.Copy(from, to!, this);
        if (ForNextUse) copier.CopyPerUse(from, to!, this);
        depth--;
        return to;
    }

    /// <summary>Copies a list whose elements are taken as they are.</summary>
    public List<T>? Values<T>(List<T>? from, List<T>? to)
    {
        if (from == null) return null;
        if (to == null) return [.. from];
        to.Clear();
        to.AddRange(from);
        return to;
    }

    public T[]? Values<T>(T[]? from, T[]? to)
    {
        if (from == null) return null;
        if (to?.Length != from.Length) to = new T[from.Length];
        from.CopyTo(to, 0);
        return to;
    }

    public List<T>? List<T>(List<T>? from, List<T>? to, Func<T, CopyMap, T> copy)
    {
        if (from == null) return null;
        to ??= new List<T>(from.Count);
        to.Clear();
        foreach (var element in from) to.Add(copy(element, this));
        return to;
    }

    public T[]? List<T>(T[]? from, T[]? to, Func<T, CopyMap, T> copy)
    {
        if (from == null) return null;
        if (to?.Length != from.Length) to = new T[from.Length];
        for (var i = 0; i < from.Length; i++) to[i] = copy(from[i], this);
        return to;
    }

    /// <summary>A value whose type is a type parameter.</summary>
    public T? Any<T>(T? from, T? to) =>
        typeof(T).IsValueType || typeof(T) == typeof(string) ? from : (T?)Record<object>(from, to);

    internal void Add(EngineObject original, EngineObject copy)
    {
        original.Copy = copy;
        original.CopyStamp = Stamp;
        copied.Add(original);
    }

    /// <summary>Otherwise a template would keep its last copy in memory, and with it the whole scene in which that was.</summary>
    internal void Forget()
    {
        foreach (var original in copied) original.Copy = null;
        copied.Clear();
        Originals.Clear();
    }

    private static class CopierOf<T>
    {
        public static readonly Copier? Instance = Copiers.Find(typeof(T));
    }
}
