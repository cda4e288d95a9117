using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Three modes to try their room with. The game itself has none yet.</summary>
internal static class ModeTrials
{
    private static readonly StageModeConfiguration[] All =
    [
        new() { stageId = "stages_campaign_02", hero = StageModeConfiguration.Hero.None, upgrades = StageModeConfiguration.Upgrades.All, threatLevel = 2 },
        new()
        {
            stageId = "stages_campaign_03", hero = StageModeConfiguration.Hero.Custom, heroCustom = HeroesConstants.HeroMarineKey,
            fixedHeroLevelEnabled = true, fixedHeroLevel = 10, upgrades = StageModeConfiguration.Upgrades.None, threatLevel = 4,
        },
        new() { stageId = "stages_campaign_09", upgrades = StageModeConfiguration.Upgrades.All, fixedUpgradesLevel = 2, threatLevel = 5 },
    ];

    public static void Open()
    {
        if (SceneObject.FindFirst<AlternativeModeController>() is not AlternativeModeController modes)
        {
            modes = Assets.LoadTemplate("windows/modes")!.Instantiate().Get<AlternativeModeController>()!;
            modes.data = new AlternativeModeListData(All);
            modes.StartDisabled();
        }

        modes.Open();
    }
}
