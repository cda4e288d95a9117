using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Six platforms, each with a switch that opens the next bridge. Some switches only react to units standing on their platform.</summary>
public sealed class TriggerLogicMinigame9 : TriggerLogicMinigame
{
    [NameOf("text")] private const string StandOnIt = "MINIGAME_9_STAND_ON_IT";

    [TriggerEventHandler("At the first console")]
    public void OnFirstConsole(TriggerEvent near) => StageHint.Show(this, StandOnIt);
}
