using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Three switches that take longer than a shift. After that, everyone goes home.</summary>
public sealed class TriggerLogicMinigame16 : TriggerLogicMinigame
{
    [NameOf("text")] private const string OneIsEnough = "MINIGAME_16_ONE_IS_ENOUGH";

    private const float HintTime = 6; // seconds

    private Notification hint;

    public void ShowHint() => BattleNotices.Tell(NotificationType.None, OneIsEnough, "", HintTime, ref hint);

    /// <summary>From now on, nothing can be lost.</summary>
    public void TeleportAll()
    {
        SecureVictory();
        GenericLogic.TeleportEveryOne();
    }
}
