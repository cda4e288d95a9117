using Quellmarch.Settings;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>A mission in which guns can be dropped all the time, but soon leave again.</summary>
internal sealed class PowerTowerBugTestScene : TriggerLogicMinigame
{
    protected override void ConfigureStageGameSettings(Configuration gameSettings)
    {
        base.ConfigureStageGameSettings(gameSettings);
        gameSettings.SetValue("power_structure_minitower.cooldown.cooldown", 2f);
        gameSettings.SetValue("power_structure_minitower.duration.duration", 10f);
    }
}
