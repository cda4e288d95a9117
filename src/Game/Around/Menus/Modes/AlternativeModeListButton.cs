using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>A mode in the list: either how to unlock it or its best result.</summary>
public sealed class AlternativeModeListButton : Component
{
    private const string Shining = "BackgroundShining"; // behind the threat level

    [NameOf("text")] public string lockedFormatCampaignLocalizationKey = "", lockedFormatOtherLocalizationKey = "";

    public LocalizedUITextScript nameText = null!, planetText = null!, lockedText = null!;
    public AlternativeModeThreatLevel threat = null!;
    public Button selectButton = null!;
    public SceneObject lockedContent = null!, unlockedContent = null!;

    /// <summary>Until its briefing was first opened, the first objects are shown instead of the others.</summary>
    public List<SceneObject> justUnlockedObjects = [], justUnlockedObjectsToDeactivate = [];

    /// <summary>Shows the best result.</summary>
    public NamedImage completedImage = null!;

    /// <summary>One for each difficulty.</summary>
    [NameOf("sprite")] public List<string> completedIcons = [];

    private AlternativeModeControllerBase controller = null!; // both are set by the first UpdateMission
    private StageModeConfiguration mission = null!;

    public void UpdateMission(StageModeConfiguration mission, AlternativeModeControllerBase controller)
    {
        var needed = controller.GetStageDependency(mission);
        var isUnlocked = needed != null && controller.IsDependencyCompleted(needed.stageId);
        UpdateMission(mission, controller, controller.GetStageDefinition(mission), controller.GetStageProgress(mission), needed, isUnlocked);
    }

    /// <param name="needed">The stage that unlocks it.</param>
    public void UpdateMission(StageModeConfiguration mission, AlternativeModeControllerBase controller, StageDefinition stage, StageProgress progress,
        StageDefinition? needed, bool isUnlocked)
    {
        (this.mission, this.controller) = (mission, controller);
        var isCompleted = isUnlocked && progress.IsCompleted();
        threat.SetLocked(!isUnlocked);
        threat.SetThreatLevel(mission.threatLevel);
        lockedContent.SetActive(!isUnlocked);
        unlockedContent.SetActive(isUnlocked);
        selectButton.Interactable = isUnlocked;
        nameText.SetLocalizedKey(LevelsData.GetLevelData(stage.localizationKey).Title);
        planetText.SetLocalizedKey(StagesManagerImpl.GetPlanetData(stage.planet).nameLocalizationKey);
        if (!isUnlocked && needed != null) lockedText.SetText(WhatOpens(needed, controller.GetCampaignStageNumber(needed)));
        completedImage.Object.SetActive(isCompleted);
        if (isCompleted) completedImage.Show(completedIcons[Math.Min((int)progress.difficulty, completedIcons.Count - 1)]);
        ShowRecentlyUnlockedMission(isUnlocked && !isCompleted && !controller.IsModeShown(stage));
    }

    protected override void OnCreate()
    {
        selectButton.Clicked.Add(() => controller.OpenBriefing(mission));
        var shining = threat.Object.Child(Shining);
        if (shining != null) justUnlockedObjects.Add(shining);
    }

    private void ShowRecentlyUnlockedMission(bool isNew)
    {
        justUnlockedObjects.ForEach(shown => shown.SetActive(isNew));
        justUnlockedObjectsToDeactivate.ForEach(shown => shown.SetActive(!isNew));
    }

    private string WhatOpens(StageDefinition needed, int number)
    {
        var format = Localization.GetLocalizedString(number > 0 ? lockedFormatCampaignLocalizationKey : lockedFormatOtherLocalizationKey);
        var title = Localization.GetLocalizedString(LevelsData.GetLevelData(needed.localizationKey).Title);
        return string.Format(CultureInfo.InvariantCulture, format, title, number);
    }
}
