using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Two banks with a chasm between them. The mechas can shoot across it, but they can't see that far.</summary>
public sealed class TriggerLogicMinigame11 : TriggerLogicMinigame
{
    [NameOf("text")] private const string EyesNeeded = "MINIGAME_11_EYES";

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat1Peripherals");

    [TriggerEventHandler("Eyes needed")]
    public void OnEyesNeeded(TriggerEvent late) => StageHint.Show(this, EyesNeeded);
}
