using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// A broad sword that also hits the enemies in front of him. With an upgrade, it deals much more damage to enemies that his ghosts have
/// marked.
/// </summary>
public sealed partial class HeroParagonMeleeAttackBehaviour : RangeAttackMeleeEventBehaviour, TargetSearcherValidator
{
    private const int Circles = 3;

    /// <summary>
    /// The areas that his sword hits when he looks to the right: a wide circle and two small ones. Units in two of them are hit twice.
    /// </summary>
    public List<Vector2> hitCenters = [];
    public readonly Range hitCenterRangeBig = new(0, 105);
    public readonly Range hitCenterRangeSmall = new(0, 50);
    public int maxDamagedTargets = 10;

    /// <summary>Shown at each hit. Drawn for the right side.</summary>
    public List<ProjectileParticleConfiguration> attackEffectsParticleConfig = [];
    public float effectsHeight = 30;

    [NameOf("clip")] private const string EnemyHit = "hero_paragon_attack_slash";
    [NameOf("clip")] private const string Critical = "hero_paragon_critical";

    [Setting("areaEffectDamage.damage?")] private readonly Damage areaEffectDamage = new();
    [Setting("areaEffectDamage.damage?")]
    private readonly TargetSearcherParams searcherParamsForEffect = new() { targetAllianceType = PlayerAllianceType.Enemy };
    private readonly ClosestTargetSearcher searcher = new();
    private readonly List<TargetableBehaviour> targets = [];
    private TargetableBehaviour? targetHit;
    private Sprite? body;
    [Setting("special_ghosts.specialCritical.enabled", false)] private bool specialGhostCriticalEnabled;
    [Setting("special_ghosts.specialCritical.chance")] private int specialGhostCriticalChance;
    [Setting("special_ghosts.specialCritical.criticalMultiplier")] private float specialGhostCriticalMultiplier;

    private int Facing => body != null && body.FlipX ? -1 : 1;

    public static bool IsReadyToCrit(TargetableBehaviour? target) =>
        target != null && target.modifiers != null && target.modifiers.GetModifier(HeroParagonGhostsController.Mark) != null;

    public override void DoDamage(TargetableBehaviour? target)
    {
        var isCritical = specialGhostCriticalEnabled && IsReadyToCrit(target);
        if (isCritical) (damage.criticalChance, damage.criticalMultiplier) = (specialGhostCriticalChance, specialGhostCriticalMultiplier);
        base.DoDamage(target);
        if (isCritical) (damage.criticalChance, damage.criticalMultiplier) = (0, 2);
        targetHit = target;
        Sweep();
        ShowBlow();
        if (target != null) ShowHit(target, isCritical ? Critical : EnemyHit);
        targetHit = null;
    }

    /// <summary>Only targets in front of him that haven't been hit yet.</summary>
    public bool IsValidTarget(TargetableBehaviour target) =>
        target != targetHit && targets.Count < maxDamagedTargets && (target.GetPosition().X - GetPosition().X) * Facing >= 0;

    protected override void OnCreate()
    {
        base.OnCreate();
        body = animator.Sprite;
        searcher.Init();
        (searcherParamsForEffect.source, searcherParamsForEffect.validator) = (targetable, this);
        if (hitCenters.Count < Circles) Log.Error($"{Object.Name}: hitCenters has {hitCenters.Count} of {Circles} places.", this);
    }

    private void Sweep()
    {
        targets.Clear();
        for (var i = 0; i < hitCenters.Count; i++)
            searcher.CollectValidTargets(searcherParamsForEffect, i == 0 ? hitCenterRangeBig : hitCenterRangeSmall, Before(hitCenters[i]), targets);
        foreach (var target in targets) ShowHit(target, EnemyHit);
        Utils.DoDamageToTargets(GetPosition(), Object, areaEffectDamage, bleed: false, targets, disableAnimation: false);
        targets.Clear();
    }

    private void ShowBlow()
    {
        var place = new Vector3(GetPosition(), effectsHeight);
        foreach (var effect in attackEffectsParticleConfig)
            if (ParticleSystem.Instance.Spawn(Object, place, Vector3.UnitX, effect, 1) is { Exists: true } shown) shown.sprite!.FlipX = Facing < 0;
    }

    private void ShowHit(TargetableBehaviour target, string clip)
    {
        if (world != null && world.EffectsController is { } effects) effects.ShowClip(clip, target.GetTargetPoint());
    }

    private Vector2 Before(Vector2 offset) => GetPosition() + offset with { X = offset.X * Facing };
}
