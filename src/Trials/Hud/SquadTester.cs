using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Creates a squad from soldiers that are in the scene.</summary>
internal sealed class SquadTester : Component
{
    public Template squadTemplate = null!;
    public List<SceneObject> unitObjects = [];

    protected override void OnStart()
    {
        var squad = PoolManager.Spawn(squadTemplate)!.Get<SquadBehaviour>()!;
        squad.ForceRelocate(Transform.Position.ToVector2());
        squad.unit = null;
        squad.maxUnits = unitObjects.Count;
        squad.SpawnUnits();
        for (var i = 0; i < unitObjects.Count; i++) squad.AddUnit(unitObjects[i], i);
        squad.Init();
    }
}
