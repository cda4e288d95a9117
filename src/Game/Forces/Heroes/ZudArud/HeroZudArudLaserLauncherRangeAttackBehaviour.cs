using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Heroes;

/// <summary>The end of the pole. While it is open, it fires one shot after the other, each at a random enemy in front of the hero.</summary>
public sealed class HeroZudArudLaserLauncherRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    /// <summary>The hero's sprite.</summary>
    public Sprite newSprite = null!;

    [NotAuthored] public bool launcherEnabled;

    private readonly CustomAttack attack = new();
    private readonly List<TargetableBehaviour> validTargets = [];

    public override void RunPassive()
    {
        base.RunPassive();
        attack.Update(Time.Delta);
    }

    public override TargetableBehaviour? FindBestTarget(Range range, Vector2 rangeCenter)
    {
        validTargets.Clear();
        foreach (var target in attack.Targets)
            if (IsInFront(target) && attack.ValidateTarget(target)) validTargets.Add(target);
        return validTargets.Count == 0 ? null : validTargets[Rng.Range(0, validTargets.Count)];
    }

    public override bool Fire() => launcherEnabled && base.Fire();

    protected override Vector2 SetFlip(Vector2 offset) => newSprite.FlipX ? offset with { X = -offset.X } : offset;

    /// <summary>The damage counts as the hero's own, including everything that strengthens him.</summary>
    protected override void ConfigureProjectileDamage(SceneObject projectile, bool targetGround)
    {
        base.ConfigureProjectileDamage(projectile, targetGround);
        projectile.Get<ProjectileDamageScript>()!.damageSource = targetable!.Object;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        damageModifier = targetable!.Get<DamageModifierBehaviour>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        attack.Init(targetSearcher, targetable!.Transform);
        attack.searcherParameters.Configure(searcherParams);
        attack.range.SetRange(range);
    }

    private bool IsInFront(TargetableBehaviour target) => newSprite.FlipX == target.GetPosition().X <= Transform.Position.X;
}
