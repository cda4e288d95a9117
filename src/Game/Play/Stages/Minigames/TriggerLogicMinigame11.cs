using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Two banks with a chasm between them. The mechas can shoot across it, but they can't see that far.</summary>
public sealed class TriggerLogicMinigame11 : TriggerLogicMinigame
{
    [NameOf("text")] private const string EyesNeeded = "MINIGAME_11_EYES";
    [NameOf("text")] private const string SitesFree = "MINIGAME_11_SITES";
    [NameOf("text")] private const string FactoryRebuilt = "MINIGAME_11_REBUILT";
    [NameOf("text")] private const string AllDoors = "MINIGAME_11_DOORS";

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat1Peripherals");

    public void WarnOfDoors() => StageHint.Show(this, AllDoors);

    [TriggerEventHandler("Eyes needed")]
    public void OnEyesNeeded(TriggerEvent late) => StageHint.Show(this, EyesNeeded);

    [TriggerEventHandler("Sites free")]
    public void OnSitesFree(TriggerEvent early) => StageHint.Show(this, SitesFree);

    [TriggerEventHandler("First factory fallen")]
    public void OnFactoryFallen(TriggerEvent fallen) => StageHint.Show(this, FactoryRebuilt);
}
