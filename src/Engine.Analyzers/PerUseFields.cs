using Microsoft.CodeAnalysis;

namespace Quellmarch.Engine.Analyzers;

/// <summary>Finds the fields that pooled objects restore for their next use.</summary>
internal static class PerUseFields
{
    public static IEnumerable<IFieldSymbol> DeclaredBy(ITypeSymbol type) =>
        type.GetMembers().OfType<IFieldSymbol>().Where(f => EngineTypes.HasAttribute(f, "PerUseAttribute"));

    /// <summary>Private fields of another assembly can't be seen from here, so its classes may have some.</summary>
    public static bool MayBeIn(ITypeSymbol type)
    {
        var assembly = type.ContainingAssembly;
        for (ITypeSymbol? t = type; t is not null && !EngineTypes.IsSystem(t) && !IsRoot(t); t = t.BaseType)
            if (!SymbolEqualityComparer.Default.Equals(t.ContainingAssembly, assembly) || DeclaredBy(t).Any()) return true;
        return false;
    }

    /// <summary>Read-only values, and collections that no copier knows, can't be restored.</summary>
    public static bool CanPutBack(IFieldSymbol field)
    {
        if (field.IsStatic || field.IsConst) return false;
        var kind = AuthoredFields.KindOf(field.Type);
        if (field.IsReadOnly) return kind is FieldKind.List or FieldKind.Record;
        return kind != FieldKind.None || field.Type.TypeKind == TypeKind.Delegate;
    }

    private static bool IsRoot(ITypeSymbol type) => EngineTypes.Is(type, "Component") || EngineTypes.Is(type, "DataAsset");
}
