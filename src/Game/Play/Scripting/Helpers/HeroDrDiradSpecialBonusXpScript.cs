using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Scripting;

/// <summary>The doctor brings home more experience from the stages of the campaign.</summary>
public class HeroDrDiradSpecialBonusXpScript : Component, IConfigurationReceiver
{
    private bool extraXpEnabled, addedBonus;
    private float extraXpMultiplier = 1;

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("specialExtraXp", null) is not { } block) return;
        extraXpMultiplier = block.GetFloat("multiplier", 1);
        extraXpEnabled = block.GetBool("enabled", extraXpEnabled);
    }

    /// <summary>Waits until the stage has a progression system to pay the bonus.</summary>
    protected override void OnPhysicsStep()
    {
        if (!extraXpEnabled || addedBonus) return;
        if (TriggerLogic.Current is not TriggerLogicCampaign { ProgressionSystem: ProgressionSystemScript progression }) return;
        progression.SetExtraHiddenXpMultiplier(extraXpMultiplier);
        addedBonus = true;
    }
}
