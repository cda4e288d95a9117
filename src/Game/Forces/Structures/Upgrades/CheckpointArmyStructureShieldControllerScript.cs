using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>Sells a shield that covers the refinery and the towers around it, including those built later.</summary>
public sealed partial class CheckpointArmyStructureShieldControllerScript : UpgradeableBase
{
    public Template? shieldModFxTemplate;

    private readonly Accumulator applyShieldReload = new() { total = 0.2f };
    private float[] cooldowns = [], hitPoints = [], regenPerSecond = [];
    [Setting("shield.hitpointsMultiplier", 1)] private float hitpointsMultiplier = 1;
    [Setting("shield.invulnerableTime")] private float invulnerableTime;
    private CheckpointArmyStructureScript armyStructure = null!;

    protected override string UserAction => UserActions.STRUCTURES_ADDON_SHIELD;

    /// <summary>Upgrades a shield with a lower level. One with the same level isn't changed.</summary>
    public void AddShield(SceneObject protectedObject)
    {
        var modifiers = protectedObject.Get<ModifiersBehaviour>();
        if (modifiers == null || GetLevel() == 0) return;
        var bought = GetLevel() - 1;
        var configuration = new ShieldModifierConfiguration
        {
            shieldHitpoints = AtLevel(hitPoints, bought) * hitpointsMultiplier,
            reloadShieldCooldown = AtLevel(cooldowns, bought),
            regenPerSeconds = AtLevel(regenPerSecond, bought),
            invulnerableTime = invulnerableTime,
            level = bought,
        };
        if (modifiers.GetModifier(nameof(ShieldModifier)) is ShieldModifier standing) standing.Reconfigure(configuration);
        else modifiers.AddModifier<ShieldModifier>(nameof(ShieldModifier)).Configure(shieldModFxTemplate, configuration);
    }

    public override void OnPooled()
    {
        base.OnPooled();
        applyShieldReload.Deplete();
    }

    public override void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("shield");
        cooldowns = ReadLevels(block, "cooldowns");
        hitPoints = ReadLevels(block, "hitPoints");
        regenPerSecond = ReadLevels(block, "regenPerSecond");
        ConfigureLevels(block, block.GetItemsCount<float>("costs"));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        armyStructure = Get<CheckpointArmyStructureScript>()!;
    }

    protected override void OnUpgraded() => AddShield(Object);

    protected override void OnPhysicsStep()
    {
        applyShieldReload.Increase(Time.Delta);
        if (GetLevel() == 0 || !applyShieldReload.IsFull()) return;
        applyShieldReload.Reset();
        foreach (var holder in armyStructure.towerHolders)
            if (holder.Tower is { Exists: true } tower && CanBeHurt(tower.GetHealth())) AddShield(tower.Object);
        AddShield(Object);
    }

    /// <summary>False during construction.</summary>
    private static bool CanBeHurt(HealthBehaviour? health) => health != null && health.Enabled && health.IsAlive();
}
