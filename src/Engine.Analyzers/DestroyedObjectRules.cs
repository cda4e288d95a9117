using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Quellmarch.Engine.Analyzers;

/// <summary>
/// A destroyed object equals null, but only for the operators == and != of the engine's classes. The rest of the language looks
/// at the bare reference and would go on with a dead object, so those forms are not allowed on these types.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedObjectRules : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor BareNullTest = new("QM0001", "Destroyed objects pass this null test",
        "'{0}' doesn't notice that a {1} was destroyed: {2}",
        "Quellmarch", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [BareNullTest];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterOperationAction(c => Check(c, ((IConditionalAccessOperation)c.Operation).Operation, "?."), OperationKind.ConditionalAccess);
        context.RegisterOperationAction(c => Check(c, ((ICoalesceOperation)c.Operation).Value, "??"), OperationKind.Coalesce);
        context.RegisterOperationAction(c => Check(c, ((ICoalesceAssignmentOperation)c.Operation).Target, "??="), OperationKind.CoalesceAssignment);
        context.RegisterOperationAction(CheckNullPattern, OperationKind.ConstantPattern);
        context.RegisterOperationAction(CheckEmptyPattern, OperationKind.RecursivePattern);
        context.RegisterOperationAction(CheckComparison, OperationKind.Binary);
    }

    private static void CheckNullPattern(OperationAnalysisContext context)
    {
        var pattern = (IConstantPatternOperation)context.Operation;
        if (pattern.Value.ConstantValue is { HasValue: true, Value: null })
            Check(context, pattern.InputType, pattern.Parent is INegatedPatternOperation ? "is not null" : "is null");
    }

    private static void CheckEmptyPattern(OperationAnalysisContext context)
    {
        var pattern = (IRecursivePatternOperation)context.Operation;
        // A pattern with a type or conditions checks those. Without them, it only means "not null".
        if (pattern is { PropertySubpatterns.IsEmpty: true, DeconstructionSubpatterns.IsEmpty: true }
            && pattern.Syntax is RecursivePatternSyntax { Type: null })
            Check(context, pattern.InputType, "is {}");
    }

    private static void CheckComparison(OperationAnalysisContext context)
    {
        var comparison = (IBinaryOperation)context.Operation;
        if (comparison.OperatorKind is not (BinaryOperatorKind.Equals or BinaryOperatorKind.NotEquals))
            return;
        var other = IsNull(comparison.RightOperand) ? comparison.LeftOperand
            : IsNull(comparison.LeftOperand) ? comparison.RightOperand : null;
        if (other is not null && EngineTypes.IsEngineInterface(Bare(other).Type))
            Check(context, other, comparison.OperatorKind == BinaryOperatorKind.Equals ? "== null" : "!= null");
    }

    private static bool IsNull(IOperation operation) => Bare(operation).ConstantValue is { HasValue: true, Value: null };

    private static IOperation Bare(IOperation operation)
    {
        while (operation is IConversionOperation { IsImplicit: true } conversion)
            operation = conversion.Operand;
        return operation;
    }

    private static void Check(OperationAnalysisContext context, IOperation value, string test) => Check(context, Bare(value).Type, test);

    private static void Check(OperationAnalysisContext context, ITypeSymbol? type, string test)
    {
        if (!EngineTypes.IsEngineObject(type))
            return;
        var instead = EngineTypes.IsEngineInterface(type) ? "ask Exists(x)" : "compare with == null or != null, or ask Exists(x)";
        context.ReportDiagnostic(Diagnostic.Create(BareNullTest, context.Operation.Syntax.GetLocation(), test, type!.Name, instead));
    }
}
