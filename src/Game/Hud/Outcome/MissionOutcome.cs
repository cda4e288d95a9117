using Quellmarch.Engine;
using Quellmarch.Meta;

namespace Quellmarch.Hud;

/// <summary>Shows how a stage ended.</summary>
public interface MissionOutcome : IEngineObject
{
    void Show(MissionStatus status, MissionOutcomeHandler handler);
    void Close();
}

/// <summary>Does what the player chooses then.</summary>
public interface MissionOutcomeHandler
{
    /// <summary>After a victory.</summary>
    void Continue();
    void TryAgain();

    /// <summary>Back to the map after a defeat.</summary>
    void Surrender();
}
