using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Quellmarch.Engine.Analyzers;

/// <summary>
/// Gives every component, data asset and record class a copier, so that copying a template never uses reflection.
/// A class that generated code can't reach is an error here and not a surprise in the game.
/// </summary>
[Generator]
public sealed class CopierGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var copiers = context.SyntaxProvider
            .CreateSyntaxProvider(
                static (node, _) =>
                    node is ClassDeclarationSyntax or RecordDeclarationSyntax { RawKind: (int)Microsoft.CodeAnalysis.CSharp.SyntaxKind.RecordDeclaration },
                static (syntax, cancel) => syntax.SemanticModel.GetDeclaredSymbol(syntax.Node, cancel) is INamedTypeSymbol type
                    && type.DeclaringSyntaxReferences[0].GetSyntax(cancel) == syntax.Node // once for a class in several parts
                    && NeedsCopier(type) && !HasProblem(type)
                        ? (Name: FileName(type), Text: CopierWriter.Write(type))
                        : default)
            .Where(static copier => copier.Name is not null);
        context.RegisterSourceOutput(copiers, static (output, copier) => output.AddSource(copier.Name, copier.Text));
    }

    /// <summary>Components and data assets always, other classes when they hold authored fields.</summary>
    internal static bool NeedsCopier(INamedTypeSymbol type)
    {
        if (type.IsStatic || EngineTypes.Is(type, "Component") || EngineTypes.Is(type, "DataAsset")) return false;
        if (IsPart(type)) return true;
        if (EngineTypes.IsEngineObject(type)) return false;
        for (var parent = type.BaseType; parent is not null; parent = parent.BaseType)
            if (EngineTypes.IsSystem(parent) && parent.SpecialType != SpecialType.System_Object) return false;
        return !EngineTypes.IsAsset(type) && AuthoredFields.InClass(type) && Reachable(type);
    }

    internal static bool IsPart(ITypeSymbol type) =>
        EngineTypes.DerivesFrom(type, "Component") || EngineTypes.DerivesFrom(type, "DataAsset");

    internal static bool Reachable(ITypeSymbol type) => type switch
    {
        IArrayTypeSymbol array => Reachable(array.ElementType),
        INamedTypeSymbol named => !named.IsFileLocal
            && (named.ContainingType is null || Reachable(named.ContainingType))
            && named.DeclaredAccessibility is not (Accessibility.Private or Accessibility.Protected or Accessibility.ProtectedAndInternal)
            && named.TypeArguments.All(Reachable),
        _ => true,
    };

    private static bool HasProblem(INamedTypeSymbol type) => !CopierRules.Problems(type).IsEmpty;

    private static string FileName(INamedTypeSymbol type)
    {
        var space = type.ContainingNamespace.IsGlobalNamespace ? "" : type.ContainingNamespace.ToDisplayString() + ".";
        return $"{space}{CopierWriter.NameOf(type)}.g.cs";
    }
}
