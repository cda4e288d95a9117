using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>The battle against the boss of the Raad.</summary>
public interface RaadBossStage : IEngineObject
{
    /// <summary>The walking tower at which he aims, and which alone can follow him; null without one.</summary>
    TargetableBehaviour? Rarozira { get; }

    /// <summary>That of the scene that runs.</summary>
    static TargetableBehaviour? FindRarozira() =>
        SceneObject.FindFirst<RaadBossStage>() is { } stage ? stage.Rarozira : null;
}
