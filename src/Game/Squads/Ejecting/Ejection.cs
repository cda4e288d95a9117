using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Squads;

/// <summary>The members of one squad are thrown one after another. It belongs to nobody: the unit that throws them may be dead by then.</summary>
internal sealed class Ejection(SquadEjectorScript ejector, SquadBehaviour squad, Vector3 from)
{
    private readonly List<SceneObject> units = [.. squad.GetSquadSlots().Where(static slot => slot.unit != null).Select(static slot => slot.unit!)];
    private int next;

    public void Start()
    {
        if (units.Count == 0) ejector.Complete();
        for (var i = 0; i < units.Count; i++)
        {
            if (i == 0) LaunchNext();
            else Work.Call(i * ejector.delayBetweenSpawns, LaunchNext);
        }
    }

    private void LaunchNext()
    {
        var unit = units[next++];
        if (unit == null) return; // the scene is over
        ejector.EjectUnit(unit, from, unit.Transform.Position.ToVector2());
        if (next == units.Count && ejector.IsRunning) ejector.Complete();
    }
}
