using Quellmarch.Controls;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>
/// The window at the end of a stage. It shows one of two screens, each in its own colors. It only closes when the player makes a choice.
/// </summary>
public sealed class MissionOutcomeControllerScript : WindowViewScript, MissionOutcome
{
    public VictoryControllerScript victory = null!;
    public DefeatControllerScript defeat = null!;
    public CanvasHueScript missionOutcomeHueScript = null!;

    /// <summary>The name of the stage.</summary>
    public LocalizedUITextScript? stageText;

    private const float DefeatHue = 0.43f; // turns the blue of the pictures into red
    private const double TimeToSee = 1;    // in real seconds

    private static readonly (Color Text, Color Outline) victoryColors = (Color.FromHex(0xc6f8ff), Color.FromHex(0x1c3934).WithAlpha(0x83 / 255f));
    private static readonly (Color Text, Color Outline) defeatColors = (Color.FromHex(0xffe4d1), Color.FromHex(0xff7229).WithAlpha(0x40 / 255f));

    private bool missionSuccessful;
    private double shownSince;
    private MissionOutcomeHandler? missionOutcomeHandler;

    public void Show(MissionStatus status, MissionOutcomeHandler handler)
    {
        OpenWindow();
        if (blockLayerButton != null) blockLayerButton.Object.SetActive(true);
        UniqueGameObjects.GetScrollManager()?.BlockCamera();
        victory.Close();
        defeat.Close();
        (missionSuccessful, missionOutcomeHandler, shownSince) = (status.Successful, handler, Time.RealTime);
        if (stageText != null) stageText.SetText(TriggerLogic.Current is TriggerLogic { Stage: { } stage } ? LevelsData.GetTitle(stage) : "");

        if (missionSuccessful) victory.Open(status, handler);
        else defeat.Open(status, handler);
        var (text, outline) = missionSuccessful ? victoryColors : defeatColors;
        missionOutcomeHueScript.Configure(missionSuccessful ? 0 : DefeatHue, text, outline);
    }

    public override void Close()
    {
        HideWindow();
        if (blockLayerButton != null) blockLayerButton.Object.SetActive(false);
        UniqueGameObjects.GetScrollManager()?.UnblockCamera();
    }

    /// <summary>
    /// Some players press Escape again and again during the last film. They still see what they have won, until the victory screen's buttons are
    /// there, or why they have lost.
    /// </summary>
    public override void HandleBackButton()
    {
        if (missionSuccessful ? !victory.buttons.ActiveSelf : Time.RealTime - shownSince < TimeToSee) return;
        if (missionSuccessful) missionOutcomeHandler?.Continue();
        else missionOutcomeHandler?.Surrender();
    }

    protected override void OnBlockLayerClick() { }
}
