using Quellmarch.Engine;

namespace Quellmarch.Settings;

/// <summary>The director of a stage, seen as the source of the stage's own settings tree. It builds the tree once.</summary>
public interface IStageSettings : IEngineObject
{
    Configuration GetStageGameSettings();
}

/// <summary>
/// Makes the stage's settings current. Its place in the order is before everybody who reads them; a scene without a stage
/// director, as those for tests, gets a fresh tree.
/// </summary>
[Order(-1000)]
public class ForceStageConfigurationScript : Component
{
    protected override void OnCreate()
    {
        var stage = SceneObject.FindFirst<IStageSettings>();
        GameSettings.currentGameSettings = Exists(stage) ? stage.GetStageGameSettings() : GameSettings.CreateGameSettings();
    }
}
