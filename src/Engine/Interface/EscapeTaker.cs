namespace Quellmarch.Engine.Interface;

/// <summary>Takes the Escape key while it is switched on. Each press goes to only one of them: the one that was switched on last.</summary>
public sealed class EscapeTaker : Component
{
    private static readonly List<EscapeTaker> all = [];

    public Event Taken { get; } = new();

    /// <summary>From now on it is the first again, as if it had just been switched on.</summary>
    public void ComeFirst()
    {
        if (all.Count > 0 && all[^1] != this && all.Remove(this)) all.Add(this);
    }

    internal static void Update()
    {
        if (Input.Pressed(Key.Escape) && all.Count > 0) all[^1].Taken.Raise();
    }

    internal override void WentLive() => all.Add(this);

    internal override void WentDown() => all.Remove(this);
}
