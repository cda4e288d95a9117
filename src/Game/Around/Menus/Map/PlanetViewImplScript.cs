using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>Shows the available stages, opens their briefings, and moves the selected one to its place on the screen.</summary>
public sealed class PlanetViewImplScript : Component, PlanetView
{
    /// <summary>The object at the place on the screen where a selected stage should be.</summary>
    public const string StageReferenceName = "StageReference";

    public AudioProviderData? audioProviderData;

    private readonly List<StageSelectionButtonScript> buttonStages = [];
    private IAudiable missionSelectedSound = new NullAudiable();
    private StagesManager stages = null!; // set in Configure
    private BriefingView? briefingView;
    private HudView? hudView;
    private PlanetMovementController? planetMovementController;
    private Camera planetCamera = null!; // set by the planet's Configure
    private StageSelectionButtonScript? selectedStageButton;

    public void SetCamera(Camera camera) => planetCamera = camera;

    public void Configure(StagesManager stages) => this.stages = stages;

    public void Configure(BriefingView briefing, HudView hud, PlanetMovementController movement) =>
        (briefingView, hudView, planetMovementController) = (briefing, hud, movement);

    /// <summary>
    /// Shows all campaign stages that were ever played, and the one after the last victory. The buttons are in the order of the
    /// campaign. A <see cref="MinigamesProgressViewScript"/> handles the special missions.
    /// </summary>
    public void UpdateStages()
    {
        var isReached = true;
        foreach (var button in buttonStages)
        {
            button.Configure(stages);
            if (stages.GetStageDefinition(button.stageId).specialMission) continue;
            var progress = stages.GetStageProgress(button.stageId, createIfNotExists: false);
            button.Object.SetActive(isReached || progress != null);
            isReached = progress?.IsCompleted() == true;
        }
    }

    public void SelectStage(StageDefinition stage)
    {
        if (GetStageButton(stage.stageId) is not { Exists: true } button) return;
        var rig = planetCamera.Get<TestDesiredPositionWithTweenCameraScript>()!;
        rig.Enabled = true;
        rig.CenterOnPoint(Flat(button.Transform.Position), -OffsetOfReference());
        if (Exists(hudView)) hudView.Hide();
        selectedStageButton = button;
        button.Select();
    }

    public void UnselectStage(bool withTween)
    {
        if (withTween)
        {
            var rig = planetCamera.Get<TestDesiredPositionWithTweenCameraScript>()!;
            rig.Enabled = true;
            rig.RecoverCenter();
            if (Exists(hudView)) hudView.Show();
        }

        if (selectedStageButton != null) selectedStageButton.Unselect();
        selectedStageButton = null;
    }

    public void BlockTouch() => SetTouch(false);

    public void UnblockTouch() => SetTouch(true);

    public StageSelectionButtonScript? GetStageButton(string stageId) => buttonStages.Find(button => button.stageId == stageId);

    protected override void OnCreate()
    {
        Object.GetAllInChildren(buttonStages);
        foreach (var button in buttonStages) button.EventStageButtonClick.Add(OnStageButtonClick);
        if (audioProviderData != null) missionSelectedSound = audioProviderData.GetAudiable();
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    /// <summary>A press that dragged the map doesn't select a stage.</summary>
    private void OnStageButtonClick(StageSelectionButtonScript button)
    {
        if ((Exists(planetMovementController) && planetMovementController.IsMoving()) || !Exists(briefingView) || briefingView.IsInputEnabled()) return;
        if (stages.GetStageProgress(button.stageId, createIfNotExists: false) is { } progress && progress.IsLocked() && !progress.IsCompleted())
        {
            ShowLockTooltip(button);
            return;
        }

        missionSelectedSound.Play();
        briefingView.Open(button.StageName, button.stageId);
        if (button.savegameFlagShown != "") GameManager.GetInstance().GetCurrentSavegame().SetBooleanSetting(button.savegameFlagShown, true);
    }

    /// <summary>Shows how to unlock the stage.</summary>
    private void ShowLockTooltip(StageSelectionButtonScript button)
    {
        var texts = LevelsData.GetLevelData(stages.GetStageDefinition(button.stageId).localizationKey);
        var (title, text) = (Localization.GetLocalizedString(texts.Title), Localization.GetLocalizedString(texts.WhatOpensIt));
        if (Exists(hudView)) hudView.ShowTooltip(new() { title = title, text = text, backgroundClose = false });
    }

    /// <summary>In the world, relative to the center of the view.</summary>
    private Vector2 OffsetOfReference()
    {
        var reference = SceneObject.Find(StageReferenceName);
        if (reference == null) return Vector2.Zero;
        return planetCamera.ScreenToWorld(Flat(reference.Transform.Position)) - planetCamera.View.Center;
    }

    private void SetTouch(bool works)
    {
        if (GetInParents<CanvasRaycaster>(includeInactive: true) is CanvasRaycaster raycaster) raycaster.Enabled = works;
    }
}
