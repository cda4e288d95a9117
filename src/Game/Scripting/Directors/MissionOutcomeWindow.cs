using System.Numerics;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Meta;

namespace Quellmarch.Scripting;

/// <summary>Says whether the stage was won, and asks what comes next.</summary>
internal static class MissionOutcomeWindow
{
    private const int AboveEverything = 1000;

    public static void Show(GameSceneScript scene, MissionStatus status)
    {
        var panel = Widgets.Panel(Widgets.Canvas("MissionOutcome", AboveEverything), "", 0, 0, 520, 250);
        var ribbon = Widgets.Sliced(panel, Skin.Get(status.Successful ? "kit_ribbon_blue" : "kit_ribbon_red"), 0, 104, 420, 84);
        ribbon.Border = new Vector4(72, 28, 72, 28);
        Widgets.Label(ribbon, Localization.GetLocalizedString(status.Successful ? "MISSION_OUTCOME_VICTORY" : "MISSION_OUTCOME_DEFEAT"), 38, 0, 9, 280, 50);
        if (TriggerLogic.Current is var stage && stage != null)
            Widgets.Label(panel, TimeSpan.FromSeconds(stage.PlayedTime).ToString(@"m\:ss"), 30, 0, 22, 200, 40);
        Widgets.Button(panel, Localization.GetLocalizedString("MISSION_OUTCOME_AGAIN"), Tone.Blue, -115, -62, 210, 60).Clicked.Add(scene.RestartScene);
        Widgets.Button(panel, Localization.GetLocalizedString("MISSION_OUTCOME_MAP"), Tone.Green, 115, -62, 210, 60)
            .Clicked.Add(scene.ReturnToLevelSelectionScene);
    }
}
