using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

// At home, nobody can get away from his blast anymore: he has to fall before it is charged. What is left of his swarm comes to help him.
public sealed partial class TriggerLogicStage8
{
    [NameOf("text")] private const string NowOrNever = "NOTICE_GRUMBLE_LAST_TITLE", BeatHimBefore = "NOTICE_GRUMBLE_LAST_DESCRIPTION";
    [NameOf("event")] private const string LastHelp = "Place3Blast";

    /// <summary>The countdown, while there is one.</summary>
    private Accumulator? lastBlast;

    private void BeginLastBlast(FellwrightBossController controller)
    {
        lastBlast = new Accumulator { total = controller.BlastChargingTime };
        UniqueGameObjects.GetTimerView()?.StartTimer(lastBlast);
        BattleNotices.Tell(NotificationType.None, NowOrNever, BeatHimBefore, NoticeTime, ref blastNotice, isUrgent: true);
        Send(LastHelp);
    }

    private void EndLastBlast()
    {
        if (lastBlast == null) return;
        lastBlast = null;
        UniqueGameObjects.GetTimerView()?.StopTimer();
    }
}
