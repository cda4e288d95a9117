namespace Quellmarch.Engine.Tests;

/// <summary>Records which callbacks it gets.</summary>
public class Probe : Component
{
    public static readonly List<string> Calls = [];

    public string label = "";
    [NotAuthored] public Action<string>? During;

    protected override void OnCreate() => Note("create");
    protected override void OnAssembled() => Note("assembled");
    protected override void OnEnable() => Note("enable");
    protected override void OnStart() => Note("start");
    protected override void OnPhysicsStep() => Note("physics");
    protected override void OnFrame() => Note("frame");
    protected override void OnLateFrame() => Note("late");
    protected override void OnDisable() => Note("disable");
    protected override void OnDestroy() => Note("destroy");

    public static string Take()
    {
        var all = string.Join(" ", Calls);
        Calls.Clear();
        return all;
    }

    private void Note(string call)
    {
        Calls.Add((label.Length > 0 ? label : Object.Name) + ":" + call);
        During?.Invoke(call);
    }
}

[Order(-5)]
public sealed class EarlyProbe : Probe;
