using System.Reflection;

namespace Quellmarch.Engine.Content;

/// <summary>
/// A field that content can set. The rules are those of the copiers, which apply them at compile time
/// (<c>AuthoredFields</c> in Engine.Analyzers): change both together.
/// </summary>
internal sealed class AuthoredField
{
    private static readonly Dictionary<Type, AuthoredField[]> byType = [];
    private static readonly NullabilityInfoContext nullability = new();

    private readonly FieldInfo info;
    private bool? required, leadsOn;

    private AuthoredField(FieldInfo info)
    {
        this.info = info;
        NameOf = info.GetCustomAttribute<NameOfAttribute>()?.Kind;
        Carries = info.GetCustomAttribute<CarriesAttribute>()?.Type;
        var name = info.Name;
        if (name[0] == '<') name = name[1..name.IndexOf('>')]; // the field behind a property
        name = name.TrimStart('_');
        Key = char.ToLowerInvariant(name[0]) + name[1..];
    }

    /// <summary>The field's name in content: without a leading underscore and with a lowercase first letter.</summary>
    public string Key { get; }

    public Type Type => info.FieldType;

    /// <summary>The kind of thing that a text in this field names.</summary>
    public string? NameOf { get; }

    /// <summary>A component that the template in this field must have.</summary>
    public Type? Carries { get; }

    /// <summary>Whether the reference must be set. This is slow to find out, so only the content check asks.</summary>
    public bool IsRequired => required ??= !Type.IsValueType && nullability.Create(info).ReadState == NullabilityState.NotNull;

    /// <summary>Whether the value can refer to something else: it is neither a number nor made only of numbers.</summary>
    public bool LeadsOn => leadsOn ??= !Type.IsValueType
        || !Type.IsPrimitive && !Type.IsEnum && Type.Namespace?.StartsWith("System") != true && Array.Exists(Of(Type), part => part.LeadsOn);

    public object? Get(object owner) => info.GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (!info.IsInitOnly) info.SetValue(owner, value);
    }

    /// <summary>All fields of a class that content can set, starting with those of its base classes.</summary>
    public static AuthoredField[] Of(Type type)
    {
        if (byType.TryGetValue(type, out var known)) return known;
        var fields = new List<AuthoredField>();
        for (var t = type; t != null && t != typeof(object) && t != typeof(ValueType) && t != typeof(Component) && t != typeof(DataAsset); t = t.BaseType)
            fields.InsertRange(0, t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(IsAuthored).OrderBy(f => f.MetadataToken).Select(f => new AuthoredField(f)));
        return byType[type] = [.. fields];
    }

    private static bool IsAuthored(FieldInfo field)
    {
        if (!field.IsPublic && !field.IsDefined(typeof(AuthoredAttribute)) || field.IsDefined(typeof(NotAuthoredAttribute))) return false;
        var type = field.FieldType;
        return field.IsInitOnly ? IsFilled(type) : CanBeSet(type);
    }

    // Lists and value holders can be filled even if they can't be replaced.
    private static bool IsFilled(Type type) =>
        !type.IsValueType && type != typeof(string) && !typeof(IEngineObject).IsAssignableFrom(type)
            && !typeof(IAsset).IsAssignableFrom(type) && CanBeSet(type);

    private static bool CanBeSet(Type type)
    {
        if (type.IsValueType || type == typeof(string)) return true;
        if (typeof(IEngineObject).IsAssignableFrom(type) || typeof(IAsset).IsAssignableFrom(type)) return true;
        if (ElementOf(type) is { } element) return CanBeSet(element);
        if (type.Namespace?.StartsWith("System") == true || typeof(Delegate).IsAssignableFrom(type)) return false;
        return type.IsAbstract || type.IsInterface || Copiers.Find(type) != null;
    }

    /// <summary>The element type of a list or an array; null for everything else.</summary>
    public static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetArrayRank() == 1 ? type.GetElementType() : null
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;
}
