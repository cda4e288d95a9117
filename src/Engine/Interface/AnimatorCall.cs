using Quellmarch.Engine.Content;

namespace Quellmarch.Engine.Interface;

/// <summary>A method that a state calls at one moment, exactly once each time it passes.</summary>
public sealed class AnimatorCall
{
    /// <summary>Seconds from the start of the state.</summary>
    public float Time;

    /// <summary>The method that content names.</summary>
    public MethodReference? Method;

    public AnimatorCall()
    {
    }

    /// <summary>For states made in code. Copies of a template don't take over the action.</summary>
    public AnimatorCall(float time, Action action) => (Time, Action) = (time, action);

    private Action? Action { get; }

    internal void Run()
    {
        Action?.Invoke();
        Method?.Call();
    }
}
