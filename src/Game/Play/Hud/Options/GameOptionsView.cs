using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>The options window of a battle.</summary>
public interface GameOptionsView : IEngineObject
{
    /// <param name="missionsManager">Null in a battle without a story.</param>
    /// <param name="stage">Null outside the campaign.</param>
    void Configure(MissionsManager? missionsManager, StageDefinition? stage);
    void Open(GameOptionsHandler handler);

    /// <summary>Asks the handler to close the window.</summary>
    void Close();

    /// <summary>Hides the window.</summary>
    void HideView();
}

/// <summary>Carries out what the player chooses in the options window.</summary>
public interface GameOptionsHandler
{
    void Close(GameOptionsView view);
    void Restart(GameOptionsView view);
    void Surrender(GameOptionsView view);
}

/// <summary>A part of the options window that shows values which change during a battle.</summary>
public interface OptionsPanel : IEngineObject
{
    void Refresh();
}
