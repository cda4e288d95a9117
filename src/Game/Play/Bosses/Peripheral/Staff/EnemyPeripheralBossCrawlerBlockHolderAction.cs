using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>
/// Walks to tower sites, and stops now and then to let the crawler fight. Once there, it stays permanently, and nothing can hurt it
/// anymore.
/// </summary>
public sealed partial class EnemyPeripheralBossCrawlerBlockHolderAction : ActionBehaviour, Poolable
{
    public enum State { MovingToHolder, BlockingHolder }

    private const float SettlingSpeed = 4;

    public UnitModelSprite2dAnimator crawlerModel = null!;

    [Carries(typeof(EnemyPeripheralBossBlocker))] public Template blockerTemplate = null!;

    /// <summary>If there is already a blocker this close to its destination, it isn't needed there.</summary>
    public float checkForBlockerDistance = 25;

    /// <summary>It has arrived when it is this close.</summary>
    public float startBlockingHolderDistance = 50;

    [NameOf("sound")] public string blockHolderSoundName = "";

    [Setting("special_attack?.attackTime")] private readonly Accumulator movementRechargeCooldown = new() { total = 8 };
    [Setting("special_attack?.movementTime")] private readonly Accumulator movementTime = new() { total = 5 };

    private TargetableBehaviour targetable = null!;
    private BeyondHarmScript beyondHarm = null!;
    private NavMovementBehaviour movement = null!;
    private IAudiable blockHolderSound = null!;
    private State state;
    private Vector2 destination;
    private bool destinationSet;

    public Vector2 Destination => destination;
    public bool IsBlockingHolder => state == State.BlockingHolder;

    private bool IsTaken => EnemyPeripheralBlockerCache.Instance is { } blockers
        && blockers.GetNearBlocker(destination, checkForBlockerDistance) != null;

    public void MoveTo(Vector2 destination)
    {
        LeavePlace();
        this.destination = destination;
        destinationSet = true;
        movementRechargeCooldown.Fill();
    }

    public void TowerHolderReached()
    {
        var blocker = PoolManager.Spawn(blockerTemplate);
        if (blocker != null)
        {
            blocker.Transform.Place(destination.ToVector3());
            blocker.Get<EnemyPeripheralBossBlocker>()!.Init();
        }
        state = State.BlockingHolder;
        SetOnBattlefield(false);
        movement.SetDestination(destination);
        if (movement.movement != null) movement.movement.SpeedMultiplier = SettlingSpeed;
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override void RunPassive() => (isActive ? movementTime : movementRechargeCooldown).Increase(Time.Delta);

    public override bool Run()
    {
        if (state == State.BlockingHolder) return Settle();
        return isActive ? Walk() : SetOut();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        movement.StandStill();
    }

    public void OnPooled()
    {
        LeavePlace();
        destinationSet = false;
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        beyondHarm = Get<BeyondHarmScript>()!;
        movement = Get<NavMovementBehaviour>()!;
        blockHolderSound = new AudioHandlerSoundGroup(blockHolderSoundName);
        crawlerModel.Get<SpriteAnimator>()!.Completed.Add(OnClipCompleted);
    }

    /// <summary>The blocker that it planted there stays.</summary>
    private void LeavePlace()
    {
        if (state != State.BlockingHolder) return;
        state = State.MovingToHolder;
        SetOnBattlefield(true);
        if (movement.movement != null) movement.movement.SpeedMultiplier = 1;
    }

    private bool SetOut()
    {
        if (!destinationSet || !targetable.IsAlive() || !movementRechargeCooldown.IsFull() || !movement.CanMove || IsTaken) return false;
        movement.SetDestination(destination);
        movementRechargeCooldown.Reset();
        isActive = true;
        return true;
    }

    private bool Walk()
    {
        if (movementTime.IsFull())
        {
            movementTime.Reset();
            StopRunning();
            return false;
        }
        if (IsTaken)
        {
            StopRunning();
            return false;
        }
        if (!movement.Move() && Utils.IsInRange(destination, Transform.Position.ToVector2(), startBlockingHolderDistance)) TowerHolderReached();
        return true;
    }

    private bool Settle()
    {
        if (IsPlaying(EnemyPeripheralBossCrawlerController.AnimationBlockHolder)
            || IsPlaying(EnemyPeripheralBossCrawlerController.AnimationBlockingHolder) || movement.Move()) return true;
        crawlerModel.Play(EnemyPeripheralBossCrawlerController.AnimationBlockHolder);
        crawlerModel.LookRight();
        blockHolderSound.Play(Transform);
        return true;
    }

    private bool IsPlaying(int animation) => crawlerModel.IsPlaying(animation);

    private void SetOnBattlefield(bool on)
    {
        targetable.CanBeTarget = targetable.CanAttack = on;
        targetable.CanReceiveModifier = on;
        targetable.Enabled = on;
        beyondHarm.Enabled = !on;
        targetable.health!.Invulnerable = !on;
        targetable.health.LifebarVisible = on;
        var walker = movement.GetNavMovement();
        walker.PathfindingEnabled = walker.RelocateEnabled = on;
    }

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (state == State.BlockingHolder && ReferenceEquals(clip, crawlerModel.GetAnimation(EnemyPeripheralBossCrawlerController.AnimationBlockHolder)))
            crawlerModel.Play(EnemyPeripheralBossCrawlerController.AnimationBlockingHolder);
    }
}
