using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quellmarch.Engine.Analyzers;

/// <summary>Reports the classes and fields for which no copier can be written.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class CopierRules : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor hidden = Rule("QM0101", "Generated code must reach what content sets",
        "'{0}' is hidden from the generated copiers: make it internal or public");

    private static readonly DiagnosticDescriptor noConstructor = Rule("QM0102", "Components and data assets are made without arguments",
        "'{0}' needs a constructor without parameters: templates and content make it");

    private static readonly DiagnosticDescriptor hiddenField = Rule("QM0103", "Generated code must reach what content sets",
        "The field '{0}' has the type '{1}', which is hidden from the generated copiers: make the type internal, or mark the field [NotAuthored]");

    private static readonly DiagnosticDescriptor notResettable = Rule("QM0104", "Per-use fields must be such that they can be put back",
        "'{0}' is marked [PerUse], but a field of this kind can't be put back for the next use: clear it in OnPooled");

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [hidden, noConstructor, hiddenField, notResettable];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSymbolAction(symbol =>
        {
            var type = (INamedTypeSymbol)symbol.Symbol;
            if (type.TypeKind == TypeKind.Class && CopierGenerator.NeedsCopier(type))
                foreach (var problem in Problems(type))
                    symbol.ReportDiagnostic(problem);
        }, SymbolKind.NamedType);
    }

    internal static ImmutableArray<Diagnostic> Problems(INamedTypeSymbol type)
    {
        var problems = ImmutableArray.CreateBuilder<Diagnostic>();
        if (!CopierGenerator.Reachable(type))
            problems.Add(Diagnostic.Create(hidden, type.Locations[0], type.Name));
        if (CopierGenerator.IsPart(type) && !type.IsAbstract && !type.InstanceConstructors.Any(c => c.Parameters.IsEmpty))
            problems.Add(Diagnostic.Create(noConstructor, type.Locations[0], type.Name));
        foreach (var field in PerUseFields.DeclaredBy(type).Where(f => !PerUseFields.CanPutBack(f)))
            problems.Add(Diagnostic.Create(notResettable, field.Locations[0], field.Name));
        foreach (var field in AuthoredFields.DeclaredBy(type).Concat(PerUseFields.DeclaredBy(type)).Where(f => !CopierGenerator.Reachable(f.Type)))
            problems.Add(Diagnostic.Create(hiddenField, field.Locations[0], field.Name, field.Type.ToDisplayString()));
        return problems.ToImmutable();
    }

    private static DiagnosticDescriptor Rule(string id, string title, string message) =>
        new(id, title, message, "Quellmarch", DiagnosticSeverity.Error, isEnabledByDefault: true);
}
