using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Heroes;

/// <summary>Beams a squad in, calls it home when its time is over, and tells who cast it when it is gone.</summary>
public class MortarBrosPowerLogicScript : Component, PowerLogicScript, Poolable
{
    public Template squadTemplate = null!;
    [NameOf("sound")] public string deploySoundName = "";

    private readonly Accumulator duration = new();
    private AudioHandlerSoundGroup deploySound = null!; // from its creation on
    private PoolableStructReference<SquadBehaviour> squadInstance; // in this one life
    private PowerLogicObserver? observer;
    private bool checkDuration, instanceSpawned;

    public void SetDuration(float duration)
    {
        if (duration <= 0) return;
        this.duration.total = duration;
        this.duration.Deplete();
        checkDuration = true;
    }

    public void Init(Vector2 position, PowerLogicObserver observer)
    {
        Transform.Place(position.ToVector3());
        (this.observer, instanceSpawned) = (observer, true);
        SpawnSquad(position.RoundCoordinates());
    }

    public void OnSpawned() { }

    public void OnPooled()
    {
        Report();
        instanceSpawned = checkDuration = false;
        squadInstance.Reference = null;
    }

    protected override void OnCreate() => deploySound = new AudioHandlerSoundGroup(deploySoundName);

    protected override void OnPhysicsStep()
    {
        if (checkDuration) duration.Increase(Time.Delta);
    }

    protected override void OnLateFrame()
    {
        if (!instanceSpawned) return;
        var squad = squadInstance.Reference;
        var isOver = checkDuration && duration.IsFull();
        if (squad != null && !isOver) return;
        if (squad != null) squad.Recall();
        instanceSpawned = checkDuration = false;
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

    private void Report()
    {
        observer?.OnInstanceDestroyed(this);
        observer = null;
    }
}
