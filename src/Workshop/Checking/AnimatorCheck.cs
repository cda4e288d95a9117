using System.Reflection;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds animators that lack a state that the code plays, and states that never make the call that the code waits for.</summary>
internal sealed class AnimatorCheck : IComponentCheck
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void AddTo(ContentRules rules, CheckedContent content) => rules.Add<Component>(static (component, review) =>
    {
        foreach (var (field, message) in FindMistakes(component)) review.Report(message, field);
    });

    public static IEnumerable<(string Field, string Message)> FindMistakes(Component component)
    {
        for (Type? type = component.GetType(); type != typeof(Component) && type != null; type = type.BaseType)
            foreach (var field in type.GetFields(Declared))
                foreach (var (animator, state, awaited) in StatesOf(field, component, type))
                    if (animator.States.Find(known => known.Name == state) is not { } found)
                        yield return (field.Name, $"the animator has no state \"{state}\"");
                    else if (awaited != "" && !Calls(animator, found, awaited, component))
                        yield return (field.Name, $"the state \"{state}\" never calls {component.GetType().Name}.{awaited}, for which the code waits");
    }

    private static IEnumerable<(StateAnimator Animator, string State, string Awaited)> StatesOf(FieldInfo field, Component owner, Type type)
    {
        foreach (var plays in field.GetCustomAttributes<PlaysAttribute>())
            foreach (var animator in AnimatorsIn(field, owner))
                foreach (var state in plays.States) yield return (animator, state, plays.Awaits);
        if (field.GetCustomAttribute<StateOfAttribute>() is not { } of || field.GetValue(owner) is not string name) yield break;
        foreach (var animator in AnimatorsIn(type.GetField(of.Animator, Declared)!, owner)) yield return (animator, name, of.Awaits);
    }

    private static List<StateAnimator> AnimatorsIn(FieldInfo field, Component owner) => field.GetValue(owner) switch
    {
        List<StateAnimator> several => several,
        StateAnimator one => [one],
        _ => owner.Get<StateAnimator>() is StateAnimator beside ? [beside] : [],
    };

    /// <summary>An <see cref="AnimationEventsDelegate"/> passes calls on to its listeners.</summary>
    private static bool Calls(StateAnimator animator, AnimatorState? state, string method, Component owner)
    {
        for (var steps = animator.States.Count; state != null && steps > 0; steps--)
        {
            if (state.Calls.Exists(call => call.Method is { } called && called.MethodName == method && Reaches(called))) return true;
            state = animator.States.Find(next => next.Name == state.Next);
        }
        return false;

        bool Reaches(MethodReference called) => called.Target == owner || called.Target is AnimationEventsDelegate;
    }
}
