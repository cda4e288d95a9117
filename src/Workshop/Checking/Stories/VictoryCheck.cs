using System.Reflection;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Scripting;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds stages that nobody can win: no event, no film and no script of theirs says that they are won.</summary>
internal static class VictoryCheck
{
    private const BindingFlags All = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<Type, bool> answers = [];

    public static void AddTo(ContentRules rules) => rules.Add<TriggerLogicCampaign>(static (director, review) =>
    {
        if (!review.IsScene || director.stageId.Length == 0) return;
        var stage = new StageParts(review.Trees);
        if (stage.All<TriggerGameAction>().Any(static end => end.actionType == TriggerGameAction.ActionType.Victory)) return;
        if (stage.All<StateAnimator>().SelectMany(static film => film.States).SelectMany(static state => state.Calls)
            .Any(static call => call.Method?.MethodName == nameof(GenericLogic.Victory))) return;
        if (stage.All<object>().Select(static component => component.GetType()).Distinct().Any(Wins)) return;
        review.Report("nobody can win this stage: no event, film or script says so");
    });

    /// <summary>What the stage's own classes do, not what every stage can.</summary>
    private static bool Wins(Type? type)
    {
        if (type == null || type == typeof(object) || type.Namespace == typeof(TriggerLogicCampaign).Namespace) return false;
        if (!answers.TryGetValue(type, out var wins)) answers[type] = wins = Says(type) || Wins(type.BaseType);
        return wins;
    }

    /// <summary>With what the compiler has made of its lambdas and iterators.</summary>
    private static bool Says(Type type) => type.GetMethods(All).Any(CallsVictory) || type.GetNestedTypes(All).Any(Says);

    private static bool CallsVictory(MethodInfo method) => CompiledCode.Of(method).Any(step => step.Token != 0
        && step.Operation.OperandType == System.Reflection.Emit.OperandType.InlineMethod
        && CompiledCode.FindMethod(method, step.Token) is { Name: nameof(GenericLogic.Victory) });
}
