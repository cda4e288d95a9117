using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>The windows that a battle has. The battle's template brings it.</summary>
public sealed class GameSceneConfiguration : Component
{
    /// <summary>Holds a <see cref="MissionOutcome"/>.</summary>
    public Template missionOutcomeTemplate = null!;

    /// <summary>Holds a <see cref="GameOptionsViewScript"/>.</summary>
    public Template ingameOptionsTemplate = null!;

    /// <summary>Holds a <see cref="SuperPauseView"/>.</summary>
    public Template superPauseTemplate = null!;
}
