namespace Quellmarch.Engine.Content;

/// <summary>
/// An operation of a component that content names: a trigger's action, an event of a timeline. It was found and checked
/// when its file was loaded; calling it costs no reflection.
/// </summary>
public sealed class MethodReference
{
    /// <summary>Whose method it is; inside a template's copy the copy's own component.</summary>
    public Component? Target;

    [Authored] internal BoundMethod? Method;
    [Authored] internal float Number;
    [Authored] internal string Text = "";
    [Authored] internal EngineObject? Subject;

    /// <summary>False for a method that isn't set or whose component was destroyed.</summary>
    public bool CanCall => Target != null && Method != null;

    public string MethodName => Method?.Name ?? "";

    /// <summary>What it is called with, if that is a number; otherwise 0.</summary>
    public float NumberArgument => Number;

    /// <summary>What the method answers; true when it has no answer, false when it can't be called.</summary>
    public bool Call() => CanCall && Method!.Call(Target!, this);

    internal void Take(object? argument)
    {
        Number = argument switch { int i => i, float f => f, true => 1, _ => 0 };
        Text = argument as string ?? "";
        Subject = argument as EngineObject;
    }
}
