using System.Globalization;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>A mode in the list: what opens it, or how well it has been played.</summary>
public sealed class AlternativeModeListButton : Component
{
    [NameOf("text")] public string lockedFormatCampaignLocalizationKey = "", lockedFormatOtherLocalizationKey = "";

    public LocalizedUITextScript nameText = null!, planetText = null!, lockedText = null!;
    public AlternativeModeThreatLevel threat = null!;
    public Button selectButton = null!;
    public SceneObject lockedContent = null!, unlockedContent = null!;

    /// <summary>Only until its briefing has been opened.</summary>
    public SceneObject justUnlocked = null!;

    /// <summary>How it was won best.</summary>
    public NamedImage completedImage = null!;

    /// <summary>One for each difficulty.</summary>
    [NameOf("sprite")] public List<string> completedIcons = [];

    public void UpdateMission(StageModeConfiguration mission)
    {
        var game = GameManager.GetInstance();
        var stage = game.GetStagesManager().GetStageDefinition(mission.stageId);
        var isUnlocked = AlternativeModeController.IsUnlocked(mission);
        threat.SetLocked(!isUnlocked);
        threat.SetThreatLevel(mission.threatLevel);
        lockedContent.SetActive(!isUnlocked);
        unlockedContent.SetActive(isUnlocked);
        selectButton.Interactable = isUnlocked;
        nameText.SetLocalizedKey(LevelsData.GetLevelData(stage.localizationKey).Title);
        planetText.SetLocalizedKey(game.GetStagesManager().GetPlanetInfo(stage.planet).nameLocalizationKey);
        if (!isUnlocked) lockedText.SetText(WhatOpens(game.GetStagesManager(), stage));

        var progress = game.GetStagesManager().GetStagesProgress().GetStageProgress(mission.stageId);
        var isCompleted = isUnlocked && progress?.IsCompleted() == true;
        completedImage.Object.SetActive(isCompleted);
        if (isCompleted) completedImage.Show(completedIcons[Math.Min((int)progress!.difficulty, completedIcons.Count - 1)]);
        justUnlocked.SetActive(isUnlocked && !isCompleted && !game.GetCurrentSavegame().IsModeShown(mission.stageId));
    }

    private string WhatOpens(StagesManager stages, StageDefinition stage)
    {
        var needed = stages.GetStageDefinition(stage.dependencyStageId);
        var number = stages.GetCampaignDefinition().GetStageNumber(needed);
        var format = Localization.GetLocalizedString(number > 0 ? lockedFormatCampaignLocalizationKey : lockedFormatOtherLocalizationKey);
        var title = Localization.GetLocalizedString(LevelsData.GetLevelData(needed.localizationKey).Title);
        return string.Format(CultureInfo.InvariantCulture, format, title, number);
    }
}
