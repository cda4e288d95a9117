using Quellmarch.Engine.Text;

namespace Quellmarch.Engine.Content;

/// <summary>How content finds by name what other parts of the engine and the game own.</summary>
public static class ContentNames
{
    private static readonly Dictionary<Type, Func<string, object?>> Finders = new() { [typeof(Font)] = Fonts.Find };
    private static readonly Dictionary<string, Func<string, bool>> Checks = [];

    /// <summary>Fields of this type, a clip for example, are written as a name and found like this.</summary>
    public static void Find<T>(Func<string, T?> find) where T : class => Finders[typeof(T)] = find;

    /// <summary>The same for values such as sprite handles.</summary>
    public static void FindValue<T>(Func<string, T?> find) where T : struct => Finders[typeof(T)] = name => find(name);

    /// <summary>Lets the content check see whether fields marked <c>[NameOf(kind)]</c> name something that exists.</summary>
    public static void Check(string kind, Func<string, bool> exists) => Checks[kind] = exists;

    internal static Func<string, object?>? FinderOf(Type type) => Finders.GetValueOrDefault(type);

    /// <summary>True as well when nobody can tell.</summary>
    internal static bool Exists(string kind, string name) => !Checks.TryGetValue(kind, out var exists) || exists(name);
}
