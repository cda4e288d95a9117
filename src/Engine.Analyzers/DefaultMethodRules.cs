using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quellmarch.Engine.Analyzers;

/// <summary>
/// Finds methods that look like the answer to an interface but are never asked: where a base class left the interface's default method
/// in place, a derived class only replaces it if it names the interface again.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DefaultMethodRules : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor neverCalled = new("QM0301", "An interface's default method is called instead",
        "'{0}' of {1} goes on calling its default method: write '{1}' after the base class too",
        "Quellmarch", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [neverCalled];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSymbolAction(Check, SymbolKind.Method);
    }

    private static void Check(SymbolAnalysisContext context)
    {
        var method = (IMethodSymbol)context.Symbol;
        if (method is not { DeclaredAccessibility: Accessibility.Public, IsStatic: false, ContainingType: { TypeKind: TypeKind.Class } type }) return;
        foreach (var asked in type.AllInterfaces.SelectMany(i => i.GetMembers(method.Name)).OfType<IMethodSymbol>())
            if (!asked.IsAbstract && asked.Parameters.Select(p => p.Type).SequenceEqual(method.Parameters.Select(p => p.Type), SymbolEqualityComparer.Default)
                && SymbolEqualityComparer.Default.Equals(type.FindImplementationForInterfaceMember(asked), asked))
                context.ReportDiagnostic(Diagnostic.Create(neverCalled, method.Locations[0], method.Name, asked.ContainingType.Name));
    }
}
