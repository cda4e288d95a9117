using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Winds up, then dashes at its target and stops just in front of it. It can't be hurt on the way.</summary>
public sealed class FellwrightMindbaneDashBehaviour : ActionBehaviour, IConfigurationReceiver
{
    private const float WindUp = 0.23f;
    private const float Speed = 300;

    /// <summary>The longest detour around a rock at the end of a dash.</summary>
    private const float Detour = 80;

    [NameOf("clip")] public string dashClipName = "";
    [NameOf("sound")] public string dashSoundName = "";

    /// <summary>The trail of the dash.</summary>
    public ParticleConfigurationAsset? particleAsset;

    /// <summary>How far in front of its target a dash ends.</summary>
    public readonly Range dashOffsetRange = new(30, 60);

    /// <summary>The time between two dashes.</summary>
    public readonly Accumulator cooldown = new() { total = 3 };

    private readonly Range range = new();
    private readonly Accumulator findTargetCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private readonly Accumulator dashParticleCooldown = new() { total = 0.1f };
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParams = new() { checkStraightNavPath = true };
    private readonly AttackTarget target = new();
    private readonly Action dash, endDash;

    private SpriteAnimator animator = null!;
    private TargetableBehaviour targetable = null!;
    private NavMovementBehaviour? movement;
    private IAudiable? sound;
    private bool isAble, isInvulnerable;
    private int windUp, flight;

    public FellwrightMindbaneDashBehaviour() => (dash, endDash) = (PerformDash, StopRunning);

    /// <summary>True from the wind-up on.</summary>
    public bool IsDashing { get; private set; }

    private Vector2 Place => Transform.Position.ToVector2();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override void RunPassive()
    {
        if (IsDashing)
        {
            LeaveTrail();
            return;
        }
        cooldown.Increase(Time.Delta);
        findTargetCooldown.Increase(Time.Delta);
    }

    public override bool Run()
    {
        if (!isAble || !targetable.IsAlive()) return false;
        if (IsDashing) return true;
        if (!cooldown.IsFull() || !findTargetCooldown.IsFull()) return false;
        findTargetCooldown.Reset();
        target.SetTarget(targetable.CanAttack ? targetSearcher.FindTarget(searcherParams, range, Place) : null);
        if (!target.HasTarget()) return false;
        IsDashing = isActive = true;
        if (movement != null) movement.StandStill();
        FaceTarget();
        animator.Play(SpriteCache.Instance.GetAnimation(dashClipName));
        windUp = Work.Call(this, WindUp, dash);
        return true;
    }

    /// <summary>If a stun or its death stops the dash, it stays where it is and can be hurt again.</summary>
    public override void OnStopRunning()
    {
        base.OnStopRunning();
        Work.Cancel(windUp);
        Work.Cancel(flight);
        IsDashing = false;
        target.LoseTarget();
        if (!isInvulnerable) return;
        isInvulnerable = false;
        targetable.health!.SetInvulnerable(false);
    }

    public override void Reset()
    {
        base.Reset();
        cooldown.Deplete();
        findTargetCooldown.Deplete();
    }

    public void OnConfiguration(Configuration configuration)
    {
        isAble = false;
        if (configuration.GetConfiguration("dash", null) is not { } block) return;
        range.minRange = block.GetFloat("rangeMinimum");
        range.maxRange = block.GetFloat("rangeMaximum");
        cooldown.total = block.GetFloat("cooldown");
        isAble = true;
    }

    protected override void OnCreate()
    {
        animator = GetInChildren<SpriteAnimator>()!;
        targetable = Get<TargetableBehaviour>()!;
        movement = Get<NavMovementBehaviour>();
        sound = new AudioHandlerSoundGroup(dashSoundName);
        targetSearcher.Init();
        (searcherParams.source, searcherParams.transform) = (targetable, Transform);
    }

    private void PerformDash()
    {
        var prey = target.GetTarget();
        if (prey == null || !prey.IsAlive())
        {
            cooldown.Fill(); // the next dash can follow immediately
            StopRunning();
            return;
        }
        isInvulnerable = true;
        targetable.health!.SetInvulnerable(true);
        FaceTarget();
        cooldown.Reset();
        var end = FindEnd(prey.GetPosition());
        flight = Tween.Move(Object, new Vector3(end, Transform.Position.Z), Vector2.Distance(Place, end) / Speed).OnComplete(endDash);
        sound?.Play(Transform);
    }

    private Vector2 FindEnd(Vector2 prey)
    {
        var way = prey - Place;
        var end = way == Vector2.Zero ? prey : prey - Vector2.Normalize(way) * dashOffsetRange.Random();
        var world = UniqueGameObjects.GetWorld();
        return world == null || world.ValidatePosition(end, Detour, out end) ? end : Place;
    }

    private void FaceTarget()
    {
        if (animator.Sprite != null) animator.Sprite.FlipX = target.GetTargetPosition().X < Place.X;
    }

    private void LeaveTrail()
    {
        if (!dashParticleCooldown.IsDue(Time.Delta)) return;
        if (particleAsset == null) return;
        var trace = ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 }, Vector3.UnitX, particleAsset);
        if (trace != null && trace.sprite != null && animator.Sprite != null) trace.sprite.FlipX = animator.Sprite.FlipX;
    }
}
