using System.Reflection;
using System.Reflection.Metadata;

namespace Quellmarch.Engine.Content;

/// <summary>Finds classes by the short names that content uses. It only reads the names, so that no class is loaded needlessly.</summary>
public static class ContentTypes
{
    private const string OwnPrefix = "Quellmarch.";

    private static readonly Dictionary<string, List<(Assembly Home, string FullName)>> names = [];
    private static readonly HashSet<Assembly> seen = [];

    /// <summary>The class with that name that is a <paramref name="kind"/> and can be created, or null.</summary>
    public static Type? Find(string name, Type kind) => Among(name, kind) ?? (ReadNames() ? Among(name, kind) : null);

    /// <summary>The key of the field that a short form sets: the first one that content can set. Null if there is none.</summary>
    public static string? FirstKey(Type type) => Keys(type).FirstOrDefault();

    /// <summary>The keys of all fields that content can set, starting with those of the base classes.</summary>
    public static IEnumerable<string> Keys(Type type) => AuthoredField.Of(type).Select(static field => field.Key);

    private static Type? Among(string name, Type kind)
    {
        if (!names.TryGetValue(name, out var found)) return null;
        foreach (var (home, fullName) in found)
            if (home.GetType(fullName) is { IsAbstract: false, IsGenericTypeDefinition: false } type && kind.IsAssignableFrom(type)) return type;
        return null;
    }

    // Assemblies are loaded when code first needs them, and content may need them earlier. Others can come later.
    private static bool ReadNames()
    {
        var engine = typeof(Component).Assembly;
        if (seen.Count == 0 && Assembly.GetEntryAssembly() is { } program) LoadNeighbors(program, []);
        var more = false;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (seen.Add(assembly) && (assembly == engine || assembly.GetReferencedAssemblies().Any(a => a.Name == engine.GetName().Name)))
                more |= ReadNames(assembly);
        return more;
    }

    private static void LoadNeighbors(Assembly assembly, HashSet<string> loaded)
    {
        foreach (var name in assembly.GetReferencedAssemblies())
            if (name.Name!.StartsWith(OwnPrefix, StringComparison.Ordinal) && loaded.Add(name.Name)) LoadNeighbors(Assembly.Load(name), loaded);
    }

    private static unsafe bool ReadNames(Assembly assembly)
    {
        if (!assembly.TryGetRawMetadata(out var data, out var length)) return false;
        var reader = new MetadataReader(data, length);
        foreach (var handle in reader.TypeDefinitions)
        {
            var type = reader.GetTypeDefinition(handle);
            if (type.Attributes.HasFlag(TypeAttributes.Interface) || reader.GetString(type.Namespace).StartsWith("GeneratedCopiers")) continue;
            var name = reader.GetString(type.Name);
            if (!names.TryGetValue(name, out var all)) names[name] = all = [];
            all.Add((assembly, FullName(reader, type)));
        }
        return true;
    }

    private static string FullName(MetadataReader reader, TypeDefinition type)
    {
        var name = reader.GetString(type.Name);
        var outer = type.GetDeclaringType();
        if (!outer.IsNil) return FullName(reader, reader.GetTypeDefinition(outer)) + "+" + name;
        return type.Namespace.IsNil ? name : reader.GetString(type.Namespace) + "." + name;
    }
}
