using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>He flies wherever he is told to for a fixed time, and burns the enemies below. With an upgrade, he lands on them.</summary>
public sealed partial class HeroDuzevuBurnAttackActionBehaviour : HeroDuzevuTravelActionBehaviour
{
    private const float BehindHim = 5;

    [NameOf("clip")] public string hoverDownSlamAnimationName = "hero_duzevu_hover_down_slam";
    [NameOf("sound")] public string slamSoundName = "";
    public Template areaEffectTemplate = null!;
    public Template? stunModifierEffectTemplate;

    private readonly Accumulator durationCooldown = new() { total = 2 };
    [Setting("special_burn.power1KongStyle.damage?")] private readonly Damage specialSlamDamage = new();
    private readonly List<TargetableBehaviour> tmpTargets = [];
    private readonly Action<BaseStunModifier> stunModifierConfigurator;
    private PoolableStructReference<HeroDuzevuBurnAreaEffectDamage> areaEffect;
    private AudioHandlerSoundGroup slamSound = null!;
    private Clip hoverDownSlamAnimationClip = null!, hoverDownDefaultAnimationClip = null!;
    [Setting("special_burn.power1KongStyle.enabled", false)] private bool power1KongStyle;
    [Setting("special_burn.power2BoostedEngine.enabled", false)] private bool power2BoostedEngine;
    [Setting("special_burn.power1KongStyle.stunModifierDuration?")] private float stunModifierDuration;

    [Setting("special_burn.areaRange?")] private float areaRange = 100;
    [Setting("special_burn.fireModifierDuration?")] private float fireModifierDuration = 0.5f;
    [Setting("special_burn.fireModifierTotalDamage?")] private float fireModifierTotalDamage = 50;
    [Setting("special_burn.fireModifierDamageType?")] private DamageType fireModifierDamageType = DamageType.True;
    [Setting("special_burn.fireModifierTargetType?")] private TargetType fireModifierTargetType = TargetType.Unit;
    [Setting("special_burn.fireAreaMovementSpaceType?")] private MovementSpaceType fireAreaMovementSpaceType;

    public HeroDuzevuBurnAttackActionBehaviour() =>
        stunModifierConfigurator = stun => stun.Configure(stunModifierEffectTemplate, stunModifierDuration);

    public override bool IsBurn => true;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    /// <summary>From the take-off to the landing.</summary>
    public bool IsBurning => IsTraveling || isActive;

    /// <summary>False until he has left the ground.</summary>
    public bool HasBurned { get; private set; }

    /// <summary>Not while he is taking off or landing.</summary>
    public bool CanInvoke() => !stateController.IsPlayingTransition;

    public void StartPower(float duration)
    {
        durationCooldown.total = duration;
        HasBurned = false;
        hoverDownAnimationClip = power1KongStyle ? hoverDownSlamAnimationClip : hoverDownDefaultAnimationClip;
        var isUnderWay = changeRallyPoint.HasOrder;
        if (!isUnderWay) changeRallyPoint.Stop();
        if (!stateController.IsOnFloor)
        {
            OnHoverUpCompleted();
            return;
        }
        performLastChangeRallyPoint = isUnderWay;
        RequestTravel();
    }

    /// <summary>He lands as soon as he can.</summary>
    public void StopPower() => RequestStopTravel();

    /// <summary>Ends immediately, because he has died or is called home.</summary>
    public void EndPower()
    {
        if (IsBurning) stateController.SetOnFloor();
    }

    public override void RunPassive()
    {
        base.RunPassive();
        if (!IsTraveling) return;
        durationCooldown.Increase(Time.Delta);
        if (durationCooldown.IsFull()) StopPower();
        else UpdateAreaEffect();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        hoverDownDefaultAnimationClip = hoverDownAnimationClip;
        hoverDownSlamAnimationClip = SpriteCache.Instance.GetAnimation(hoverDownSlamAnimationName);
        slamSound = new AudioHandlerSoundGroup(slamSoundName);
        animator.FrameEvent.Add(HandleAnimationEvent);
    }

    protected override void OnDestroy()
    {
        animator.FrameEvent.Remove(HandleAnimationEvent);
        base.OnDestroy();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        DestroyAreaEffect();
    }

    /// <summary>Always false, because only the time ends this flight.</summary>
    protected override bool IsArrived() => false;

    /// <summary>During this power, he flies even short distances. Otherwise the normal flight handles the order.</summary>
    protected override void OnChangeRallyPointRequest(ChangeRallyPointRequestData request)
    {
        if (IsBurning) changeRallyPoint.PerformChangeRallyPoint();
    }

    protected override void OnHoverUpCompleted()
    {
        base.OnHoverUpCompleted();
        HasBurned = true;
        durationCooldown.Deplete();
        CreateArea();
    }

    protected override void OnFloor()
    {
        if (IsTraveling) DestroyAreaEffect(); // he was brought down early
        base.OnFloor();
    }

    private void CreateArea()
    {
        DestroyAreaEffect();
        var area = PoolManager.Spawn(areaEffectTemplate);
        if (area == null) return;
        var fire = area.Get<HeroDuzevuBurnAreaEffectDamage>()!;
        areaEffect.Reference = fire;
        UpdateAreaEffect();
        fire.SetBoostEngineEnabled(power2BoostedEngine);
        fire.Init(new GenericAreaDamageConfiguration
        {
            duration = durationCooldown.total,
            range = areaRange,
            totalDamage = fireModifierTotalDamage,
            modifierDuration = fireModifierDuration,
            damageType = fireModifierDamageType,
            damageSource = Object,
            targetPlayers = targetable.EnemyPlayers,
            targetType = fireModifierTargetType,
            movementSpace = fireAreaMovementSpaceType,
            damageRangeType = RangeType.Melee,
        });
    }

    private void UpdateAreaEffect()
    {
        var fire = areaEffect.Reference;
        if (fire == null) return;
        var place = targetable.GetPosition();
        place.X += animator.Sprite!.FlipX ? BehindHim : -BehindHim;
        fire.Transform.Position = place.ToVector3();
    }

    private void DestroyAreaEffect()
    {
        var fire = areaEffect.Reference;
        areaEffect.Reference = null;
        if (fire != null && fire.IsActiveAndEnabled) fire.FinishEffect();
    }

    private void HandleAnimationEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (isActive && power1KongStyle && clip == hoverDownSlamAnimationClip) SlamAttack();
    }

    private void SlamAttack()
    {
        slamSound.Play(Transform);
        var place = targetable.GetPosition();
        Utils.DoDamage(Object, place.ToVector3(), new DamageParameter { targetPlayers = targetable.EnemyPlayers, damage = specialSlamDamage, bleed = true });
        StunEnemies(place);
    }

    private void StunEnemies(Vector2 place)
    {
        tmpTargets.Clear();
        Utils.CollectTargetsInArea(targetable.EnemyPlayers, new TargetsFilter
        {
            areaCenter = place,
            range = specialSlamDamage.areaDamageRange,
            targets = tmpTargets,
            movementSpaceType = specialSlamDamage.considerAllMovementSpace ? MovementSpaceType.All : MovementSpaceType.Ground,
            targetType = TargetType.All,
        });
        foreach (var target in tmpTargets) ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.HeroDuzevuSlamAttackStun, stunModifierConfigurator);
        tmpTargets.Clear();
    }
}
