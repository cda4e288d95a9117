using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>Reduces the damage of every hit on a unit.</summary>
public partial class ArmorBehaviour : Component, Poolable, IConfigurationReceiver
{
    /// <summary>A part of the damage always gets through.</summary>
    private const float MostArmor = 99;

    public readonly Armor armor = new();
    [Setting("armor?.fireResistance", 0, Into = "fireResistance")] public readonly DamageResistances resistances = new();

    [Setting("armor?.armor?")] private float unmultiplied; // the armor from the template or the settings

    internal readonly StatIncrements armorIncrements = new();
    internal readonly StatIncrements fireIncrements = new();

    public Armor Armor => armor;

    /// <summary>The factor for normal damage.</summary>
    public static float GetDamageMultiplier(float armorValue) => armorValue < 0 ? 1 : 1 - Math.Min(armorValue, MostArmor) / 100;

    public float GetDamageMultiplier(in DamageData damageData) => damageData.damageType switch
    {
        DamageType.True => 1,
        DamageType.Fire => 1 - resistances.fireResistance / 100,
        _ => GetDamageMultiplier(armor.value - damageData.armorPenetration),
    };

    public DamageData RecalculateDamage(DamageData damageData)
    {
        damageData.damage *= GetDamageMultiplier(damageData);
        return damageData;
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        armor.value = 0;
        resistances.fireResistance = 0;
    }

    protected override void OnCreate() => unmultiplied = armor.value;

    public virtual void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("armor", null);
        if (block == null) return;
        armor.value = unmultiplied * Math.Max(1, block.GetFloat("armorMultiplier", 1));
    }
}
