namespace Quellmarch.Squads;

/// <summary>
/// Throws the members of one squad one after the other. It is independent of the unit that started it, because that may be dead by
/// then.
/// </summary>
internal sealed class Ejection
{
    private static readonly Stack<Ejection> idle = [];

    private readonly List<SceneObject> units = [];
    private readonly Action launchNext;
    private SquadEjectorScript ejector = null!; // only set while it runs
    private Vector3 from;
    private int next;

    private Ejection() => launchNext = LaunchNext;

    public static void Start(SquadEjectorScript ejector, SquadBehaviour squad, Vector3 from)
    {
        var ejection = idle.TryPop(out var used) ? used : new Ejection();
        (ejection.ejector, ejection.from, ejection.next) = (ejector, from, 0);
        ejection.units.Clear();
        foreach (var slot in squad.GetSquadSlots())
            if (slot.unit != null) ejection.units.Add(slot.unit);
        ejection.Run();
    }

    private void Run()
    {
        var count = units.Count; // after the last launch, this object can be reused
        if (count == 0)
        {
            ejector.Complete();
            return;
        }
        for (var i = 1; i < count; i++) Work.Call(i * ejector.delayBetweenSpawns, launchNext);
        LaunchNext();
    }

    private void LaunchNext()
    {
        var unit = units[next++];
        if (unit == null) return; // the scene is ending
        ejector.EjectUnit(unit, from, unit.Transform.Position.ToVector2());
        if (next < units.Count) return;
        var thrower = ejector;
        units.Clear();
        idle.Push(this);
        if (thrower.IsRunning) thrower.Complete();
    }
}
