namespace Quellmarch.Engine;

/// <summary>Knows, during one copying, which copy stands for which original.</summary>
public sealed class CopyMap
{
    internal readonly List<Component> Originals = [];
    internal long Stamp;

    /// <summary>The copy of what lies inside the copied tree; everything else as it is.</summary>
    public T? Map<T>(T? value) where T : class =>
        value is EngineObject o && o.CopyStamp == Stamp ? (T)(object)o.Copy! : value;

    internal void Add(EngineObject original, EngineObject copy)
    {
        original.Copy = copy;
        original.CopyStamp = Stamp;
    }
}
