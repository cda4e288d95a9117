using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The briefing of an alternative mode: a description, the rules, the difficulty, and the start button.</summary>
public sealed class AlternativeModeBriefing : WindowViewAnimated
{
    public LocalizedUITextScript titleText = null!, descriptionText = null!, objectiveText = null!, defeatText = null!;
    public AlternativeModeThreatLevel threat = null!;
    public Label creditsText = null!, techpointsText = null!;
    public Button playButton = null!, closeButton = null!;

    [Carries(typeof(AlternativeModeRestriction))] public Template restrictionTemplate = null!;
    public RectTransform restrictionsParent = null!;

    /// <summary>As high as a briefing without rules; each rule makes it higher.</summary>
    public RectTransform panel = null!;

    public SceneObject difficulty = null!;

    /// <summary>One for each difficulty, in the same order as in the selection window.</summary>
    public List<DifficultySelectionButton> difficultyButtons = [];

    private AlternativeModeControllerBase? controller; // null if it only displays a mode
    private DifficultySelectionView? difficulties;
    private float heightWithoutRules;
    private StageModeConfiguration mission = null!; // the displayed mode

    public void Configure(AlternativeModeControllerBase modes, DifficultySelectionView? picker) => (controller, difficulties) = (modes, picker);

    public void Show(StageModeConfiguration shown, StageDefinition stage)
    {
        mission = shown;
        var texts = LevelsData.GetLevelData(stage.localizationKey);
        titleText.SetLocalizedKey(texts.Title);
        descriptionText.SetLocalizedKey(texts.Briefing);
        objectiveText.SetLocalizedKey(texts.Objective);
        defeatText.SetLocalizedKey(texts.DefeatCondition);
        var (techpoints, credits) = VictoryRewards.Promise(stage);
        (creditsText.Text, techpointsText.Text) = ($"{credits}", $"{techpoints}");
        threat.SetLocked(false);
        threat.SetThreatLevel(shown.threatLevel);
        ShowRestrictions(shown);
        difficulty.SetActive(difficulties != null);
        if (difficulties != null) difficulties.Offer(difficultyButtons);
        if (Exists(controller)) controller.MarkModeShown(stage);
        OpenWindow();
    }

    protected override void OnCreate()
    {
        heightWithoutRules = panel.Height;
        playButton.Clicked.Add(() =>
        {
            if (Exists(controller)) controller.PlayMission(mission);
        });
        closeButton.Clicked.Add(HandleBackButton);
    }

    private void ShowRestrictions(StageModeConfiguration shown)
    {
        var lines = restrictionsParent.Transform;
        for (var i = lines.ChildCount - 1; i >= 0; i--) lines.Child(i).Object.DestroyNow();
        if (shown.hero != StageModeConfiguration.Hero.Selected || shown.fixedHeroLevelEnabled) AddLine().SetHeroRestriction(shown);
        if (shown.upgrades != StageModeConfiguration.Upgrades.Selected) AddLine().SetUpgradesRestriction(shown);
        restrictionsParent.Get<LayoutGroup>()!.Arrange();
        panel.Height = heightWithoutRules + restrictionsParent.Height;

        AlternativeModeRestriction AddLine() => restrictionTemplate.Instantiate(restrictionsParent.Object).Get<AlternativeModeRestriction>()!;
    }
}
