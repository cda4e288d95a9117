using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

// At home, nobody can get away from his blast anymore: he has to fall before it is charged. When he comes up there for the third time, or is nearly beaten
// before that, he does nothing else. What is left of his swarm comes to help him.
public sealed partial class TriggerLogicStage8
{
    [NameOf("text")] private const string NowOrNever = "NOTICE_GRUMBLE_LAST_TITLE", BeatHimBefore = "NOTICE_GRUMBLE_LAST_DESCRIPTION";
    [NameOf("text")] private const string Caption = "STAGE_8_LAST_BLAST";
    [NameOf("event")] private const string LastHelp = "Place3Blast";

    private const int TimesUpBefore = 2;

    /// <summary>The countdown, while there is one.</summary>
    private Accumulator? lastBlast;

    private bool IsLastStand => CurrentLocation + 1 == bossLocations.Count && IsBossCycle(TimesUpBefore);

    private void BeginLastBlast(FellwrightBossController controller)
    {
        lastBlast = new Accumulator { total = controller.BlastChargingTime };
        BattleNotices.Tell(NotificationType.None, NowOrNever, BeatHimBefore, NoticeTime, ref blastNotice, isUrgent: true);
        UniqueGameObjects.GetTimerView()?.StartTimer(lastBlast, Caption); // after the banner, which dims a clock that is already there
        Send(LastHelp);
    }

    private void EndLastBlast()
    {
        if (lastBlast == null) return;
        lastBlast = null;
        UniqueGameObjects.GetTimerView()?.StopTimer();
    }
}
