using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Scripting;

/// <summary>The doctor brings home more experience from the stages of the campaign.</summary>
public sealed partial class HeroDrDiradSpecialBonusXpScript : Component
{
    [Setting("specialExtraXp?.enabled?")] private bool extraXpEnabled;
    [Setting("specialExtraXp?.multiplier", 1)] private float extraXpMultiplier = 1;

    /// <summary>Once is enough: the director starts before the first step, and a battle without one pays no experience.</summary>
    protected override void OnPhysicsStep()
    {
        Enabled = false;
        if (extraXpEnabled && TriggerLogic.Current is TriggerLogicCampaign { ProgressionSystem: ProgressionSystemScript progression })
            progression.SetExtraHiddenXpMultiplier(extraXpMultiplier);
    }
}
