using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Three switches that take longer than a shift. After that, the machines are switched off.</summary>
public sealed class TriggerLogicMinigame16 : TriggerLogicMinigame
{
    [NameOf("text")] private const string OneIsEnough = "MINIGAME_16_ONE_IS_ENOUGH";

    private const float HintTime = 6; // seconds

    private Notification hint;

    public void ShowHint() => BattleNotices.Tell(NotificationType.None, OneIsEnough, "", HintTime, ref hint);

    /// <summary>From now on, nothing can be lost. The winners stay and hear what the eyes think of their work.</summary>
    public void CloseShift()
    {
        SecureVictory();
        GenericLogic.KillAllLeftoverEnemies();
    }
}
