using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Squads;

/// <summary>The members of one squad are thrown one after another. It belongs to nobody: the unit that throws them may be dead by then.</summary>
internal sealed class Ejection
{
    private static readonly Stack<Ejection> idle = [];

    private readonly List<SceneObject> units = [];
    private readonly Action launchNext;
    private SquadEjectorScript ejector = null!; // while it runs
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
        var count = units.Count; // with the last one it is free for others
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
        if (unit == null) return; // the scene is over
        ejector.EjectUnit(unit, from, unit.Transform.Position.ToVector2());
        if (next < units.Count) return;
        var thrower = ejector;
        units.Clear();
        idle.Push(this);
        if (thrower.IsRunning) thrower.Complete();
    }
}
