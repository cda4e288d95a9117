using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>The panel's shortcuts through single stages.</summary>
internal static class StageButtons
{
    [NameOf("object")] private const string OlderEnding = "Older ending";

    public static void AddTo(DebugPanelScript panel)
    {
        Add<TriggerLogicStage4>("Charge the cannon", static stage => stage.HackFinal());
        Add<TriggerLogicStage7>("Play the older ending", static _ =>
            GameObjectExtensions.Find<CinematicsController>(UniqueGameObjects.CINEMATICS_CONTROLLER_ID)!.PlayCinematic(OlderEnding));
        KarstShortcuts.AddTo(panel);

        void Add<T>(string title, Action<T> press) where T : TriggerLogic => panel.AddBattleButton(title,
            _ => press((T)TriggerLogic.Current!), static button => button.SetActive(TriggerLogic.Current is T));
    }
}
