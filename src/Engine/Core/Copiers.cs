namespace Quellmarch.Engine;

/// <summary>How objects of one class are made and how one takes over the authored fields of another.</summary>
public sealed record Copier(Func<object> Make, Action<object, object, CopyMap> Copy);

/// <summary>The copiers of all classes with authored fields.</summary>
public static class Copiers
{
    private static readonly Dictionary<Type, Copier> Known = [];
    private static readonly CopyMap NoTree = new() { Stamp = -1 };

    public static void Register(Type type, Func<object> make, Action<object, object, CopyMap> copy) =>
        Known[type] = new Copier(make, copy);

    public static Copier Of(Type type)
    {
        if (!Known.TryGetValue(type, out var copier)) Known[type] = copier = ReflectionCopier.For(type);
        return copier;
    }

    public static object Make(Type type) => Of(type).Make();

    /// <summary>A copy of a record or data asset that belongs to no tree.</summary>
    public static object MakeCopy(object original)
    {
        var copier = Of(original.GetType());
        var copy = copier.Make();
        copier.Copy(original, copy, NoTree);
        return copy;
    }
}
