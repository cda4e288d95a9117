using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Describes a stage and starts it. Meanwhile, the map shows its location.</summary>
public sealed class BriefingViewScript : WindowViewScript, BriefingView
{
    [NameOf("message")] private const string StageMissing = "STAGE_MISSING", AboutSpecialMissions = "TUTORIAL_BRIEFING_SPEC_OPS";
    [NameOf("sprite")] private const string AnyBattle = "map_briefing";
    private const string SpecialMissionsTutorial = "BriefingSpecOps.Tutorial", SpecialMissionsTutorialShown = "TUTORIAL_SPECIAL_MISSION_SHOWN";

    public LocalizedUITextScript? titleText, briefingText, mainMissionText;
    public Label creditsText = null!, techpointsText = null!;

    /// <summary>Shows "map_briefing_stage2", or "map_briefing" if the stage has no picture of its own.</summary>
    public NamedImage picture = null!;

    /// <summary>One for each difficulty, in the same order as in the selection window.</summary>
    public List<DifficultySelectionButton> difficultyButtons = [];

    public Button startButton = null!, closeButton = null!;
    public WindowTransitionAnimatorImpl windowTransition = null!;
    public Template messageTooltipTemplate = null!;

    [NameOf("sound")] public string startSoundName = "GuiMenuStageStartSound";

    private StagesManager stagesManager = null!; // set in Configure
    private PlanetView? planetView;
    private MessageTooltipScript? messageTooltipScript;
    private StageDefinition? selectedStage;
    private string level = "";

    public DifficultySelectionView? DifficultySelectionView { get; set; }

    public void Configure(StagesManager stages) => stagesManager = stages;

    public void ConfigurePlanet(PlanetView planet) => planetView = planet;

    public void OnPlanetDestroyed() => planetView = null;

    /// <summary>Players who haven't chosen a difficulty yet have to do that first.</summary>
    public void Open(string sceneName, string stageId)
    {
        if (DifficultySelectionView != null && !GameManager.GetInstance().GetCurrentSavegame().IsDifficultySelected())
        {
            DifficultySelectionView.difficultySelectedCallback = picker => OnFirstChoice(picker, sceneName, stageId);
            DifficultySelectionView.Open();
            return;
        }

        if (IsOpen()) HideWindow(); // it was still closing
        level = sceneName;
        selectedStage = stagesManager.GetStageDefinition(stageId);
        ShowTexts(selectedStage);
        if (DifficultySelectionView != null) DifficultySelectionView.Offer(difficultyButtons);
        OpenWindow();
        windowTransition.Open(_ => OnOpenWindowCompleted());
        Work.Start(this, SelectOnPlanet(selectedStage));
        CountOpening(stageId);
    }

    public override void Close()
    {
        windowTransition.Close(_ => HideWindow());
        if (canvasGroup != null) canvasGroup.Interactable = canvasGroup.BlocksPointer = false; // the next click may already be on the map
        UnselectStage();
    }

    /// <summary>Moves the map back to its center, which also brings the panels back.</summary>
    public void UnselectStage()
    {
        if (Exists(planetView)) planetView.UnselectStage(withTween: true);
    }

    public override void StartDisabled()
    {
        base.StartDisabled();
        if (Exists(planetView)) planetView.UnselectStage(withTween: false);
    }

    public void StartLevel()
    {
        if (!LoadingSceneScript.CanLoad(level)) ShowMessage(StageMissing);
        else if (LoadingSceneScript.LoadScene(level)) new AudioHandlerSoundGroup(startSoundName).Play(); // plays to its end, even if the scene changes
    }

    /// <summary>The click that closes the briefing also reaches what is under it on the map, such as a different stage.</summary>
    protected override void OnBlockLayerClick()
    {
        if (!IsInputEnabled()) return;
        canvasGroup!.BlocksPointer = false;
        var below = Pointers.At(Input.Pointer);
        canvasGroup.BlocksPointer = true;
        var target = below == null ? null : below.GetInParents<Button>();
        if (target == null || target.Get<StageSelectionButtonScript>() is not { } stage) Close();
        else if (stage.stageId == selectedStage?.stageId) return;
        else
        {
            if (Exists(planetView)) planetView.UnselectStage(withTween: false);
            HideWindow();
        }
        if (target != null) target.Click();
        if (!IsOpen()) UnselectStage(); // a locked stage only shows a message
    }

    protected override void OnCreate()
    {
        closeButton.Clicked.Add(HandleBackButton);
        startButton.Clicked.Add(StartLevel);
    }

    private void OnFirstChoice(DifficultySelectionView picker, string sceneName, string stageId)
    {
        picker.difficultySelectedCallback = null; // a second click while the window closes must not select anything
        picker.Close();
        if (picker.SelectionCanceled)
        {
            UnselectStage();
            return;
        }

        GameManager.SaveProgress();
        Open(sceneName, stageId);
    }

    private void ShowTexts(StageDefinition stage)
    {
        var texts = LevelsData.GetLevelData(stage.localizationKey);
        if (titleText != null) titleText.SetText(LevelsData.GetTitle(stage));
        if (briefingText != null) briefingText.SetLocalizedKey(texts.Briefing);
        if (mainMissionText != null) mainMissionText.SetLocalizedKey(texts.Objective);
        var own = $"{AnyBattle}_{stage.localizationKey}";
        picture.Show(SpriteCache.Instance.TryGetSprite(own, out _) ? own : AnyBattle);
        var (techpoints, credits) = VictoryRewards.Promise(stage);
        (creditsText.Text, techpointsText.Text) = ($"{credits}", $"{techpoints}");
    }

    // The window needs one frame to get its final position.
    private IEnumerator<Wait> SelectOnPlanet(StageDefinition stage)
    {
        yield return Wait.Frame;
        if (Exists(planetView) && IsInputEnabled()) planetView.SelectStage(stage);
    }

    /// <summary>Explains special missions once, when the first of their briefings opens.</summary>
    private void OnOpenWindowCompleted()
    {
        var savegame = GameManager.GetInstance().GetCurrentSavegame();
        if (selectedStage is not { specialMission: true } || savegame.GetBooleanSetting(SpecialMissionsTutorial, false)) return;
        savegame.SetBooleanSetting(SpecialMissionsTutorial, true);
        savegame.SetBooleanSetting(SpecialMissionsTutorialShown, true);
        ShowMessage(AboutSpecialMissions);
    }

    /// <summary>The window is disabled while the message is open, and enabled again however it is closed.</summary>
    private void ShowMessage(string key)
    {
        if (messageTooltipScript == null)
        {
            messageTooltipScript = messageTooltipTemplate.Instantiate().GetInChildren<MessageTooltipScript>(includeInactive: true)!;
            messageTooltipScript.EventClosed.Add(_ => canvasGroup!.Interactable = IsOpen());
        }

        canvasGroup!.Interactable = false;
        messageTooltipScript.Show(MessageTooltipData.GetMessageTooltipData(key, []));
    }

    private void CountOpening(string stageId)
    {
        var manager = GameManager.GetInstance();
        if (manager.GetCurrentSavegame().GetStagesProgress().GetStageProgress(stageId) is not { } progress) return;
        progress.briefingOpenTimes++;
        manager.PlayerEventsService.NotifyEvent(new BriefingOpenEvent
        {
            screenName = "Briefing", screenClass = nameof(BriefingViewScript), stageId = stageId, openTimes = progress.briefingOpenTimes,
        });
    }
}
