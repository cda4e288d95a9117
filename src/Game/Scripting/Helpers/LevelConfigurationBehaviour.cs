using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>
/// Names the file of a stage's long waves. It sits on the object "LevelConfiguration". Of several scenes that make up a stage, the first
/// decides.
/// </summary>
public sealed class LevelConfigurationBehaviour : Component
{
    public string levelWavesName = "";

    protected override void OnCreate()
    {
        if (SceneObject.FindFirst<LevelConfigurationBehaviour>() is var first && first != null) levelWavesName = first.levelWavesName;
    }
}
