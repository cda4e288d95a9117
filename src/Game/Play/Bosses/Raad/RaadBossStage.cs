using Quellmarch.Battlefield;

namespace Quellmarch.Bosses;

/// <summary>The battle against the boss of the Raad.</summary>
public interface RaadBossStage : IEngineObject
{
    /// <summary>The walking tower that he aims at. Only she can follow him. Null if there is none.</summary>
    TargetableBehaviour? Rarozira { get; }

    /// <summary>The Rarozira of the running scene.</summary>
    static TargetableBehaviour? FindRarozira() =>
        SceneObject.FindFirst<RaadBossStage>() is { } stage ? stage.Rarozira : null;
}
