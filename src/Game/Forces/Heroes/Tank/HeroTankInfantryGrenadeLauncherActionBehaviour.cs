using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>If they have learned it, the tank's soldiers throw grenades, each at a different target.</summary>
public sealed partial class HeroTankInfantryGrenadeLauncherActionBehaviour : GranadeLauncherActionBehaviour
{
    private const float MarkSeconds = 1;

    [Setting("specialGrenade.enabled", false)] private bool specialEnabled = true;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_2;

    public override void RunPassive()
    {
        if (specialEnabled) base.RunPassive();
    }

    public override bool Run() => specialEnabled && base.Run();

    public override void SetTarget(TargetableBehaviour? target)
    {
        base.SetTarget(target);
        if (target != null)
            ModifierUtils.AddModifier<BaseDurationModifier>(target.modifiers, ModifierIdentifiers.HeroTankInfantryGrenadeTarget,
                static mark => mark.Configure(null, MarkSeconds));
    }

    /// <summary>Those who land together throw at different times.</summary>
    public override void OnSpawned() => cooldown.Randomize();

    public override void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        base.OnConfiguration(configuration.GetConfiguration("specialGrenade"));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        targetSearcher.IsBetterTargetThanPreviousFn = TargetSearcherUtils.GetDistributeTarget(ModifierIdentifiers.HeroTankInfantryGrenadeTarget);
    }
}
