using Quellmarch.Meta;

namespace Quellmarch.Hud;

/// <summary>Shows how a stage has ended.</summary>
public interface MissionOutcome : IEngineObject
{
    void Show(MissionStatus status, MissionOutcomeHandler handler);
    void Close();
}

/// <summary>Carries out what the player chooses afterward.</summary>
public interface MissionOutcomeHandler
{
    /// <summary>Continues after a victory.</summary>
    void Continue();
    void TryAgain();

    /// <summary>Returns to the map after a defeat.</summary>
    void Surrender();
}
