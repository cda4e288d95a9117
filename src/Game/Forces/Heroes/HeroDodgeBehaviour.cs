using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Lets a hero dodge a hit: the hit does nothing, and in the next step he dashes away. Each hero has his own rules for when and where. A
/// new order, a recall or his death ends a dash immediately.
/// </summary>
public abstract class HeroDodgeBehaviour : GenericAnimatedAbilityBehaviour, IConfigurationReceiver
{
    private const float RingRadius = 20;
    private const int RingPoints = 10;

    public bool dodgeEnabled;

    /// <summary>The maximum is the length of a dash.</summary>
    protected readonly Range dashOffsetRange = new(0, 100);

    protected NavMovementBehaviour? movement;
    protected ChangeRallyPointBehaviour? changeRallyPoint;
    protected World? world;

    /// <summary>The point that he faces during the dash.</summary>
    protected Vector2 targetPosition;

    /// <summary>Where the dash ends.</summary>
    protected Vector2 endPoint;

    private readonly List<Vector2> pointListTemp = [];
    private readonly Action endDash;
    private RecallActionScript? recall;
    private HealthBehaviour? hero;
    private int dash;

    protected HeroDodgeBehaviour() => endDash = StopRunning;

    /// <summary>True when he has dodged a hit and is about to dash.</summary>
    public bool IsReadyToRun { get; private set; }

    public bool IsDashing { get; private set; }

    protected Vector2 Place => Transform.Position.ToVector2();

    /// <summary>In world units per second.</summary>
    protected abstract float DashSpeed { get; }

    /// <summary>A power that is in progress is finished first. Every other action with a lower priority is interrupted.</summary>
    public override void RunPassive()
    {
        base.RunPassive();
        if (IsReadyToRun && Exists(actions) && actions.RunningAction is not InvokeHeroPowerScript) actions.StopRunningAction(this);
    }

    public override bool Run()
    {
        if (health == null || !health.IsAlive()) return false;
        if (isActive) return true;
        if (!IsReadyToRun) return false;
        IsReadyToRun = false;
        isActive = true;
        OnStartRunning();
        return isActive;
    }

    public override void PlayAbilityAnimation()
    {
        if (movement != null) movement.StandStill();
        base.PlayAbilityAnimation();
        if (animator != null && animator.Sprite != null) animator.Sprite.FlipX = targetPosition.X <= Place.X;
        if (isActive) DoDash();
    }

    public virtual void DoDash()
    {
        IsDashing = true;
        var seconds = Vector2.Distance(Place, endPoint) / DashSpeed;
        dash = Tween.Move(Object, new Vector3(endPoint, Transform.Position.Z), seconds).OnComplete(endDash);
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Reset();
        IsReadyToRun = IsDashing = false;
        Work.Cancel(dash);
    }

    public abstract void OnConfiguration(Configuration configuration);

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
        movement = Get<NavMovementBehaviour>();
        changeRallyPoint = Get<ChangeRallyPointBehaviour>();
        recall = Get<RecallActionScript>();
        hero = Get<HealthBehaviour>();
        if (changeRallyPoint != null) changeRallyPoint.RallyPointChanged.Add(OnOrder);
        if (recall != null) recall.EventOnRecall.Add(OnRecall);
        if (hero == null) return;
        hero.EventPreProcessDamage.Add(TryToDodge);
        hero.EventDeath.Add(OnDeath);
    }

    protected override void OnDestroy()
    {
        if (changeRallyPoint != null) changeRallyPoint.RallyPointChanged.Remove(OnOrder);
        if (recall != null) recall.EventOnRecall.Remove(OnRecall);
        if (hero != null)
        {
            hero.EventPreProcessDamage.Remove(TryToDodge);
            hero.EventDeath.Remove(OnDeath);
        }
        base.OnDestroy();
    }

    /// <summary>True if he could dodge now.</summary>
    protected virtual bool DodgeIsAvailable() =>
        IsActiveAndEnabled && health != null && health.IsAlive() && dodgeEnabled && cooldown.IsFull() && !IsReadyToRun && !isActive;

    /// <summary>Chooses where to dash. False if there is no way out.</summary>
    protected abstract bool FindEndPoint(SceneObject? attacker);

    /// <summary>Finds the position itself or a valid one on a ring around it.</summary>
    protected bool FindValidDodgePosition(Vector2 centre, out Vector2 position)
    {
        position = centre;
        return world != null && (world.IsValidPosition(centre) || world.FindValidPositionInCircle(centre, RingRadius, RingPoints, pointListTemp, out position));
    }

    /// <summary>The point away from a place at the distance of a dash.</summary>
    protected Vector2 AwayFrom(Vector2 place)
    {
        var way = Place - place;
        return way.LengthSquared() > 0 ? Place + Vector2.Normalize(way) * dashOffsetRange.maxRange : Place;
    }

    /// <summary>Something else ends the dash. His order still applies, unless he is gone.</summary>
    protected virtual void Interrupt()
    {
        if (isActive) StopRunning();
        else if (IsReadyToRun) OnStopRunning();
    }

    private void TryToDodge(HealthBehaviour.HealthEvent hit)
    {
        if (!DodgeIsAvailable() || !FindEndPoint(hit.damageData.Source) || !targetable!.CanLeapTo(endPoint) || !IsWayFree()) return;
        IsReadyToRun = true;
        hit.damageData.damage = 0;
    }

    private bool IsWayFree() => movement == null || movement.CheckStraightNavPath(Place.ToVector3(), endPoint.ToVector3());

    private void OnOrder(Vector2 place) => Interrupt();

    private void OnRecall(SceneObject hero) => Interrupt();

    private void OnDeath(HealthBehaviour hero) => Interrupt();
}
