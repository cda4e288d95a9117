using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>
/// Fires missiles in pairs: the right cannon first, a little later the left one. Each missile leaves at the event of its
/// cannon's clip. A pair may be a special one, for targets on the ground only.
/// </summary>
public class GenericTwoCannonRangeAttackScript : RangeAttackBehaviour
{
    protected const int NoSpecial = -1;

    /// <summary>Gone with the tower's death.</summary>
    public List<SceneObject> cannons = [];

    /// <summary>The right cannon and the left one. A player beside each names its clip.</summary>
    public List<SpriteAnimator> animators = [];

    /// <summary>Where the missile of each starts, from the tower, with the height.</summary>
    public List<Vector3> attackPositions = [];

    public Template rocketTemplate = null!;

    /// <summary>Seconds from the right missile to the left cannon.</summary>
    public float rocketsFireDelay = 0.25f;

    /// <summary>The right cannon has fired, the left one hasn't.</summary>
    protected bool waitingSecondAttack;

    /// <summary>Of the pair for which a target was looked for last.</summary>
    protected int nextSpecial = NoSpecial;

    protected TowerSpecialsController? specialsController;

    private readonly List<Clip> attackClips = [];
    private Action fireLeft = null!; // made once
    private HealthBehaviour? health;
    private MovementSpaceType targetSpace;

    public override TargetableBehaviour? FindBestTarget(Range range, Vector2 rangeCenter)
    {
        nextSpecial = GetNextSpecial();
        var target = base.FindBestTarget(range, rangeCenter);
        if (target != null || nextSpecial == NoSpecial) return target;
        nextSpecial = NoSpecial;
        return base.FindBestTarget(range, rangeCenter);
    }

    /// <summary>The damage comes with the missiles.</summary>
    public override bool Fire()
    {
        fireCount++;
        return true;
    }

    public override void FireTarget()
    {
        base.FireTarget();
        PlayAttack(0);
    }

    public override void OnConfiguration(Settings.Configuration configuration)
    {
        base.OnConfiguration(configuration);
        targetSpace = searcherParams.movementTargetType;
    }

    public override void OnPooled()
    {
        base.OnPooled();
        (nextSpecial, waitingSecondAttack) = (NoSpecial, false);
        foreach (var animator in animators) animator.StopAndRewind();
    }

    /// <summary>None, unless it has some.</summary>
    protected virtual int GetNextSpecial() => NoSpecial;

    protected virtual void SpawnRocket(Vector3 startOffset) => SpawnDefaultRocket(startOffset);

    protected virtual void SpawnDefaultRocket(Vector3 startOffset)
    {
        var rocket = Launch(rocketTemplate, startOffset);
        if (rocket == null) return;
        rocket.Get<MissileDamageScript>()!.Configure(Object, damage, targetable!.EnemyPlayers, damageModifier);
    }

    /// <summary>Sends a missile that climbs first after the target.</summary>
    protected SceneObject? Launch(Template template, Vector3 startOffset)
    {
        var rocket = PoolManager.Spawn(template);
        if (rocket == null) return null;
        rocket.Get<SequentialMissileLauncherScript>()!.Fire(GetStart(startOffset), attackTarget.GetTargetPosition(), attackTarget, Vector3.Zero);
        return rocket;
    }

    protected Vector3 GetStart(Vector3 offset) => Transform.Position with { Z = 0 } + offset;

    protected override void UpdateSearcherParams()
    {
        base.UpdateSearcherParams();
        searcherParams.movementTargetType = nextSpecial == NoSpecial ? targetSpace : MovementSpaceType.Ground;
    }

    /// <summary>Its cannons move by themselves.</summary>
    protected override void UpdateAnimation() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        fireLeft = () => PlayAttack(1);
        targetSpace = searcherParams.movementTargetType;
        specialsController = Get<TowerSpecialsController>();
        foreach (var animator in animators)
            attackClips.Add(SpriteCache.Instance.GetAnimation(animator.Get<NamedAnimationPlayer>()!.animationName));
        health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(_ => ShowCannons(false));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowCannons(true);
        foreach (var animator in animators) animator.FrameEvent.Add(HandleFrameEvent);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        foreach (var animator in animators) animator.FrameEvent.Remove(HandleFrameEvent);
    }

    /// <summary>Seconds that the clip of the first cannon takes.</summary>
    protected float AttackClipDuration => attackClips.Count == 0 ? 0 : attackClips[0].Duration;

    private void ShowCannons(bool shown)
    {
        foreach (var cannon in cannons) cannon.SetActive(shown);
    }

    private void PlayAttack(int cannon)
    {
        if (IsAlive) animators[cannon].PlayFromFrame(attackClips[cannon], 0);
    }

    private void HandleFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        var cannon = animators.IndexOf(animator);
        if (!IsAlive || clip != attackClips[cannon]) return;
        SpawnRocket(attackPositions[cannon]);
        waitingSecondAttack = cannon == 0;
        if (waitingSecondAttack) Work.Call(this, rocketsFireDelay, fireLeft);
        else nextSpecial = NoSpecial;
    }
}
