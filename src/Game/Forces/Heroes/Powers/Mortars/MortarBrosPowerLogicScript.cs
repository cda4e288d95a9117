using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Heroes;

/// <summary>Beams in a squad, and calls it home when its time is over.</summary>
public sealed class MortarBrosPowerLogicScript : LastingPowerLogicScript
{
    public Template squadTemplate = null!;
    [NameOf("sound")] public string deploySoundName = "";

    private AudioHandlerSoundGroup deploySound = null!;
    private PoolableStructReference<SquadBehaviour> squadInstance; // only for its current life
    private bool instanceSpawned;

    public override void Init(Vector2 position, PowerLogicObserver observer)
    {
        base.Init(position, observer);
        instanceSpawned = true;
        SpawnSquad(position.RoundCoordinates());
    }

    public override void OnPooled()
    {
        base.OnPooled();
        instanceSpawned = false;
        squadInstance.Reference = null;
    }

    protected override void OnCreate() => deploySound = new AudioHandlerSoundGroup(deploySoundName);

    protected override void OnLateFrame()
    {
        if (!instanceSpawned) return;
        var squad = squadInstance.Reference;
        if (squad != null && !IsTimeOver) return;
        if (squad != null) squad.Recall();
        instanceSpawned = false;
        StopClock();
        Report();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void SpawnSquad(Vector2 place)
    {
        var spawned = PoolManager.Spawn(squadTemplate);
        if (spawned == null) return;
        spawned.Transform.Place(place.ToVector3());
        spawned.Transform.Angle = 0;
        var squad = spawned.Get<SquadBehaviour>()!;
        squad.SpawnUnits();
        squad.ForceRelocate(place);
        squad.TeleportSquadIn(0, 0, withEffect: true);
        squad.Init();
        deploySound.Play(squad.Transform);
        squadInstance.Reference = squad;
    }
}
