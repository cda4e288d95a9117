using Quellmarch.Engine.Content;

namespace Quellmarch.Hud;

/// <summary>The windows of a battle. It is on the battle's template.</summary>
public sealed class GameSceneConfiguration : Component
{
    [Carries(typeof(MissionOutcome))] public Template missionOutcomeTemplate = null!;

    [Carries(typeof(GameOptionsViewScript))] public Template ingameOptionsTemplate = null!;

    [Carries(typeof(SuperPauseView))] public Template superPauseTemplate = null!;
}
