using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// Throws his projectiles in a fixed order: between normal shots, there is one that weakens everyone around its target, and the last one is
/// a net. Nets aren't used against flying targets, and weakening shots aren't used against buildings. They are kept for later.
/// </summary>
public sealed partial class HeroSparasRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    private const int FewestForWeakness = 5;

    /// <summary>A projectile that flies in an arc, with a <see cref="HeroSparasProjectileModifierScript"/>.</summary>
    public Template projectileWithNetTemplate = null!;

    [Carries(typeof(ProjectileActivateObjectOnHit))] public Template projectileWithWeaknessTemplate = null!;

    [Carries(typeof(AreaEffectWeaknessDelegate))] public Template weaknessAreaTemplate = null!;

    private readonly List<Template> projectileToThrowList = [];
    private readonly TargetsFilter netFilter = new() { movementSpaceType = MovementSpaceType.Ground, targetType = TargetType.Unit };
    private Template? usualTemplate;
    private int projectileIndex;
    [Setting("special_net.netDuration")] private float netDuration;
    [Setting("special_weakness.weaknessDuration")] private float weaknessDuration;
    [Setting("special_weakness.weaknessRange")] private float weaknessRange;
    [Setting("special_weakness.weaknessDamageMultiplier")] private float weaknessDamageMultiplier;
    [Setting("special_weakness.weaknessPlayer")] private int weaknessPlayer;
    [Setting("special_weakness.weaknessAllianceType")] private PlayerAllianceType weaknessAllianceType;
    [Setting("special_weakness.weaknessTargetType")] private TargetType weaknessTargetType;
    [Setting("special_weakness.weaknessMovementTargetType")] private MovementSpaceType weaknessMovementTargetType;

    /// <summary>Each life begins with a normal shot.</summary>
    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        ReadSettings(configuration);
        var net = configuration.GetConfiguration("special_net");
        usualTemplate ??= projectileTemplate;
        (projectileTemplate, projectileIndex) = (usualTemplate, 0);
        PlanShots(net.GetInt("netShotsToActivate"));
    }

    protected override void FireProjectile(Vector2 offset)
    {
        if (IsUseless(projectileTemplate))
        {
            projectileIndex = Before(projectileIndex); // the skipped projectile comes with the next shot
            projectileTemplate = projectileToThrowList[Before(projectileIndex)];
        }
        base.FireProjectile(offset);
    }

    protected override void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        base.OnProjectileFired(projectile, origin, destination);
        if (projectile.Get<ProjectileActivateObjectOnHit>() is { } carrier) LoadWeakness(carrier, destination);
        projectile.Get<ProjectileModifierBaseScript>()?.Configure(netDuration, netFilter);
        projectileTemplate = projectileToThrowList[projectileIndex];
        projectileIndex = (projectileIndex + 1) % projectileToThrowList.Count;
    }

    private void PlanShots(int netShotsToActivate)
    {
        projectileToThrowList.Clear();
        for (var i = 1; i < netShotsToActivate; i++) projectileToThrowList.Add(usualTemplate!);
        projectileToThrowList.Add(projectileWithNetTemplate);
        if (netShotsToActivate < FewestForWeakness) return;
        projectileToThrowList.RemoveAt(netShotsToActivate - 2);
        projectileToThrowList.Insert(netShotsToActivate - 4, projectileWithWeaknessTemplate);
    }

    private int Before(int index) => index == 0 ? projectileToThrowList.Count - 1 : index - 1;

    private bool IsUseless(Template shot)
    {
        var target = GetTarget();
        return target != null && (shot == projectileWithWeaknessTemplate && target.targetType == TargetType.Structure
            || shot == projectileWithNetTemplate && target.movementSpaceType == MovementSpaceType.Air);
    }

    private void LoadWeakness(ProjectileActivateObjectOnHit carrier, Vector3 destination)
    {
        var area = PoolManager.Spawn(weaknessAreaTemplate);
        if (area == null) return;
        area.Transform.Place(destination with { Z = 0 });
        var weakness = area.Get<AreaEffectWeaknessDelegate>()!;
        (weakness.weaknessDuration, weakness.weaknessDamageMultiplier) = (weaknessDuration, weaknessDamageMultiplier);
        var effect = weakness.areaEffect;
        effect.Duration = Utils.RATE_FIND_AREADAMAGE_TARGETS_TIME;
        effect.areaEffect.Range = weaknessRange;
        effect.areaEffect.TargetPlayerFlags = PlayersManager.GetAlliancePlayers(weaknessPlayer, weaknessAllianceType);
        effect.areaEffect.TargetType = weaknessTargetType;
        effect.areaEffect.MovementSpaceType = weaknessMovementTargetType;
        effect.Init();
        carrier.UseProjectilePosition = false; // the flask can burst in the air
        carrier.AddObjectToActivate(area);
    }
}
