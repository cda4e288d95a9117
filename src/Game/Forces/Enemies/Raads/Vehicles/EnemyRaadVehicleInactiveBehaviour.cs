using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// An empty vehicle that waits on the ground for a driver. Once he is in, it starts up, rises, and is replaced by the vehicle for his kind.
/// </summary>
public sealed class EnemyRaadVehicleInactiveBehaviour : EnemyRaadVehicleBehaviour, Poolable
{
    /// <summary>Contains everything visible.</summary>
    public SceneObject model = null!;

    /// <summary>The model's position at rest.</summary>
    public Vector3 defaultPosition;

    /// <summary>The movement when it rises. The height comes from the driver's vehicle, and the duration from the clip.</summary>
    public MoveTweenConfiguration moveTween = new();

    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string pilotClip = "";

    /// <summary>If it isn't set, getting in takes no time.</summary>
    public Template? pilotEffectControllerTemplate;

    private readonly Untouchable untouchable = new();
    private int rising;

    /// <summary>True while it is rising.</summary>
    public bool IsFlying { get; private set; }

    /// <summary>A driver starts to get in.</summary>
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

    /// <summary>The driver is inside.</summary>
    public void OnPilotTeleport(EnemyRaadVehiclePilotBehaviour pilot)
    {
        var clip = SpriteCache.Instance.GetAnimation(pilotClip);
        IsFlying = true;
        animator.PlayFromFrame(clip, 0);
        rising = Tween.MoveLocal(model, pilot.VehicleLooks.GetVehiclePosition(), clip.Duration)
            .Delay(moveTween.delay).Ease(moveTween.tweenType).OnComplete(OnRisen);
    }

    /// <summary>The driver's own vehicle replaces this one, with the same damage.</summary>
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

    /// <summary>The driver didn't get in after all, so the vehicle goes back down.</summary>
    public void LieDown()
    {
        Work.Cancel(rising);
        IsFlying = false;
        model.Transform.LocalPosition = defaultPosition;
        Get<IdleBehaviour>()?.PlayIdleAnimation();
    }

    public void OnPooled()
    {
        LieDown();
        pilotable.Reset();
    }

    protected override void OnDisable() => SetEnabledState();

    private void OnRisen() => IsFlying = false;
}
