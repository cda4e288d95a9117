using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Spits a lump of slime at a unit that is too far away to bite.</summary>
public sealed class LarvaRangedSpecialBehaviour : LobAbilityBehaviour, IConfigurationReceiver
{
    public int gravity = -900;

    /// <summary>How long the lump flies.</summary>
    public float t1 = 1.2f;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public void OnConfiguration(Configuration configuration)
    {
        abilityEnabled = false;
        if (configuration.GetConfiguration("rangeAttack", null) is not { } block) return;
        range.minRange = block.GetFloat("minRange");
        range.maxRange = block.GetFloat("maxRange");
        cooldown.total = block.GetFloat("cooldown");
        ConfigurationUtils.ConfigureDamage(block, projectileDamage, Search);
        abilityEnabled = true;
    }

    protected override void Prepare(SceneObject projectile)
    {
        var arc = projectile.Get<ParabolaBehaviour>()!;
        (arc.g, arc.t1) = (gravity, t1);
    }
}
