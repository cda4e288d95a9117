using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Lets a hero slip away from a blow: it does nothing to him, and with his next step he dashes off. Each hero has his own rules for
/// when and where to. A new order, a recall and his death end a dash at once.
/// </summary>
public abstract class HeroDodgeBehaviour : GenericAnimatedAbilityBehaviour, IConfigurationReceiver
{
    private const float RingRadius = 20;
    private const int RingPoints = 10;

    public bool dodgeEnabled;

    /// <summary>Its maximum is the way of a dash.</summary>
    protected readonly Range dashOffsetRange = new(0, 100);

    protected NavMovementBehaviour? movement;
    protected ChangeRallyPointBehaviour? changeRallyPoint;
    protected World? world;

    /// <summary>He looks there while he dashes.</summary>
    protected Vector2 targetPosition;

    /// <summary>Where the dash ends.</summary>
    protected Vector2 endPoint;

    private readonly List<Vector2> pointListTemp = [];
    private readonly Action endDash;
    private RecallActionScript? recall;
    private HealthBehaviour? hero;
    private int dash;

    protected HeroDodgeBehaviour() => endDash = StopRunning;

    /// <summary>He has dodged a blow and is about to dash.</summary>
    public bool IsReadyToRun { get; private set; }

    public bool IsDashing { get; private set; }

    protected Vector2 Place => Transform.Position.ToVector2();

    /// <summary>World units per second.</summary>
    protected abstract float DashSpeed { get; }

    /// <summary>He finishes what a power has him do; everything else that is less important than a dodge has to wait.</summary>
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

    /// <summary>Whether he could dodge now.</summary>
    protected virtual bool DodgeIsAvailable() =>
        IsActiveAndEnabled && health != null && health.IsAlive() && dodgeEnabled && cooldown.IsFull() && !IsReadyToRun && !isActive;

    /// <summary>Chooses where to dash; false if there is no way out.</summary>
    protected abstract bool FindEndPoint(SceneObject? attacker);

    /// <summary>The place itself, or one on a ring around it where he can stand.</summary>
    protected bool FindValidDodgePosition(Vector2 centre, out Vector2 position)
    {
        position = centre;
        return world != null && (world.IsValidPosition(centre) || world.FindValidPositionInCircle(centre, RingRadius, RingPoints, pointListTemp, out position));
    }

    /// <summary>Away from a place, as far as a dash goes.</summary>
    protected Vector2 AwayFrom(Vector2 place)
    {
        var way = Place - place;
        return way.LengthSquared() > 0 ? Place + Vector2.Normalize(way) * dashOffsetRange.maxRange : Place;
    }

    /// <summary>What stops a dash from outside: his order stands, or he is gone.</summary>
    protected virtual void Interrupt()
    {
        if (isActive) StopRunning();
        else if (IsReadyToRun) OnStopRunning();
    }

    private void TryToDodge(HealthBehaviour.HealthEvent blow)
    {
        if (!DodgeIsAvailable() || !FindEndPoint(blow.damageData.Source)) return;
        IsReadyToRun = true;
        blow.damageData.damage = 0;
    }

    private void OnOrder(Vector2 place) => Interrupt();

    private void OnRecall(SceneObject hero) => Interrupt();

    private void OnDeath(HealthBehaviour hero) => Interrupt();
}
