using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

/// <summary>Changes the rate of fire of everything on its unit while it lasts.</summary>
public sealed class ArmyGunnerRayRateOfFireModifier : BaseDurationModifier
{
    private readonly List<RateOfFire> rateOfFires = [];
    private float applied = 1;

    /// <summary>Larger values increase the reload time.</summary>
    public float RateOfFireMultiplier { get; set; } = 1;

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        modifiers.Object.GetAll(rateOfFires);
        applied = RateOfFireMultiplier;
        foreach (var rate in rateOfFires) rate.RateOfFireMultiplier *= applied;
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        foreach (var rate in rateOfFires) rate.RateOfFireMultiplier /= applied;
        rateOfFires.Clear();
        base.OnRemoved(modifiers);
    }
}
