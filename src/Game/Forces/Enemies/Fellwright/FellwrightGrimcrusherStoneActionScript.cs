using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Sleeps as a boulder until a stage wakes it. Until then, no one can see, mark or hurt it.</summary>
public sealed class FellwrightGrimcrusherStoneActionScript : ActionBehaviour, Poolable
{
    [NameOf("sprite")] private const string FirstPicture = "fellwright_grimcrusher_0001";

    [NameOf("sprite")] public List<string> rockSpriteNames = ["fellwright_grimcrusher_rocks_0001", "fellwright_grimcrusher_rocks_0002"];
    [NameOf("clip"), EndAwaited] public string wakeupClipName = "";
    [NameOf("sound")] public string rockSoundName = "";
    public Template grimcrusherStoneTemplate = null!;

    private readonly Action startWaking;
    private readonly Action<SpriteAnimator, Clip> onCompleted;
    private SpriteAnimator animator = null!;
    private Sprite sprite = null!;
    private HealthBehaviour health = null!;
    private TargetableBehaviour targetable = null!;
    private NavMovementBehaviour movement = null!;
    private IAudiable? rockSound;
    private Clip? wakeupClip;
    private FellwrightGrimcrusherBreakableStoneScript? stone; // only set while it sleeps
    private bool init, isCalled, isGettingUp;

    public FellwrightGrimcrusherStoneActionScript() => (startWaking, onCompleted) = (StartWaking, OnCompleted);

    public bool IsAsleep => stone != null;

    private Vector2 Place => Transform.Position.ToVector2();

    public void WakeUp() => WakeUp(null, 0);

    public void WakeUp(float delay) => WakeUp(null, delay);

    /// <summary>When it is awake, it guards the zone if one is given. Further calls have no effect.</summary>
    public void WakeUp(string? patrolZoneId, float delay)
    {
        if (!Enabled || stone == null || isCalled) return;
        isCalled = true;
        if (!Object.ActiveSelf) Object.SetActive(true);
        if (!string.IsNullOrEmpty(patrolZoneId) && Get<PatrolZoneAIActionBehaviour>() is { } zone) zone.SetPatrolZoneId(patrolZoneId);
        if (delay > 0) Work.Call(this, delay, startWaking);
        else StartWaking();
    }

    /// <summary>
    /// Runs once in each life, by default at the beginning. Stages that switch their sleepers off until they are needed call it earlier.
    /// </summary>
    public void FallAsleep()
    {
        if (init) return;
        init = true;
        var boulder = PoolManager.Spawn(grimcrusherStoneTemplate);
        if (boulder == null) return; // the scene is ending
        stone = boulder.Get<FellwrightGrimcrusherBreakableStoneScript>()!;
        stone.Configure(Place, rockSpriteNames[Rng.Range(0, rockSpriteNames.Count)]);
        wakeupClip = SpriteCache.Instance.GetAnimation(wakeupClipName);
        sprite.Handle = SpriteCache.Instance.GetSprite(FirstPicture);
        sprite.Enabled = false;
        targetable.SetNotSelectable();
        targetable.Enabled = false;
        health.SetInvulnerable(true);
        movement.CanMove = false;
        movement.Enabled = false;
        isActive = true;
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    /// <summary>Keeps the boulder at the sleeper's position.</summary>
    public override void RunPassive()
    {
        if (stone != null && stone.Transform.Position.ToVector2() != Place) stone.Configure(Place, "");
    }

    public override bool Run() => isActive && health.IsAlive();

    /// <summary>A grimcrusher that is interrupted while getting up is awake immediately. One that is still asleep stays asleep.</summary>
    public override void OnStopRunning()
    {
        if (isGettingUp) JoinTheFight();
    }

    public void OnSpawned() => FallAsleep();

    /// <summary>It can also be removed from the field while it sleeps.</summary>
    public void OnPooled()
    {
        if (stone != null) PoolManager.ReturnToPoolOrDestroy(stone.Object);
        stone = null;
        if (isGettingUp) animator.Completed.Remove(onCompleted);
        init = isCalled = isGettingUp = false;
    }

    protected override void OnCreate()
    {
        animator = GetInChildren<SpriteAnimator>()!;
        sprite = animator.Sprite!;
        health = Get<HealthBehaviour>()!;
        targetable = Get<TargetableBehaviour>()!;
        movement = Get<NavMovementBehaviour>()!;
        rockSound = new AudioHandlerSoundGroup(rockSoundName);
    }

    protected override void OnStart() => FallAsleep();

    private void StartWaking()
    {
        stone!.BreakApart();
        stone = null; // from now on, it belongs to the pool
        isGettingUp = true;
        sprite.FlipX = Rng.Range(-1, 1) < 0;
        sprite.Enabled = true;
        targetable.SetSelectable();
        health.SetInvulnerable(false);
        movement.Enabled = true;
        rockSound?.Play(Transform);
        animator.Completed.Add(onCompleted);
        animator.Play(wakeupClip!);
    }

    private void OnCompleted(SpriteAnimator player, Clip clip)
    {
        if (clip == wakeupClip) JoinTheFight();
    }

    private void JoinTheFight()
    {
        animator.Completed.Remove(onCompleted);
        isGettingUp = isActive = false;
        targetable.Enabled = true;
        movement.CanMove = true;
    }
}
