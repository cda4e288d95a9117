using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>The special pairs: rockets that burst into several bombs, and bombs that leave burning ground.</summary>
public sealed partial class TowerRocketRangeAttackScript : GenericTwoCannonRangeAttackScript
{
    public const int SPECIAL_CLUSTER = 0, SPECIAL_NAPALM = 1;

    [Carries(typeof(TowerRocketClusterLauncherScript))] public Template rocketClusterTemplate = null!;

    [Carries(typeof(TowerRocketNapalmBombScript))] public Template rocketNapalmTemplate = null!;

    [Setting("special1?.clusterBombCount?", Into = "bombCount")] private readonly ClusterLoad cluster = new();
    private readonly Damage napalmDamage = new();
    [Setting("special2?.napalmFire?.fireFloorRange?", Into = "range")]
    [Setting("special2?.napalmFire?.fireFloorDuration?", Into = "duration")]
    [Setting("special2?.napalmFire?.fireFloorDamageType?", Into = "damageType")]
    private GenericAreaDamageConfiguration napalmFire = new()
    {
        range = 90, duration = 5, modifierDuration = 3, totalDamage = 1000, damageType = DamageType.Fire,
    };
    private int lastSpecial = NoSpecial; // the one of the last missile
    private IAchievement? achievementMissiles;

    public void UpgradeSpecialCluster(Configuration special, int level)
    {
        cluster.stunDuration = special.GetFloatFromArray("clusterStunDuration", level);
        cluster.stunRange = special.GetFloatFromArray("clusterStunRange", level);
        SetDamage(cluster.damage, special.GetConfiguration("clusterBombDamage"), level);
    }

    public void UpgradeSpecialNapalm(Configuration special, int level)
    {
        SetDamage(napalmDamage, special.GetConfiguration("napalmDamage"), level);
        if (special.GetConfiguration("napalmFire", null) is not { } fire) return;
        napalmFire.modifierDuration = fire.GetFloatFromArray("fireModifierDuration", level);
        napalmFire.totalDamage = fire.GetFloatFromArray("fireModifierTotalDamage", level);
    }

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        ReadSettings(configuration);
        if (configuration.GetConfiguration("special1", null) is { } first)
        {
            ConfigurationUtils.ConfigureDamage(first, cluster.damage, null, "clusterBombDamage");
            UpgradeSpecialCluster(first, 0);
        }
        if (configuration.GetConfiguration("special2", null) is not { } second) return;
        ConfigurationUtils.ConfigureDamage(second, napalmDamage, null, "napalmDamage");
        UpgradeSpecialNapalm(second, 0);
    }

    public override void OnPooled()
    {
        base.OnPooled();
        lastSpecial = NoSpecial;
    }

    /// <summary>Both missiles of a pair have the same type.</summary>
    protected override int GetNextSpecial()
    {
        if (waitingSecondAttack) return lastSpecial;
        return specialsController != null && specialsController.GetAvailableSpecial() is var next and (SPECIAL_CLUSTER or SPECIAL_NAPALM) ? next : NoSpecial;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        achievementMissiles = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_ROCKET_TOWER_MISSILES);
    }

    protected override void SpawnDefaultRocket(Vector3 startOffset)
    {
        base.SpawnDefaultRocket(startOffset);
        achievementMissiles?.IncrementProgress(1);
    }

    protected override void SpawnRocket(Vector3 startOffset)
    {
        if (!waitingSecondAttack)
        {
            lastSpecial = nextSpecial;
            if (nextSpecial != NoSpecial) specialsController!.ConsumeSpecial(nextSpecial);
        }
        switch (lastSpecial)
        {
            case SPECIAL_CLUSTER: SpawnCluster(startOffset); break;
            case SPECIAL_NAPALM: SpawnNapalm(startOffset); break;
            default: SpawnDefaultRocket(startOffset); break;
        }
    }

    private static void SetDamage(Damage damage, Configuration block, int level)
    {
        damage.minDamage = block.GetFloatFromArray("minDamage", level);
        damage.maxDamage = block.GetFloatFromArray("maxDamage", level);
    }

    private void SpawnCluster(Vector3 startOffset)
    {
        var rocket = Launch(rocketClusterTemplate, startOffset);
        if (rocket == null) return;
        cluster.damageSource = Object;
        cluster.targetTeams = targetable!.EnemyPlayers;
        rocket.Get<TowerRocketClusterLauncherScript>()!.ConfigureCluster(cluster);
    }

    private void SpawnNapalm(Vector3 startOffset)
    {
        var o = PoolManager.Spawn(rocketNapalmTemplate);
        if (o == null) return;
        o.Get<ProjectileDamageScript>()!.Configure(Object, napalmDamage, targetable!.EnemyPlayers, damageModifier);
        var bomb = o.Get<TowerRocketNapalmBombScript>()!;
        napalmFire.damageSource = Object;
        bomb.ConfigureFire(napalmFire);
        bomb.Fire(GetStart(startOffset), attackTarget.GetGroundTargetPosition());
    }
}
