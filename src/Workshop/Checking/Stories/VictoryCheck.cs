using System.Reflection;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Scripting;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds stages that can't be won: no event, film or script of theirs declares the victory.</summary>
internal sealed class VictoryCheck : IComponentCheck
{
    private const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<Type, bool> answers = [];

    public static void AddTo(ContentRules rules, CheckedContent content) => rules.Add<TriggerLogicCampaign>(static (director, review) =>
    {
        if (!review.IsScene || director.stageId.Length == 0) return;
        var stage = new StageParts(review.Trees);
        if (stage.All<TriggerGameAction>().Any(static end => end.actionType == TriggerGameAction.ActionType.Victory)) return;
        if (stage.All<StateAnimator>().SelectMany(static film => film.States).SelectMany(static state => state.Calls)
            .Any(static call => call.Method?.MethodName == nameof(GenericLogic.Victory))) return;
        if (stage.All<object>().Select(static component => component.GetType()).Distinct().Any(Wins)) return;
        review.Report("nobody can win this stage: no event, film or script says so");
    });

    /// <summary>Only checks the stage's own classes, not the ones that every stage uses.</summary>
    private static bool Wins(Type? type)
    {
        if (type == null || type == typeof(object) || type.Namespace == typeof(TriggerLogicCampaign).Namespace) return false;
        if (!answers.TryGetValue(type, out var wins)) answers[type] = wins = Says(type) || Wins(type.BaseType);
        return wins;
    }

    /// <summary>Includes the code that the compiler generates for lambdas and iterators.</summary>
    private static bool Says(Type type) => type.GetMethods(All).Any(CallsVictory) || type.GetNestedTypes(All).Any(Says);

    private static bool CallsVictory(MethodInfo method) => CompiledCode.Of(method).Any(step => step.Token != 0
        && step.Operation.OperandType == System.Reflection.Emit.OperandType.InlineMethod
        && CompiledCode.FindMethod(method, step.Token) is { Name: nameof(GenericLogic.Victory) });
}
