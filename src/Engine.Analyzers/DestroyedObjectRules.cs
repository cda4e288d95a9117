using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Quellmarch.Engine.Analyzers;

/// <summary>
/// A destroyed object equals null, but only for the operators == and != of the engine's classes. The rest of the language looks
/// at the bare reference and would go on with a dead object, so those forms are not allowed on these types.
/// Results of members marked <c>[Living]</c> are never destroyed, so any test works for them.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedObjectRules : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor bareNullTest = new("QM0001", "Destroyed objects pass this null test",
        "'{0}' doesn't notice that a {1} was destroyed: {2}, or write 'is {{ Exists: true }} x'",
        "Quellmarch", DiagnosticSeverity.Error, isEnabledByDefault: true);

    private static readonly DiagnosticDescriptor notLiving = new("QM0002", "A [Living] member may give a destroyed object",
        "'{0}' is marked [Living], but what it gives isn't",
        "Quellmarch", DiagnosticSeverity.Error, isEnabledByDefault: true);

    private static readonly DiagnosticDescriptor longNullTest = new("QM0003", "There is a shorter null test",
        "Write '{0}'", "Quellmarch", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [bareNullTest, notLiving, longNullTest];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterOperationAction(c => Check(c, ((IConditionalAccessOperation)c.Operation).Operation, "?."), OperationKind.ConditionalAccess);
        context.RegisterOperationAction(c => Check(c, ((ICoalesceOperation)c.Operation).Value, "??"), OperationKind.Coalesce);
        context.RegisterOperationAction(c => Check(c, ((ICoalesceAssignmentOperation)c.Operation).Target, "??="), OperationKind.CoalesceAssignment);
        context.RegisterOperationAction(CheckNullPattern, OperationKind.ConstantPattern);
        context.RegisterOperationAction(CheckEmptyPattern, OperationKind.RecursivePattern);
        context.RegisterOperationAction(CheckTypePattern, OperationKind.DeclarationPattern, OperationKind.TypePattern);
        context.RegisterOperationAction(CheckTypeTest, OperationKind.IsType);
        context.RegisterOperationAction(CheckComparison, OperationKind.Binary);
        context.RegisterOperationAction(CheckLength, OperationKind.Binary);
        context.RegisterOperationAction(CheckLiving, OperationKind.Return);
    }

    private static void CheckNullPattern(OperationAnalysisContext context)
    {
        var pattern = (IConstantPatternOperation)context.Operation;
        if (pattern.Value.ConstantValue is { HasValue: true, Value: null })
            Check(context, pattern, pattern.Parent is INegatedPatternOperation ? "is not null" : "is null");
    }

    private static void CheckEmptyPattern(OperationAnalysisContext context)
    {
        var pattern = (IRecursivePatternOperation)context.Operation;
        // A pattern with a type or conditions checks those. Without them, it only means "not null".
        if (pattern is { PropertySubpatterns.IsEmpty: true, DeconstructionSubpatterns.IsEmpty: true }
            && pattern.Syntax is RecursivePatternSyntax { Type: null })
            Check(context, pattern, "is {}");
    }

    private static void CheckTypePattern(OperationAnalysisContext context)
    {
        var pattern = (IPatternOperation)context.Operation;
        var asksNothing = pattern is IDeclarationPatternOperation { MatchesNull: true }; // "is var x"
        if (!asksNothing && IsCertain(context, pattern.InputType, pattern.NarrowedType))
            Check(context, pattern, $"is {pattern.NarrowedType.Name}");
    }

    private static void CheckTypeTest(OperationAnalysisContext context)
    {
        var test = (IIsTypeOperation)context.Operation;
        if (IsCertain(context, test.ValueOperand.Type, test.TypeOperand)) Check(context, test.ValueOperand, $"is {test.TypeOperand.Name}");
    }

    /// <summary>A test for the type that the value has anyway, or for a base of it, only asks "not null".</summary>
    private static bool IsCertain(OperationAnalysisContext context, ITypeSymbol? from, ITypeSymbol to) =>
        from is not null && context.Compilation.ClassifyCommonConversion(from, to) is { IsImplicit: true };

    private static void CheckComparison(OperationAnalysisContext context)
    {
        var comparison = (IBinaryOperation)context.Operation;
        if (comparison.OperatorKind is not (BinaryOperatorKind.Equals or BinaryOperatorKind.NotEquals)) return;
        var other = IsNull(comparison.RightOperand) ? comparison.LeftOperand
            : IsNull(comparison.LeftOperand) ? comparison.RightOperand : null;
        if (other is not null && EngineTypes.IsEngineInterface(Bare(other).Type))
            Check(context, other, comparison.OperatorKind == BinaryOperatorKind.Equals ? "== null" : "!= null");
    }

    /// <summary>"x is var y &amp;&amp; y != null" names y twice, and "x is { } y" says the same.</summary>
    private static void CheckLength(OperationAnalysisContext context)
    {
        if (context.Operation is not IBinaryOperation { OperatorKind: BinaryOperatorKind.ConditionalAnd, RightOperand: IBinaryOperation comparison } both)
            return;
        var before = both.LeftOperand is IBinaryOperation { OperatorKind: BinaryOperatorKind.ConditionalAnd } chain ? chain.RightOperand : both.LeftOperand;
        if (before is not IIsPatternOperation { Pattern: IDeclarationPatternOperation { MatchesNull: true, DeclaredSymbol: { } name }, Value: var value }
            || Bare(comparison.LeftOperand) is not ILocalReferenceOperation { Local: var local } || !SymbolEqualityComparer.Default.Equals(local, name)
            || !IsNull(comparison.RightOperand) || comparison.OperatorKind is not (BinaryOperatorKind.Equals or BinaryOperatorKind.NotEquals)) return;
        var pattern = IsLiving(value) || !EngineTypes.IsEngineObject(value.Type) ? "{ }" : "{ Exists: true }";
        context.ReportDiagnostic(Diagnostic.Create(longNullTest, both.Syntax.GetLocation(),
            $"is {(comparison.OperatorKind == BinaryOperatorKind.Equals ? "not " : "")}{pattern} {name.Name}"));
    }

    /// <summary>What a marked member with an expression for its body gives must come from marked members, too.</summary>
    private static void CheckLiving(OperationAnalysisContext context)
    {
        if (context.Operation is IReturnOperation { ReturnedValue: { } value, Syntax.Parent: ArrowExpressionClauseSyntax }
            && IsMarked(context.ContainingSymbol) && !IsLiving(value) && EngineTypes.IsEngineObject(value.Type))
            context.ReportDiagnostic(Diagnostic.Create(notLiving, value.Syntax.GetLocation(), context.ContainingSymbol.Name));
    }

    private static bool IsLiving(IOperation value) => Bare(value) switch
    {
        IInvocationOperation call => IsMarked(call.TargetMethod),
        IPropertyReferenceOperation property => IsMarked(property.Property),
        IConditionalAccessOperation access => IsLiving(access.WhenNotNull),
        IConditionalOperation { WhenFalse: { } otherwise } choice => IsLiving(choice.WhenTrue) && IsLiving(otherwise),
        IObjectCreationOperation => true,
        var other => IsNull(other),
    };

    private static bool IsMarked(ISymbol? member) => member is not null && (EngineTypes.HasAttribute(member.OriginalDefinition, "LivingAttribute")
        || member is IMethodSymbol { AssociatedSymbol: { } property } && IsMarked(property)
        || IsMarked(member.ContainingType));

    private static bool IsNull(IOperation operation) => Bare(operation).ConstantValue is { HasValue: true, Value: null };

    private static IOperation Bare(IOperation operation)
    {
        while (operation is IConversionOperation { IsImplicit: true } conversion)
            operation = conversion.Operand;
        return operation;
    }

    private static void Check(OperationAnalysisContext context, IPatternOperation pattern, string test)
    {
        var whole = pattern.Parent;
        while (whole is INegatedPatternOperation or IBinaryPatternOperation) whole = whole.Parent;
        if (whole is not IIsPatternOperation { Value: var value } || !IsLiving(value)) Check(context, pattern.InputType, test);
    }

    private static void Check(OperationAnalysisContext context, IOperation value, string test)
    {
        if (!IsLiving(value)) Check(context, Bare(value).Type, test);
    }

    private static void Check(OperationAnalysisContext context, ITypeSymbol? type, string test)
    {
        if (!EngineTypes.IsEngineObject(type)) return;
        var instead = EngineTypes.IsEngineInterface(type) ? "ask Exists(x)" : "compare with == null or != null";
        context.ReportDiagnostic(Diagnostic.Create(bareNullTest, context.Operation.Syntax.GetLocation(), test, type!.Name, instead));
    }
}
