using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Scripting;

/// <summary>The doctor brings home more experience from the stages of the campaign.</summary>
public sealed partial class HeroDrDiradSpecialBonusXpScript : Component
{
    [Setting("specialExtraXp?.enabled?")] private bool extraXpEnabled;
    private bool addedBonus;
    [Setting("specialExtraXp?.multiplier", 1)] private float extraXpMultiplier = 1;

    /// <summary>Waits until the stage has a progression system to pay the bonus.</summary>
    protected override void OnPhysicsStep()
    {
        if (!extraXpEnabled || addedBonus) return;
        if (TriggerLogic.Current is not TriggerLogicCampaign { ProgressionSystem: ProgressionSystemScript progression }) return;
        progression.SetExtraHiddenXpMultiplier(extraXpMultiplier);
        addedBonus = true;
    }
}
