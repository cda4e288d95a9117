using Quellmarch.Engine;
using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>The options in a battle.</summary>
public interface GameOptionsView : IEngineObject
{
    /// <param name="missionsManager">Null in a battle that tells no story.</param>
    /// <param name="stage">Null in one outside the campaign.</param>
    void Configure(MissionsManager? missionsManager, StageDefinition? stage);
    void Open(GameOptionsHandler handler);

    /// <summary>Asks the handler to close it.</summary>
    void Close();

    /// <summary>It goes.</summary>
    void HideView();
}

/// <summary>Does what the player chooses in the options.</summary>
public interface GameOptionsHandler
{
    void Close(GameOptionsView view);
    void Restart(GameOptionsView view);
    void Surrender(GameOptionsView view);
}

/// <summary>Part of the options that shows what changes during a battle.</summary>
public interface OptionsPanel : IEngineObject
{
    void Refresh();
}
