using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

// At home, nobody can get away from his blast anymore: he has to fall before it is charged. When he comes up there for the third time, or is nearly beaten
// before that, he does nothing else. What is left of his swarm comes to help him.
// Slow armies need most of his time, but strong ones would only see its beginning. So when two thirds of his health are gone, he gives them no more time for
// the rest than they needed until then. That is about twice as long as they need.
public sealed partial class TriggerLogicStage8
{
    [NameOf("text")] private const string NowOrNever = "NOTICE_GRUMBLE_LAST_TITLE", BeatHimBefore = "NOTICE_GRUMBLE_LAST_DESCRIPTION";
    [NameOf("text")] private const string Hurries = "NOTICE_GRUMBLE_HURRIES_TITLE", SawThem = "NOTICE_GRUMBLE_HURRIES_DESCRIPTION";
    [NameOf("text")] private const string Caption = "STAGE_8_LAST_BLAST";
    [NameOf("event")] private const string LastHelp = "Place3Blast";

    private const int TimesUpBefore = 2;
    private const float LastBlastTime = 75, LeastTime = 12; // seconds

    /// <summary>The countdown, while there is one.</summary>
    private Accumulator? lastBlast;

    /// <summary>With less health than this, he hurries.</summary>
    private float healthToHurry;

    private bool IsLastStand => CurrentLocation + 1 == bossLocations.Count && IsBossCycle(TimesUpBefore);

    private void BeginLastBlast(FellwrightBossController controller)
    {
        lastBlast = new Accumulator { total = controller.BlastChargingTime };
        healthToHurry = controller.Health.currentHealth / 3;
        Announce(lastBlast, NowOrNever, BeatHimBefore);
        Send(LastHelp);
    }

    private void ContinueLastBlast()
    {
        if (lastBlast == null) return;
        lastBlast.Increase(Time.Delta);
        if (bossController.Health.currentHealth > healthToHurry) return;
        healthToHurry = 0;
        var left = Math.Max(LeastTime, lastBlast.current);
        if (left >= lastBlast.total - lastBlast.current) return;
        lastBlast.current = lastBlast.total - left;
        bossController.HurryBlast(left);
        Announce(lastBlast, Hurries, SawThem);
    }

    private void EndLastBlast()
    {
        if (lastBlast == null) return;
        lastBlast = null;
        UniqueGameObjects.GetTimerView()?.StopTimer();
    }

    /// <summary>The banner comes first, because it dims a clock that is already there.</summary>
    private void Announce(Accumulator clock, string title, string text)
    {
        BattleNotices.Tell(NotificationType.None, title, text, NoticeTime, ref blastNotice, isUrgent: true);
        UniqueGameObjects.GetTimerView()?.StartTimer(clock, Caption);
    }
}
