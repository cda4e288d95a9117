using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>Raises the gun, launches a drone below it and sends it around the tower.</summary>
public sealed class TowerMinigunDroneController : Component, Poolable
{
    private const float GunLift = 8;
    private const float GunTime = 0.75f, FirstSmoke = 0.15f, SecondSmoke = 0.6f, ExplosionDelay = 0.5f; // seconds
    private const float HealDelay = 1, HealFadeIn = 0.5f, HealFadeOut = 1;

    /// <summary>The drone faces this object while it works. All delayed calls belong to it, because the tower has its own.</summary>
    public SceneObject minigun = null!;

    /// <summary>The drone's positions in order. It doesn't repair anything at the first one.</summary>
    public List<SceneObject> positions = [];
    public Template droneTemplate = null!;
    public float droneDistanceToFloor = 45;

    /// <summary>Relative to the tower, including the height.</summary>
    public Vector3 dronSpawnPositionOffset = new(0, 0, 18);

    public ProjectileHitConfiguration smokeConfiguration = new();

    /// <summary>Shown on the tower during the repair, with a looping clip.</summary>
    public ProjectileHitConfiguration healfxConfiguration = new();
    public float healfxOffsetY = 30;

    private TowerMinigunDroneScript? drone;
    private SceneObject? healEffect;
    private HealthBehaviour? health;
    private Action? spawnCallback;
    private float stepIncrement;
    private float defaultGunY;
    private int currentPosition;
    private bool spawingDron;

    public Event<TowerMinigunDroneController> EventRepairCompleted { get; } = new();

    /// <summary>Until the last drone is gone, there is no other.</summary>
    public bool IsBusy => spawingDron || drone != null;

    /// <summary>
    /// Restores this much health in total. The callback is called when the gun is free again. Does nothing while a drone is being
    /// launched.
    /// </summary>
    public void SpawnDron(HealthBehaviour tower, float healthToHeal, Action launched)
    {
        if (spawingDron) return;
        (health, spawnCallback, spawingDron) = (tower, launched, true);
        stepIncrement = healthToHeal / Math.Max(positions.Count - 1, 1);
        health.EventDeath.Add(HandleDeath);
        Work.Call(minigun, FirstSmoke, ShowSmoke);
        Tween.MoveLocalY(minigun, defaultGunY + GunLift, GunTime).Ease(Easing.BackInOut).OnComplete(LetOut);
    }

    public void OnPooled()
    {
        End();
        (spawingDron, currentPosition, spawnCallback) = (false, 0, null);
        minigun.Transform.LocalPosition = minigun.Transform.LocalPosition with { Y = defaultGunY };
    }

    protected override void OnCreate() => defaultGunY = minigun.Transform.LocalPosition.Y;

    private void LetOut()
    {
        Launch();
        Work.Call(minigun, SecondSmoke, ShowSmoke);
        Tween.MoveLocalY(minigun, defaultGunY, GunTime).Ease(Easing.QuartInOut).OnComplete(() =>
        {
            spawingDron = false;
            spawnCallback?.Invoke();
        });
    }

    private void Launch()
    {
        var o = drone == null ? PoolManager.Spawn(droneTemplate) : null;
        if (o == null) return;
        drone = o.Get<TowerMinigunDroneScript>()!;
        drone.Init(minigun, Transform.Position with { Z = 0 } + dronSpawnPositionOffset);
        currentPosition = 0;
        SendDrone();
    }

    private void SendDrone()
    {
        var isFirst = currentPosition == 0;
        var place = positions[currentPosition].Transform.Position.ToVector2();
        drone!.HealOnPosition(health!, stepIncrement, place, isFirst ? droneDistanceToFloor / 2 : droneDistanceToFloor, isFirst, OnPositionDone);
    }

    private void OnPositionDone()
    {
        if (drone == null) return;
        if (++currentPosition < positions.Count)
        {
            ShowHealing();
            SendDrone();
            return;
        }
        Work.Call(minigun, ExplosionDelay, ExplodeDrone);
        HideHealing();
        if (health != null) health.EventDeath.Remove(HandleDeath);
        EventRepairCompleted.Raise(this);
    }

    private void HandleDeath(HealthBehaviour tower) => End();

    private void End()
    {
        Work.Cancel(minigun);
        ExplodeDrone();
        HideHealing();
        if (health != null) health.EventDeath.Remove(HandleDeath);
        health = null;
    }

    private void ExplodeDrone()
    {
        if (drone != null) drone.Explode();
        drone = null;
    }

    private void ShowSmoke() => Show(smokeConfiguration, 0, Layer.LayerName.Entities);

    private void ShowHealing()
    {
        if (healEffect != null) return;
        healEffect = Show(healfxConfiguration, healfxOffsetY, Layer.LayerName.Bullets);
        if (healEffect == null) return;
        healEffect.Get<Sprite>()!.Alpha = 0;
        Tween.Alpha(healEffect, 1, HealFadeIn).Delay(HealDelay);
    }

    private void HideHealing()
    {
        if (healEffect == null) return;
        Work.Cancel(healEffect);
        Tween.Alpha(healEffect, 0, HealFadeOut).OnComplete(PoolManager.ReturnToPoolOrDestroy, healEffect);
        healEffect = null;
    }

    private SceneObject? Show(in ProjectileHitConfiguration configuration, float height, Layer.LayerName layer)
    {
        var effect = configuration.hitTemplate == null ? null : PoolManager.Spawn(configuration.hitTemplate);
        if (effect == null) return null;
        var hit = effect.Get<ProjectileHitScript>()!;
        hit.Configure(configuration);
        hit.Hit(Transform.Position with { Z = height }, null, default, hitOnTarget: false, hitOnGround: height == 0, rotateToDirection: false, layer);
        return effect;
    }
}
