using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Two banks with a chasm between them. The mechas reach across it, but they don't see that far.</summary>
public sealed class TriggerLogicMinigame11 : TriggerLogicMinigame
{
    [NameOf("text")] private const string EyesNeeded = "MINIGAME_11_EYES";

    [TriggerEventHandler("Eyes needed")]
    public void OnEyesNeeded(TriggerEvent late) => StageHint.Show(this, EyesNeeded);
}
