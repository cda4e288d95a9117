using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

// How the units it sends come out, and how they disappear when they are no longer needed.
public sealed partial class PeripheralTaskMasterSpawnerAttackActionBehaviour
{
    private const float BeforeTheyShow = 0.5f; // time for the hatch to open
    private const float FadeOutTime = 0.5f;
    private const float Detour = 80; // around a rock beside it

    public Template unitToSpawn = null!;

    /// <summary>The position of the hatch: forward, back and up. The units drop from that height.</summary>
    public Vector3 spawnPositionOffset;

    /// <summary>How far they slide out.</summary>
    public float unitSpawnAnimationXOffset = 40;
    public float unitSpawnAnimationTime = 1;
    public float unitSpawnAnimationFadeInTime = 0.3f;

    /// <summary>Units that have had nothing to do for this long disappear.</summary>
    [Setting("spawn_attack?.unitIdleTime?")] public float maxUnitsIdleTime = 5;

    private readonly List<PoolableGameObjectStructReference> spawnedUnits = [];
    private readonly Accumulator idleUnitsCooldown = new() { total = 1 };

    /// <summary>Only counts units that are still fighting.</summary>
    private int CountUnits()
    {
        for (var i = spawnedUnits.Count - 1; i >= 0; i--)
            if (spawnedUnits[i].Reference is var unit && (unit == null || unit.Get<HealthBehaviour>() is { } health && !health.IsAlive()))
                spawnedUnits.RemoveAt(i);
        return spawnedUnits.Count;
    }

    /// <summary>Sends the unit at a target. Without a target, it only goes to the place.</summary>
    private void SpawnUnit(Vector2 destination, TargetableBehaviour? target)
    {
        var unit = PoolManager.Spawn(unitToSpawn);
        if (unit == null) return;
        spawnedUnits.Add(new PoolableGameObjectStructReference(unit));
        var isLeft = animator.Sprite!.FlipX = destination.X <= Place.X;
        animator.Play(spawnClip);
        spawningUnit = true;
        GiveOwner(unit);
        if (target != null && unit.Get<EngageTargetWithinPatrolZoneAIActionBehaviour>() is { } engage) engage.ForceTarget(target);
        LetOut(unit, isLeft ? -1 : 1, target == null ? destination : null);
    }

    private void GiveOwner(SceneObject unit)
    {
        var owned = unit.Get<TargetableBehaviour>();
        if (owned == null) return;
        owned.ChangePlayer(targetable.playerName);
        if (targetable.group != 0) owned.group = targetable.group;
    }

    /// <summary>The unit fades in, slides out and drops to the ground. Until then, it can't do anything.</summary>
    private void LetOut(SceneObject unit, int side, Vector2? destination)
    {
        var hatch = Place + new Vector2(spawnPositionOffset.X * side, spawnPositionOffset.Y);
        unit.Transform.Place(hatch.ToVector3());
        unit.Get<ActionsBehaviour>()!.Enabled = false;

        var body = unit.GetInChildren<Sprite>();
        if (body != null)
        {
            body.FlipX = side < 0;
            body.Alpha = 0;
            Tween.Alpha(body.Object, 1, unitSpawnAnimationFadeInTime).Delay(BeforeTheyShow);
            var (place, half) = (body.Transform.LocalPosition, unitSpawnAnimationTime / 2);
            body.Transform.LocalPosition = place with { Y = spawnPositionOffset.Z };
            Tween.MoveLocalY(body.Object, place.Y, half).Delay(BeforeTheyShow + half).Ease(Easing.QuadIn);
        }

        var end = hatch + new Vector2(unitSpawnAnimationXOffset * side, 0);
        if (world != null && !world.ValidatePosition(end, Detour, out end)) end = Place;
        Tween.Move(unit, new Vector3(end, unit.Transform.Position.Z), unitSpawnAnimationTime).Delay(BeforeTheyShow)
            .OnComplete(static sent => SetOff(sent.unit, sent.destination), (unit, destination));
    }

    private static void SetOff(SceneObject unit, Vector2? destination)
    {
        unit.Get<ActionsBehaviour>()!.Enabled = true;
        if (destination is { } place && unit.Get<NavMovementBehaviour>() is { } movement) movement.SetDestination(place);
    }

    private void SendIdleUnitsAway()
    {
        if (!idleUnitsCooldown.IsDue(Time.Delta)) return;
        for (var i = CountUnits() - 1; i >= 0; i--)
        {
            var unit = spawnedUnits[i].Reference!;
            var idle = unit.Get<IdleBehaviour>();
            if (idle == null || idle.IdleTime <= maxUnitsIdleTime) continue;
            spawnedUnits.RemoveAt(i);
            var body = unit.GetInChildren<Sprite>();
            if (body == null) PoolManager.ReturnToPoolOrDestroy(unit);
            else Tween.Alpha(body.Object, 0, FadeOutTime).OnComplete(PoolManager.ReturnToPoolOrDestroy, unit);
        }
    }
}
