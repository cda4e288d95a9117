using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The briefing of an alternative mode: a description, the rules, and the start button.</summary>
public sealed class AlternativeModeBriefing : WindowViewAnimated
{
    public LocalizedUITextScript titleText = null!, descriptionText = null!, objectiveText = null!;
    public AlternativeModeThreatLevel threat = null!;
    public Label creditsText = null!, techpointsText = null!;
    public Button playButton = null!, closeButton = null!;

    [Carries(typeof(AlternativeModeRestriction))] public Template restrictionTemplate = null!;
    public RectTransform restrictionsParent = null!;

    private AlternativeModeControllerBase? controller; // null if it only displays a mode
    private StageModeConfiguration mission = null!; // the displayed mode

    public void Configure(AlternativeModeControllerBase modes) => controller = modes;

    public void Show(StageModeConfiguration shown, StageDefinition stage)
    {
        mission = shown;
        var texts = LevelsData.GetLevelData(stage.localizationKey);
        titleText.SetLocalizedKey(texts.Title);
        descriptionText.SetLocalizedKey(texts.Briefing);
        objectiveText.SetLocalizedKey(texts.Objective);
        var (techpoints, credits) = VictoryRewards.Promise(stage);
        (creditsText.Text, techpointsText.Text) = ($"{credits}", $"{techpoints}");
        threat.SetLocked(false);
        threat.SetThreatLevel(shown.threatLevel);
        ShowRestrictions(shown);
        if (Exists(controller)) controller.MarkModeShown(stage);
        OpenWindow();
    }

    protected override void OnCreate()
    {
        playButton.Clicked.Add(() =>
        {
            if (Exists(controller)) controller.PlayMission(mission);
        });
        closeButton.Clicked.Add(HandleBackButton);
    }

    private void ShowRestrictions(StageModeConfiguration shown)
    {
        var lines = restrictionsParent.Transform;
        for (var i = lines.ChildCount - 1; i >= 0; i--) lines.Child(i).Object.Destroy();
        if (shown.hero != StageModeConfiguration.Hero.Selected || shown.fixedHeroLevelEnabled) AddLine().SetHeroRestriction(shown);
        if (shown.upgrades != StageModeConfiguration.Upgrades.Selected) AddLine().SetUpgradesRestriction(shown);

        AlternativeModeRestriction AddLine() => restrictionTemplate.Instantiate(restrictionsParent.Object).Get<AlternativeModeRestriction>()!;
    }
}
