using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A bug: soldiers who were waiting to replace fallen ones stayed in the battle when the last member of their squad died.</summary>
internal sealed class BugSquadUnitDeathRespawnDisabledUnitTestScript : BugTestCaseScript
{
    private readonly HashSet<SceneObject> testUnits = [];
    private SquadBehaviour? currentSquad;

    /// <summary>The soldiers die one after the other, with a longer delay each time.</summary>
    public override void Run()
    {
        testUnits.Clear();
        currentSquad = Deploy();
        var unitsCount = currentSquad.Count;
        for (var i = 0; i < unitsCount; i++)
        {
            var delay = 3 + i * (i + 1);
            Log.Info($"delay: {delay}");
            Work.Call(this, delay, KillNext);
        }
        Work.Call(this, 4 + unitsCount * (unitsCount + 1), Check);
    }

    private void KillNext()
    {
        if (currentSquad == null) return;
        foreach (var waiting in currentSquad.Get<SquadRespawnActionScript>()!.delayedSpawnMainScripts)
            if (waiting.unit != null) testUnits.Add(waiting.unit);
        var units = new List<UnitScript>();
        currentSquad.CollectUnits(units);
        var next = units.Find(static unit => unit.Get<HealthBehaviour>()!.IsAlive());
        if (next == null) currentSquad = null;
        else Kill(next);
    }

    private void Check()
    {
        foreach (var unit in testUnits)
        {
            Expect(!unit.ActiveSelf, "Unit should be inactive");
            Expect(unit.Get<PoolableBehaviour>()!.isPooled, "Unit should be pooled");
        }
    }
}
