namespace Quellmarch.Engine;

/// <summary>
/// The copiers of all classes with authored fields. Each is looked up by name when its class is first needed: registering
/// thousands of them would delay the start of the game.
/// </summary>
public static class Copiers
{
    private static readonly Dictionary<Type, Copier?> known = [];

    /// <summary>The copier of a component, data asset or record.</summary>
    public static Copier Of(Type type) => Find(type) ?? throw new InvalidOperationException(
        $"{type} has no copier. Its project needs Engine.Analyzers as an analyzer, and a record needs a field that content can set.");

    /// <summary>Null when the class has no authored fields.</summary>
    public static Copier? Find(Type type)
    {
        if (!known.TryGetValue(type, out var copier)) known[type] = copier = Create(type);
        return copier;
    }

    public static object Make(Type type) => Of(type).Make();

    /// <summary>Copies a record or data asset that belongs to no tree.</summary>
    public static object MakeCopy(object original)
    {
        var copier = Of(original.GetType());
        var copy = copier.Make();
        copier.Copy(original, copy, new CopyMap { Stamp = -1 });
        return copy;
    }

    /// <summary>For generated code: the fields of a base class in another assembly.</summary>
    public static Copier OfBase(Type type) => Find(type) ?? Copier.Nothing;

    /// <summary>For generated code.</summary>
    public static Exception CannotMake(Type type) => new InvalidOperationException(type.IsAbstract
        ? $"{type} is abstract: one of the classes that derive from it must be made"
        : $"{type} needs a constructor without parameters, which may be private: content and copies make it");

    private static Copier? Create(Type type)
    {
        var definition = type.IsGenericType ? type.GetGenericTypeDefinition() : type;
        var name = "GeneratedCopiers." + definition.FullName!.Replace('+', '_').Replace('`', '_');
        if (type.IsGenericType) name += "`" + type.GetGenericArguments().Length;
        var copier = type.Assembly.GetType(name);
        if (copier == null) return null;
        if (type.IsGenericType) copier = copier.MakeGenericType(type.GetGenericArguments());
        return (Copier)Activator.CreateInstance(copier)!;
    }
}
