using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>What a mode is about, its rules, and its start.</summary>
public sealed class AlternativeModeBriefing : WindowViewAnimated
{
    public LocalizedUITextScript titleText = null!, descriptionText = null!, objectiveText = null!;
    public AlternativeModeThreatLevel threat = null!;
    public Button playButton = null!, closeButton = null!;

    /// <summary>Holds an <see cref="AlternativeModeRestriction"/>.</summary>
    public Template restrictionTemplate = null!;
    public RectTransform restrictionsParent = null!;

    private StageModeConfiguration? mission;

    public void Show(StageModeConfiguration shown)
    {
        mission = shown;
        var game = GameManager.GetInstance();
        var texts = LevelsData.GetLevelData(game.GetStagesManager().GetStageDefinition(shown.stageId).localizationKey);
        titleText.SetLocalizedKey(texts.Title);
        descriptionText.SetLocalizedKey(texts.Briefing);
        objectiveText.SetLocalizedKey(texts.Objective);
        threat.SetLocked(false);
        threat.SetThreatLevel(shown.threatLevel);
        ShowRestrictions(shown);
        game.GetCurrentSavegame().MarkModeAsShown(shown.stageId);
        OpenWindow();
    }

    protected override void OnCreate()
    {
        playButton.Clicked.Add(PlayMission);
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

    private void PlayMission()
    {
        if (mission?.stage == null || !LoadingSceneScript.LoadScene(mission.stage.Name)) return;
        GameManager.GetInstance().PlayerEventsService.NotifyEvent(new ModesStarted());
    }
}
