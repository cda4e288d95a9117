namespace Quellmarch.Toolbox;

/// <summary>
/// Names the file with a stage's long waves. It is on the object "LevelConfiguration". If a stage consists of several scenes, the first one
/// decides.
/// </summary>
public sealed class LevelConfigurationBehaviour : Component
{
    public string levelWavesName = "";

    protected override void OnCreate()
    {
        if (SceneObject.FindFirst<LevelConfigurationBehaviour>() is { } first) levelWavesName = first.levelWavesName;
    }
}
