namespace Quellmarch.Engine.Content;

/// <summary>
/// A component's method that content names, for a trigger's action or a timeline event. It was found and checked when its file
/// was loaded, so calling it needs no reflection.
/// </summary>
public sealed class MethodReference
{
    /// <summary>The component whose method it is. In a copy of a template, this is the copy's own component.</summary>
    public Component? Target;

    [Authored] internal BoundMethod? Method;
    [Authored] internal float Number;
    [Authored] internal string Text = "";
    [Authored] internal EngineObject? Subject;

    /// <summary>False for a method that isn't set or whose component was destroyed.</summary>
    public bool CanCall => Target != null && Method != null;

    public string MethodName => Method?.Name ?? "";

    /// <summary>The argument if it is a number; otherwise 0.</summary>
    public float NumberArgument => Number;

    /// <summary>Calls the method and returns its answer: true if it has none, false if it can't be called.</summary>
    public bool Call() => CanCall && Method!.Call(Target!, this);

    internal void Take(object? argument)
    {
        Number = argument switch { int i => i, float f => f, true => 1, _ => 0 };
        Text = argument as string ?? "";
        Subject = argument as EngineObject;
    }
}
