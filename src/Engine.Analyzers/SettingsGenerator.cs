using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Quellmarch.Engine.Analyzers;

/// <summary>Writes how a component reads the fields marked with [Setting], so that no class copies its settings by hand.</summary>
[Generator]
public sealed class SettingsGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var readers = context.SyntaxProvider
            .CreateSyntaxProvider(
                static (node, _) => node is ClassDeclarationSyntax type && type.Modifiers.Any(SyntaxKind.PartialKeyword),
                static (syntax, cancel) => syntax.SemanticModel.GetDeclaredSymbol(syntax.Node, cancel) is INamedTypeSymbol type
                    && type.DeclaringSyntaxReferences[0].GetSyntax(cancel) == syntax.Node // once for a class in several parts
                    && SettingMember.DeclaredBy(type).Any() && SettingRules.Problems(type).IsEmpty
                        ? (Name: $"{type.ContainingNamespace.ToDisplayString()}.{CopierWriter.NameOf(type)}.Settings.g.cs", Text: SettingsWriter.Write(type))
                        : default)
            .Where(static reader => reader.Name is not null);
        context.RegisterSourceOutput(readers, static (output, reader) => output.AddSource(reader.Name, reader.Text));
    }
}
