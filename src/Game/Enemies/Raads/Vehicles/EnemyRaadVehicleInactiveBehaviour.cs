using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// An empty vehicle. It waits on the ground for a driver; once he is in, it wakes, rises and makes room for a vehicle of his kind.
/// </summary>
public sealed class EnemyRaadVehicleInactiveBehaviour : EnemyRaadVehicleBehaviour, Poolable
{
    /// <summary>All that is seen of it.</summary>
    public SceneObject model = null!;

    /// <summary>Of the model, at rest.</summary>
    public Vector3 defaultPosition;

    /// <summary>How it rises. Where to and how long, the driver's vehicle and the clip say.</summary>
    public MoveTweenConfiguration moveTween = new();

    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string pilotClip = "";

    /// <summary>Without it, boarding takes no time.</summary>
    public Template? pilotEffectControllerTemplate;

    private readonly Untouchable untouchable = new();
    private int rising;

    /// <summary>On its way up.</summary>
    public bool IsFlying { get; private set; }

    /// <summary>Begins to take somebody in.</summary>
    public void Drive(EnemyRaadVehiclePilotBehaviour pilot)
    {
        if (Targetable.IsOnScreen) UniqueGameObjects.GetWorld()!.EventEntityPuzzles.Raise(Targetable);
        var effect = pilotEffectControllerTemplate == null ? null : PoolManager.Spawn(pilotEffectControllerTemplate);
        if (effect != null) effect.Get<EnemyRaadPilotVehicleEffectController>()!.StartPilotVehicle(pilot, this);
        else OnPilotComplete(pilot);
    }

    public void SetDisableState()
    {
        if (untouchable.IsOn) return;
        CanBePilot = false;
        untouchable.Begin(Targetable, Get<ActionsBehaviour>());
    }

    public void SetEnabledState()
    {
        if (!untouchable.IsOn) return;
        CanBePilot = true;
        untouchable.End();
    }

    /// <summary>The driver is in.</summary>
    public void OnPilotTeleport(EnemyRaadVehiclePilotBehaviour pilot)
    {
        var clip = SpriteCache.Instance.GetAnimation(pilotClip);
        IsFlying = true;
        animator.PlayFromFrame(clip, 0);
        rising = Tween.MoveLocal(model, pilot.VehicleLooks.GetVehiclePosition(), clip.Duration)
            .Delay(moveTween.delay).Ease(moveTween.tweenType).OnComplete(OnRisen);
    }

    /// <summary>His own vehicle takes the place of this one, as damaged as this one was.</summary>
    public void OnPilotComplete(EnemyRaadVehiclePilotBehaviour pilot)
    {
        var active = PoolManager.Spawn(pilot.vehicleTemplate);
        if (active == null) return;
        active.Transform.Place(Transform.Position);
        var vehicle = active.Get<EnemyRaadVehicleActiveBehaviour>()!;
        vehicle.Drive(pilot);
        if (Health != null && vehicle.Health != null) vehicle.Health.SetFactor(Health.GetFactor());
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>Nobody drives it after all: it lies down again.</summary>
    public void LieDown()
    {
        Work.Cancel(rising);
        IsFlying = false;
        model.Transform.LocalPosition = defaultPosition;
        Get<IdleBehaviour>()?.PlayIdleAnimation();
    }

    public void OnSpawned() { }

    public void OnPooled()
    {
        LieDown();
        pilotable.Reset();
    }

    protected override void OnDisable() => SetEnabledState();

    private void OnRisen() => IsFlying = false;
}
