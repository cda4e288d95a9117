using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>
/// Fires missiles in pairs: first the right cannon, and then the left one. Each missile starts at an event of its cannon's clip. A
/// pair can be a special one, which is only for targets on the ground.
/// </summary>
public class GenericTwoCannonRangeAttackScript : RangeAttackBehaviour
{
    protected const int NoSpecial = -1;

    /// <summary>Removed when the tower is destroyed.</summary>
    public List<SceneObject> cannons = [];

    /// <summary>The right and the left cannon. A clip player on the same object names the clip.</summary>
    public List<SpriteAnimator> animators = [];

    /// <summary>The starting points of the missiles, relative to the tower and including the height.</summary>
    public List<Vector3> attackPositions = [];

    public Template rocketTemplate = null!;

    /// <summary>Seconds between the two cannons.</summary>
    public float rocketsFireDelay = 0.25f;

    /// <summary>Whether only the right cannon has fired.</summary>
    protected bool waitingSecondAttack;

    /// <summary>The special of the pair for the latest target search.</summary>
    protected int nextSpecial = NoSpecial;

    protected TowerSpecialsController? specialsController;

    private readonly List<Clip> attackClips = [];
    private Action fireLeft = null!; // created once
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

    /// <summary>The damage is dealt by the missiles.</summary>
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

    /// <summary>Returns no special; subclasses can have some.</summary>
    protected virtual int GetNextSpecial() => NoSpecial;

    protected virtual void SpawnRocket(Vector3 startOffset) => SpawnDefaultRocket(startOffset);

    protected virtual void SpawnDefaultRocket(Vector3 startOffset)
    {
        var rocket = Launch(rocketTemplate, startOffset);
        if (rocket == null) return;
        rocket.Get<MissileDamageScript>()!.Configure(Object, damage, targetable!.EnemyPlayers, damageModifier);
    }

    /// <summary>Launches a missile that climbs first and then follows the target.</summary>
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

    /// <summary>The cannons are animated separately.</summary>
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

    /// <summary>The duration of the first cannon's clip in seconds.</summary>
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
