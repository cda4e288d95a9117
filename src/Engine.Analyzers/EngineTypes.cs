using Microsoft.CodeAnalysis;

namespace Quellmarch.Engine.Analyzers;

/// <summary>Recognizes the engine's types by name, so that no symbol has to be looked up first.</summary>
internal static class EngineTypes
{
    public const string Namespace = "Quellmarch.Engine";

    public static bool Is(ITypeSymbol? type, string name) =>
        type is not null && type.Name == name && IsEngine(type.ContainingNamespace) && type.ContainingType is null;

    /// <summary>Scene objects, components and the interfaces that they offer.</summary>
    public static bool IsEngineObject(ITypeSymbol? type) => IsEngineClass(type) || IsEngineInterface(type);

    public static bool IsEngineClass(ITypeSymbol? type) => type is ITypeParameterSymbol parameter
        ? parameter.ConstraintTypes.Any(IsEngineClass)
        : DerivesFrom(type, "EngineObject");

    public static bool IsEngineInterface(ITypeSymbol? type) => type switch
    {
        ITypeParameterSymbol parameter => !IsEngineClass(type) && parameter.ConstraintTypes.Any(IsEngineInterface),
        { TypeKind: TypeKind.Interface } => Is(type, "IEngineObject") || type.AllInterfaces.Any(i => Is(i, "IEngineObject")),
        _ => false,
    };

    /// <summary>Assets, which copies share and content names: templates, data assets, clips, textures.</summary>
    public static bool IsAsset(ITypeSymbol type) => Is(type, "IAsset") || type.AllInterfaces.Any(i => Is(i, "IAsset"));

    public static bool DerivesFrom(ITypeSymbol? type, string name)
    {
        for (; type is not null; type = type.BaseType)
            if (Is(type, name)) return true;
        return false;
    }

    public static bool HasAttribute(ISymbol symbol, string name) =>
        symbol.GetAttributes().Any(a => Is(a.AttributeClass, name));

    public static bool IsSystem(ITypeSymbol type)
    {
        var space = type.ContainingNamespace;
        while (space is { IsGlobalNamespace: false, ContainingNamespace.IsGlobalNamespace: false })
            space = space.ContainingNamespace;
        return space is { Name: "System" or "Microsoft" };
    }

    private static bool IsEngine(INamespaceSymbol? space) =>
        space is { Name: "Engine", ContainingNamespace: { Name: "Quellmarch", ContainingNamespace.IsGlobalNamespace: true } };
}
