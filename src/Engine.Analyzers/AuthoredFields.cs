using Microsoft.CodeAnalysis;

namespace Quellmarch.Engine.Analyzers;

/// <summary>
/// Says which fields content sets. The engine's loader follows the same rules at run time
/// (<c>AuthoredField</c> in Engine/Content): change both together.
/// </summary>
internal static class AuthoredFields
{
    /// <summary>The authored fields that the type declares itself, in source order.</summary>
    public static IEnumerable<IFieldSymbol> DeclaredBy(ITypeSymbol type) =>
        type.GetMembers().OfType<IFieldSymbol>().Where(f => IsAuthored(f));

    public static bool IsAuthored(IFieldSymbol field) => IsAuthored(field, []);

    public static FieldKind KindOf(ITypeSymbol type) => KindOf(type, []);

    /// <summary>Whether the class or one of its bases holds an authored field.</summary>
    public static bool InClass(ITypeSymbol type) => HoldsAny(type, []);

    private static bool IsAuthored(IFieldSymbol field, HashSet<ITypeSymbol> open)
    {
        if (field.IsStatic || field.IsConst || EngineTypes.HasAttribute(field, "NotAuthoredAttribute")) return false;
        if (field.DeclaredAccessibility != Accessibility.Public && !EngineTypes.HasAttribute(field, "AuthoredAttribute")) return false;
        var kind = KindOf(field.Type, open);
        return field.IsReadOnly ? kind is FieldKind.Record or FieldKind.List : kind != FieldKind.None;
    }

    private static FieldKind KindOf(ITypeSymbol type, HashSet<ITypeSymbol> open)
    {
        if (EngineTypes.IsEngineObject(type)) return FieldKind.Reference;
        if (type is ITypeParameterSymbol parameter) return parameter.IsUnmanagedType ? FieldKind.Value : FieldKind.Open;
        if (type is IArrayTypeSymbol array) return array.Rank == 1 && KindOf(array.ElementType, open) != FieldKind.None ? FieldKind.List : FieldKind.None;
        if (type.SpecialType is SpecialType.System_String || type.TypeKind == TypeKind.Enum) return FieldKind.Value;
        if (type is not INamedTypeSymbol named || type.SpecialType == SpecialType.System_Object) return FieldKind.None;
        if (IsList(named)) return KindOf(named.TypeArguments[0], open) != FieldKind.None ? FieldKind.List : FieldKind.None;
        return type.TypeKind switch
        {
            TypeKind.Struct => type.IsRefLikeType ? FieldKind.None : StructKind(type, open),
            TypeKind.Class or TypeKind.Interface => ClassKind(type, open),
            _ => FieldKind.None,
        };
    }

    public static bool IsList(ITypeSymbol type) =>
        type is INamedTypeSymbol { Name: "List", TypeArguments.Length: 1 } && EngineTypes.IsSystem(type);

    // A struct is copied whole, private parts included. Only what it refers to may need more.
    private static FieldKind StructKind(ITypeSymbol type, HashSet<ITypeSymbol> open)
    {
        if (EngineTypes.IsSystem(type) || !open.Add(type)) return FieldKind.Value;
        var refers = type.GetMembers().OfType<IFieldSymbol>()
            .Any(f => IsAuthored(f, open) && KindOf(f.Type, open) != FieldKind.Value);
        open.Remove(type);
        return refers ? FieldKind.Struct : FieldKind.Value;
    }

    private static FieldKind ClassKind(ITypeSymbol type, HashSet<ITypeSymbol> open)
    {
        if (EngineTypes.IsAsset(type)) return FieldKind.Value;
        if (EngineTypes.IsSystem(type) || EngineTypes.Is(type, "Event")) return FieldKind.None;
        if (type.IsAbstract || !open.Add(type)) // abstract or an interface: the value's own type decides
            return FieldKind.Record;
        var holds = HoldsAny(type, open);
        open.Remove(type);
        return holds ? FieldKind.Record : FieldKind.None;
    }

    private static bool HoldsAny(ITypeSymbol type, HashSet<ITypeSymbol> open)
    {
        for (ITypeSymbol? t = type; t is not null && !EngineTypes.IsSystem(t); t = t.BaseType)
            if (t.GetMembers().OfType<IFieldSymbol>().Any(f => IsAuthored(f, open))) return true;
        return false;
    }
}
