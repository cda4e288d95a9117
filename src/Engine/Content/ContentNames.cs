using Quellmarch.Engine.Text;

namespace Quellmarch.Engine.Content;

/// <summary>How content finds things by name that belong to other parts of the engine or to the game.</summary>
public static class ContentNames
{
    private static readonly Dictionary<Type, (Func<string, object?> Find, string Kind)> finders = new() { [typeof(Font)] = (Fonts.Find, "") };
    private static readonly Dictionary<string, Func<string, bool>> checks = [];

    /// <summary>
    /// Fields of this type, such as a clip, are written as a name and looked up with this function. If a kind is given, the
    /// content check only asks whether the name exists, and loads nothing.
    /// </summary>
    public static void Find<T>(Func<string, T?> find, string kind = "") where T : class => finders[typeof(T)] = (find, kind);

    /// <summary>The same for values such as sprite handles.</summary>
    public static void FindValue<T>(Func<string, T?> find, string kind = "") where T : struct => finders[typeof(T)] = (name => find(name), kind);

    /// <summary>Lets the content check see whether fields marked <c>[NameOf(kind)]</c> name something that exists.</summary>
    public static void Check(string kind, Func<string, bool> exists) => checks[kind] = exists;

    internal static bool CanFind(Type type) => finders.ContainsKey(type);

    /// <summary>False if nothing has that name. The content check doesn't load a thing if it is known to exist.</summary>
    internal static bool TryFind(Type type, string name, bool isCheck, out object? found)
    {
        var (find, kind) = finders[type];
        var isKnown = isCheck && checks.ContainsKey(kind);
        found = isKnown ? null : find(name);
        return isKnown ? checks[kind](name) : found != null;
    }

    /// <summary>Also true if there is no way to tell.</summary>
    internal static bool Exists(string kind, string name) => !checks.TryGetValue(kind, out var exists) || exists(name);
}
