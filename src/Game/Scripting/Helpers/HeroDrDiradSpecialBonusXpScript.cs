using Quellmarch.Engine;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Scripting;

/// <summary>Where the doctor fights, there is more to learn: in stages of the campaign he brings home more experience.</summary>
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

    /// <summary>Once the stage has somebody who pays.</summary>
    protected override void OnPhysicsStep()
    {
        if (!extraXpEnabled || addedBonus) return;
        if (TriggerLogic.Current is not TriggerLogicCampaign { ProgressionSystem: ProgressionSystemScript progression }) return;
        progression.SetExtraHiddenXpMultiplier(extraXpMultiplier);
        addedBonus = true;
    }
}
