using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Menus;

public sealed class ModesTests : SceneTest
{
    private static readonly StageModeConfiguration[] modes =
    [
        new() { stageId = "stages_campaign_02", hero = StageModeConfiguration.Hero.None, upgrades = StageModeConfiguration.Upgrades.All, threatLevel = 2 },
        new()
        {
            stageId = "stages_campaign_03", hero = StageModeConfiguration.Hero.Custom, heroCustom = HeroesConstants.HeroMarineKey,
            fixedHeroLevelEnabled = true, fixedHeroLevel = 10, upgrades = StageModeConfiguration.Upgrades.None, threatLevel = 4,
        },
        new() { stageId = "stages_campaign_09", upgrades = StageModeConfiguration.Upgrades.All, fixedUpgradesLevel = 2, threatLevel = 5 },
    ];

    private static StagesManager Stages => GameManager.GetInstance().GetStagesManager();

    private static AlternativeModeController? Modes => SceneObject.FindFirst<AlternativeModeController>();

    [Fact]
    public void A_mode_goes_from_locked_over_new_to_won()
    {
        Play("progress");
        GameLoop.Run(2);
        Assert.Equal("locked locked locked", Look());
        Assert.False(Modes!.ExistMissionUnlocked());

        Stages.CompleteStage(Stages.GetStageDefinition("stages_campaign_01"));
        Assert.Equal("new locked locked", Look());
        Assert.True(Modes!.ExistMissionUnlocked());

        Lines()[0].selectButton.Clicked.Raise();
        GameLoop.RunSeconds(0.5);
        var briefing = SceneObject.FindFirst<AlternativeModeBriefing>()!;
        Assert.Equal((false, true), (Modes!.IsOpen(), briefing.IsOpen()));
        Assert.Equal("No hero, All upgrades", Rules(briefing));
        briefing.Close();
        GameLoop.RunSeconds(0.5);
        Assert.Equal((true, false), (Modes!.IsOpen(), briefing.IsOpen()));
        Assert.Equal("open locked locked", Look());

        Stages.CompleteStage(Stages.GetStageDefinition("stages_campaign_02"));
        Assert.Equal("won new locked", Look());
        Lines()[1].selectButton.Clicked.Raise();
        GameLoop.RunSeconds(0.5);
        Assert.Equal("Marine, No other hero, The hero is at level 10 in this mode, whatever his own is, No upgrades", Rules(briefing));
        Assert.Empty(complaints);
    }

    private static string Look()
    {
        if (Modes == null)
        {
            var window = Assets.LoadTemplate("windows/modes")!.Instantiate().Get<AlternativeModeController>()!;
            window.data = new AlternativeModeListData(modes);
            window.StartDisabled();
        }
        Modes!.Open();
        GameLoop.RunSeconds(0.3);
        return string.Join(' ', Lines().Select(static line => line switch
        {
            { lockedContent.ActiveSelf: true } => "locked",
            { completedImage.Object.ActiveSelf: true } => "won",
            _ => line.justUnlockedObjects.TrueForAll(static shown => shown.ActiveSelf) ? "new" : "open",
        }));
    }

    private static List<AlternativeModeListButton> Lines()
    {
        var lines = new List<AlternativeModeListButton>();
        Modes!.view.Object.GetAllInChildren(lines, includeInactive: true);
        return lines;
    }

    private static string Rules(AlternativeModeBriefing briefing)
    {
        var lines = new List<AlternativeModeRestriction>();
        briefing.restrictionsParent.Object.GetAllInChildren(lines);
        var said = lines.SelectMany(static line => line.texts).Where(static text => text.Object.ActiveSelf);
        return string.Join(", ", said.Select(static text => text.GetText().Text));
    }
}
