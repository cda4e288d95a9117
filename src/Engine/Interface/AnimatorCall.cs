using System.Reflection;

namespace Quellmarch.Engine.Interface;

/// <summary>A named public operation that a state calls at one moment, exactly once each time it passes.</summary>
public sealed class AnimatorCall
{
    /// <summary>Seconds from the start of the state.</summary>
    public float Time;

    public string Method = "";

    /// <summary>Null takes the first component of the animator's object that has the operation.</summary>
    public Component? Target;

    /// <summary>Given to an operation that takes a number.</summary>
    public float Number;

    /// <summary>Given to an operation that takes a text.</summary>
    public string Text = "";

    private Action? bound;

    internal void Run(StateAnimator animator)
    {
        bound ??= Bind(animator);
        bound();
    }

    private Action Bind(StateAnimator animator)
    {
        if (Target != null) return BindTo(Target) ?? throw Missing(Target.GetType().Name);
        foreach (var component in animator.Object.Components)
            if (BindTo(component) is { } found) return found;
        throw Missing("component of the object");
    }

    private Action? BindTo(Component component)
    {
        foreach (var method in component.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public))
        {
            if (method.Name != Method || method.ReturnType != typeof(void)) continue;
            var taken = method.GetParameters();
            if (taken.Length == 0) return method.CreateDelegate<Action>(component);
            if (taken.Length > 1) continue;
            var type = taken[0].ParameterType;
            if (type == typeof(float)) return With(method.CreateDelegate<Action<float>>(component), Number);
            if (type == typeof(int)) return With(method.CreateDelegate<Action<int>>(component), (int)Number);
            if (type == typeof(bool)) return With(method.CreateDelegate<Action<bool>>(component), Number != 0);
            if (type == typeof(string)) return With(method.CreateDelegate<Action<string>>(component), Text);
        }

        return null;
    }

    private static Action With<T>(Action<T> method, T argument) => () => method(argument);

    private InvalidOperationException Missing(string where) =>
        new($"No {where} has a public operation \"{Method}\" that takes nothing, a number or a text.");
}
