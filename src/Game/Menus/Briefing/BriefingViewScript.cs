using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Says what a stage is about and starts it. Meanwhile the map shows where it lies.</summary>
public sealed class BriefingViewScript : WindowViewScript, BriefingView
{
    public LocalizedUITextScript titleText = null!, briefingText = null!, mainMissionText = null!;
    public Label creditsText = null!, techpointsText = null!;
    public List<DifficultySelectionButton> difficultyButtons = [];
    public Button startButton = null!, closeButton = null!;
    public WindowTransitionAnimatorImpl windowTransition = null!;
    public Template messageTooltipTemplate = null!;

    private StagesManager stages = null!; // from Configure on
    private PlanetView? planetView;
    private MessageTooltipScript? messageTooltipScript;
    private string level = "";

    public void Configure(StagesManager stages) => this.stages = stages;

    public void ConfigurePlanet(PlanetView planet) => planetView = planet;

    public void OnPlanetDestroyed() => planetView = null;

    public void Open(string sceneName, string stageId)
    {
        if (stages.GetCampaignDefinition().GetStageDefinition(stageId) is not { } stage)
            throw new ArgumentException($"There is no stage \"{stageId}\".", nameof(stageId));
        level = sceneName;
        var texts = LevelsData.GetLevelData(stage.localizationKey);
        titleText.SetText(Numbered(stages.GetCampaignDefinition().GetStageNumber(stage), Localization.GetLocalizedString(texts.Title)));
        briefingText.SetLocalizedKey(texts.Briefing);
        mainMissionText.SetLocalizedKey(texts.Objective);
        (creditsText.Text, techpointsText.Text) = ($"{stage.credits}", $"{stage.techpoints}");
        ShowDifficulty();

        OpenWindow();
        windowTransition.Open();
        Work.Start(this, SelectOnPlanet(stage));
    }

    public override void Close()
    {
        windowTransition.Close(_ => HideWindow());
        if (canvasGroup != null) canvasGroup.Interactable = false;
        if (Exists(planetView)) planetView.UnselectStage(withTween: true);
    }

    public override void StartDisabled()
    {
        base.StartDisabled();
        if (Exists(planetView)) planetView.UnselectStage(withTween: false);
    }

    public void StartLevel()
    {
        if (LoadingSceneScript.CanLoad(level)) LoadingSceneScript.LoadScene(level);
        else SayThatItIsMissing();
    }

    protected override void OnCreate()
    {
        closeButton.Clicked.Add(HandleBackButton);
        startButton.Clicked.Add(StartLevel);
        foreach (var button in difficultyButtons) button.EventSelected.Add(OnDifficultySelected);
    }

    private static string Numbered(int number, string title)
    {
        var prefix = $"{number}. ";
        return title.StartsWith(prefix, StringComparison.Ordinal) ? title : prefix + title;
    }

    private void OnDifficultySelected(GameDifficulty difficulty)
    {
        GameQuality.GameDifficulty = difficulty;
        var savegames = GameManager.GetInstance().GetSavegames();
        savegames.GetCurrentSavegame().SetSelectedDifficulty(difficulty);
        savegames.SaveSavegame();
        ShowDifficulty();
    }

    /// <summary>The hardest opens with the last victory of the campaign.</summary>
    private void ShowDifficulty()
    {
        var isCampaignCompleted = stages.IsMainCampaignCompleted();
        foreach (var button in difficultyButtons)
            button.UpdateState(GameQuality.GameDifficulty, button.difficulty != GameDifficulty.Impossible || isCampaignCompleted);
    }

    // The window has its place only after a frame.
    private IEnumerator<Wait> SelectOnPlanet(StageDefinition stage)
    {
        yield return Wait.Frame;
        if (Exists(planetView) && IsInputEnabled()) planetView.SelectStage(stage);
    }

    private void SayThatItIsMissing()
    {
        if (messageTooltipScript == null)
            messageTooltipScript = messageTooltipTemplate.Instantiate().GetInChildren<MessageTooltipScript>(includeInactive: true)!;
        messageTooltipScript.Show(MessageTooltipData.GetMessageTooltipData("STAGE_MISSING", []));
    }
}
