using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Six plates, and a switch on each that opens the next bridge. Some notice only who stands on them.</summary>
public sealed class TriggerLogicMinigame9 : TriggerLogicMinigame
{
    [NameOf("text")] private const string StandOnIt = "MINIGAME_9_STAND_ON_IT";

    [TriggerEventHandler("At the first console")]
    public void OnFirstConsole(TriggerEvent near) => StageHint.Show(this, StandOnIt);
}
