using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>The outcome in plain English text, for battles without the real window.</summary>
public sealed class MissionOutcomeViewScript : Component, MissionOutcome, MissionOutcomeHandler
{
    public SceneObject container = null!;
    public Label titleText = null!;
    public Label[] medals = [];
    public Label heroXpText = null!, heroXpGainedText = null!, heroLevelText = null!, techPointsText = null!, creditsText = null!;
    public Label mysteryBoxesRewardText = null!;
    public Button buttonContinue = null!, buttonSurrender = null!, buttonTryAgain = null!;

    private MissionOutcomeHandler? missionOutcomeHandler;
    private bool holdsMultitouch;

    public void Show(MissionStatus status, MissionOutcomeHandler handler)
    {
        HoldMultitouch(true);
        container.SetActive(true);
        missionOutcomeHandler = handler;
        titleText.SetLocalizedText(status.Successful ? "Mission Successful" : "Mission Failed");
        mysteryBoxesRewardText.Object.SetActive(false);
        buttonSurrender.Object.SetActive(!status.Successful);
        buttonTryAgain.Object.SetActive(!status.Successful);
        buttonContinue.Object.SetActive(status.Successful);

        var reached = status.GetHeroXpGainedInfo().LastOrDefault();
        heroXpText.SetLocalizedText($"Hero XP: {status.GetHeroXP()}" + (reached is { maxLevelXP: >= 1 } ? $"/{reached.maxLevelXP}" : ""));
        heroXpGainedText.SetLocalizedText($"XP Gained: +{status.GetHeroXPGained()}");
        heroLevelText.SetLocalizedText(reached == null ? "" : $"Hero Level: {reached.level}");
        techPointsText.SetLocalizedText($"Tech points: +{status.GetTechPoints()}");
        creditsText.SetLocalizedText($"Credits: +{status.GetCredits()}");
    }

    public void Close()
    {
        container.SetActive(false);
        HoldMultitouch(false);
    }

    public void Continue() => missionOutcomeHandler?.Continue();

    public void TryAgain() => missionOutcomeHandler?.TryAgain();

    public void Surrender() => missionOutcomeHandler?.Surrender();

    protected override void OnCreate()
    {
        container.SetActive(false);
        buttonContinue.Clicked.Add(Continue);
        buttonTryAgain.Clicked.Add(TryAgain);
        buttonSurrender.Clicked.Add(Surrender);
    }

    protected override void OnDestroy() => HoldMultitouch(false);

    private void HoldMultitouch(bool holds)
    {
        if (holds == holdsMultitouch) return;
        holdsMultitouch = holds;
        if (holds) InputSettings.DisableMultitouch();
        else InputSettings.EnableMultitouch();
    }
}
