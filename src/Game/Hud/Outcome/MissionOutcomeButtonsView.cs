using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Hud;

/// <summary>The two buttons of an outcome screen.</summary>
public sealed class MissionOutcomeButtonsView
{
    public Button? restartButton, continueButton;

    private MissionOutcomeHandler? missionOutcomeHandler;
    private MissionStatus? missionStatus;

    public void Init(MissionOutcomeHandler handler, MissionStatus status)
    {
        (missionOutcomeHandler, missionStatus) = (handler, status);
        if (restartButton != null) restartButton.Clicked.Add(TryAgain);
        if (continueButton != null) continueButton.Clicked.Add(Continue);
    }

    private void TryAgain() => missionOutcomeHandler!.TryAgain();

    private void Continue()
    {
        if (missionStatus!.Successful)
        {
            missionOutcomeHandler!.Continue();
            continueButton!.Enabled = false;
        }
        else missionOutcomeHandler!.Surrender();
    }
}
