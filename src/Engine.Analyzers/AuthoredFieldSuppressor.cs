using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quellmarch.Engine.Analyzers;

/// <summary>Content sets the authored fields, and the content check enforces that, so the compiler needn't ask for a value.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class AuthoredFieldSuppressor : DiagnosticSuppressor
{
    private const string Reason = "Content sets this field; the content check reports it when it doesn't";

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions { get; } =
    [
        new("QMS001", "CS8618", Reason), // a non-nullable field without a value when the constructor ends
        new("QMS002", "CS0649", Reason), // a field that no code assigns
    ];

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var diagnostic in context.ReportedDiagnostics)
            if (FieldOf(diagnostic, context) is { } field && IsContent(field))
                context.ReportSuppression(Suppression.Create(SupportedSuppressions.First(s => s.SuppressedDiagnosticId == diagnostic.Id), diagnostic));
    }

    private static IFieldSymbol? FieldOf(Diagnostic diagnostic, SuppressionAnalysisContext context)
    {
        // If the class has a written constructor, the warning is reported there and lists the field as an additional location.
        foreach (var place in diagnostic.AdditionalLocations.Append(diagnostic.Location))
        {
            if (place.SourceTree is not { } tree) continue;
            var node = tree.GetRoot(context.CancellationToken).FindNode(place.SourceSpan);
            switch (context.GetSemanticModel(tree).GetDeclaredSymbol(node, context.CancellationToken))
            {
                case IFieldSymbol field:
                    return field;
                case IPropertySymbol property:
                    return property.ContainingType.GetMembers().OfType<IFieldSymbol>()
                        .FirstOrDefault(f => SymbolEqualityComparer.Default.Equals(f.AssociatedSymbol, property));
            }
        }
        return null;
    }

    private static bool IsContent(IFieldSymbol field) =>
        AuthoredFields.IsAuthored(field)
        && (CopierGenerator.IsPart(field.ContainingType) || !EngineTypes.IsEngineObject(field.ContainingType));
}
