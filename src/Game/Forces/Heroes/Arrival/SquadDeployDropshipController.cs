using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Drops a pod from orbit. When the pod has burst, the squad appears in its smoke and walks into formation.</summary>
public sealed class SquadDeployDropshipController : SquadDeployController
{
    /// <summary>An <see cref="OrbitalObjectsLauncherController"/>. Its first object is a <see cref="SquadsDropshipScript"/>.</summary>
    public Template dropshipTemplate = null!;

    [Authored] private float _durationOffset = 0.166f;

    /// <summary>Seconds after the pod has burst.</summary>
    [Authored] private float _squadDeployDelay = 0.52f;

    private float LandingTime =>
        dropshipTemplate.Get<OrbitalObjectsLauncherController>()!.realObjectsTemplate[0].Get<SquadsDropshipScript>()!.explodeTime;

    public override float GetDuration() => LandingTime + _durationOffset;

    public override void DeploySquad(SquadBehaviour? squad, float delay, Vector2 position)
    {
        if (squad != null) Hide(squad, position);
        Work.Start(this, Drop(new PoolableGameObjectStructReference(squad == null ? null : squad.Object), delay, position));
    }

    public override void DeploySquadType(SquadType squadType, float time, Vector3 position) => Work.Start(this, Bring(squadType, time, position.ToVector2()));

    private static void Hide(SquadBehaviour squad, Vector2 position)
    {
        squad.Transform.Place(position.ToVector3());
        if (squad.targetable == null || squad.targetable.Enabled) squad.SetActive(false); // a stage may already have done this
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null) continue;
            slot.isArriving = true;
            slot.unit.SetActive(false);
            slot.unit.Transform.Place(position.ToVector3());
        }
    }

    private static void StepOut(SquadBehaviour squad)
    {
        if (squad.squadSlots.Exists(static slot => slot.unit != null && slot.unit.GetHealthComponent()!.IsAlive())) squad.SetActive(true);
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null) continue;
            slot.isArriving = false;
            slot.unit.SetActive(true);
            slot.unit.Get<IdleBehaviour>()?.PlayIdleAnimation(); // some reload first, and would have no picture until then
            HeroEventsNotifier.NotifiyHeroDeployEvent(slot.unit);
            HeroEventsNotifier.NotifiyHeroDeployCompletedEvent(slot.unit);
        }
        for (var i = 0; i < squad.Count; i++) squad.RecoverFormation(i);
    }

    private IEnumerator<Wait> Bring(SquadType squadType, float time, Vector2 position)
    {
        yield return Wait.Seconds(time);
        var squad = UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player ? player.SpawnSquad(squadType, position) : null;
        DeploySquad(squad, 0, position);
    }

    private IEnumerator<Wait> Drop(PoolableGameObjectStructReference deployed, float delay, Vector2 position)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        var dropship = PoolManager.Spawn(dropshipTemplate);
        if (dropship != null)
        {
            dropship.Transform.Place(position.ToVector3());
            dropship.Get<OrbitalObjectsLauncherController>()!.Init();
        }
        yield return Wait.Seconds(LandingTime + _squadDeployDelay);
        if (deployed.Reference is { } squad) StepOut(squad.Get<SquadBehaviour>()!);
        if (_destroyOnComplete) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
