using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Six platforms, each with a switch that opens the next bridge. Some switches only react to units standing on their platform.</summary>
public sealed class TriggerLogicMinigame9 : TriggerLogicMinigame
{
    [NameOf("object")] private const string CommandPoint = "PickupCommandPoint1";
    [NameOf("text")] private const string StandOnIt = "MINIGAME_9_STAND_ON_IT", BridgeForAll = "MINIGAME_9_BRIDGE", SecondSquad = "MINIGAME_9_COMMAND_POINT";

    /// <summary>Each open bridge is one more way to the refinery.</summary>
    public void WarnOfBridge() => StageHint.Show(this, BridgeForAll);

    public void TellOfCommandPoint()
    {
        if (!isPickupTaked(CommandPoint)) StageHint.Show(this, SecondSquad);
    }

    public void PlayExplorationMusic() => PlaylistHandlerSoundGroup.PlaySong("Explore2Peripherals");

    public void PlayCombatMusic1() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "Combat1Peripherals");

    public void PlayCombatMusic2() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat2PeripheralsSound", "Combat2Peripherals");

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat1Peripherals");

    [TriggerEventHandler("At the first console")]
    public void OnFirstConsole(TriggerEvent near) => StageHint.Show(this, StandOnIt);
}
