namespace Quellmarch.Settings;

/// <summary>The director of a stage, in its role as the source of the stage's own settings tree. It builds the tree once.</summary>
public interface IStageSettings : IEngineObject
{
    Configuration GetStageGameSettings();
}

/// <summary>
/// Activates the stage's settings before any component reads them. A scene without a stage director, such as a test scene, gets a new
/// tree.
/// </summary>
[Order(-1000)]
public sealed class ForceStageConfigurationScript : Component
{
    protected override void OnCreate()
    {
        var stage = SceneObject.FindFirst<IStageSettings>();
        GameSettings.currentGameSettings = Exists(stage) ? stage.GetStageGameSettings() : GameSettings.CreateGameSettings();
    }
}
