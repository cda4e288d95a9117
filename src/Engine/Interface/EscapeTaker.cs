namespace Quellmarch.Engine.Interface;

/// <summary>Takes the Escape key while it is switched on. Each press goes to only one of them: the one that was switched on last.</summary>
public sealed class EscapeTaker : Component
{
    private static readonly List<EscapeTaker> All = [];

    public Event Taken { get; } = new();

    internal static void Update()
    {
        if (Input.Pressed(Key.Escape) && All.Count > 0) All[^1].Taken.Raise();
    }

    internal override void WentLive() => All.Add(this);

    internal override void WentDown() => All.Remove(this);
}
