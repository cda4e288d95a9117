using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>A shield that lets one kind of damage through.</summary>
internal sealed class DamageRangeTypeSceneController : BaseTestSceneScript
{
    private const string ShieldModifier = "ShieldModifier";

    public TargetableBehaviour target = null!;
    public Damage damage = new();
    public Template modifierEffect = null!;
    public float shieldDuration;
    public float shieldHitpoints;
    public RangeType filterRangeType;

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "a blow", () => target.health!.doDamage(new DamageData(
            null, damage.GetRandomDamage(), damage.damageType, damage.rangeType, damage.armorPenetration)));
        Keys.Released(Key.Alpha2, "a shield against all kinds but one", Protect);
    }

    protected override void AddTo(DebugPanelScript panel)
    {
        panel.AddButton("", _ => damage.rangeType = Next(damage.rangeType), button => button.Text.Text = $"Blow: {damage.rangeType}");
        panel.AddButton("", _ => filterRangeType = Next(filterRangeType), button => button.Text.Text = $"Passes: {filterRangeType}");
    }

    private static RangeType Next(RangeType type) => type == RangeType.Area ? RangeType.Melee : type + 1;

    private void Protect()
    {
        if (target.modifiers!.GetModifier(ShieldModifier) is not AbsorbRangeTypeDamageModifier shield)
        {
            shield = ModifiersPoolSingleton.Spawn<AbsorbRangeTypeDamageModifier>();
            shield.Identifier = ShieldModifier;
            shield.Configure(new UnitShieldModifierConfiguration
            {
                effectTemplate = modifierEffect, shieldHitpoints = shieldHitpoints, shieldDuration = shieldDuration,
            });
        }
        shield.ignoredRangeType = filterRangeType;
        target.modifiers.ApplyModifier(shield);
    }
}
