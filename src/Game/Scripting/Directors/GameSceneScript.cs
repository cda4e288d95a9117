using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Scripting;

/// <summary>Shows how a stage ended, and leads to the next try or to the map.</summary>
public sealed class GameSceneScript : Component
{
    private const string ObjectName = "~GameScene", MapScene = "LevelSelectionScene";

    /// <summary>Null until the stage has ended and the player has seen it.</summary>
    public MissionStatus? Outcome { get; private set; }

    public static GameSceneScript GetInstance() => GameObjectExtensions.GetSceneSingleton<GameSceneScript>(ObjectName);

    public void ShowMissionOutcome(MissionStatus status)
    {
        GamePause.Instance.Pause();
        GameManager.SaveProgress();
        Outcome = status;
        MissionOutcomeWindow.Show(this, status);
    }

    public void RestartScene() => Leave(Scenes.ActiveName);

    public void ReturnToLevelSelectionScene() => Leave(MapScene);

    protected override void OnDestroy() => GamePause.Instance.Resume();

    private static void Leave(string scene)
    {
        if (LoadingSceneScript.LoadScene(scene, PoolManager.Clear) && UniqueGameObjects.GetWorld() is var world && world != null) world.RemoveCallbacks();
    }
}
