using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quellmarch.Engine.Analyzers;

/// <summary>Reports the fields marked with [Setting] that would never be read.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class SettingRules : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor notPartial = Rule("QM0201",
        "'{0}' has to be partial and not inside another class, so that the compiler can write how '{1}' is read from the settings");

    private static readonly DiagnosticDescriptor noValue = Rule("QM0202", "'{0}' is marked [Setting], but settings have no values of its type");

    private static readonly DiagnosticDescriptor notCalled = Rule("QM0203",
        "'{0}' has to call ReadSettings(configuration), or '{1}' is never read from the settings");

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [notPartial, noValue, notCalled];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSymbolAction(symbol =>
        {
            var type = (INamedTypeSymbol)symbol.Symbol;
            foreach (var problem in Problems(type))
                symbol.ReportDiagnostic(problem);
            if (SettingMember.DeclaredBy(type).FirstOrDefault() is { } member && WithoutCall(type) is { } place)
                symbol.ReportDiagnostic(Diagnostic.Create(notCalled, place, type.Name, member.Symbol.Name));
        }, SymbolKind.NamedType);
    }

    /// <summary>Why nothing can be written for a class.</summary>
    internal static ImmutableArray<Diagnostic> Problems(INamedTypeSymbol type)
    {
        var problems = ImmutableArray.CreateBuilder<Diagnostic>();
        foreach (var member in SettingMember.DeclaredBy(type))
            if (!member.IsReadable)
                problems.Add(Diagnostic.Create(noValue, member.Symbol.Locations[0], member.Symbol.Name));
            else if (type.ContainingType is not null || !IsPartial(type))
                problems.Add(Diagnostic.Create(notPartial, member.Symbol.Locations[0], type.Name, member.Symbol.Name));
        return problems.ToImmutable();
    }

    private static bool IsPartial(INamedTypeSymbol type) =>
        type.DeclaringSyntaxReferences[0].GetSyntax() is ClassDeclarationSyntax written && written.Modifiers.Any(SyntaxKind.PartialKeyword);

    /// <summary>Where the class receives its settings without reading the marked fields; null if all is well.</summary>
    private static Location? WithoutCall(INamedTypeSymbol type)
    {
        if (SettingsEntry.DeclaredBy(type) is not { IsAbstract: false } method || method.DeclaringSyntaxReferences.FirstOrDefault() is not { } written)
            return null;
        var isCalled = written.GetSyntax().DescendantNodes().OfType<IdentifierNameSyntax>().Any(name => name.Identifier.Text == "ReadSettings");
        return isCalled ? null : method.Locations[0];
    }

    private static DiagnosticDescriptor Rule(string id, string message) =>
        new(id, "Marked fields must be read from the settings", message, "Quellmarch", DiagnosticSeverity.Error, isEnabledByDefault: true);
}
