using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

/// <summary>Tells the player what to do when Clerk Zero first fires in each act, and when he first lands.</summary>
internal sealed class ClerkZeroAdvice(EnemyPeripheralBossAI clerk)
{
    private const float ReadingTime = 7; // seconds

    [NameOf("text")] private const string Signs = "NOTICE_CLERK_SIGNS_TITLE", RunFromBeam = "NOTICE_CLERK_SIGNS_DESCRIPTION";
    [NameOf("text")] private const string Lands = "NOTICE_CLERK_LANDS_TITLE", AllCanHitHim = "NOTICE_CLERK_LANDS_DESCRIPTION";

    private Notification notice;
    private EnemyPeripheralBossAIState? lastAct;
    private bool hasLanded;

    private bool IsSigning => clerk.CurrentState switch
    {
        EnemyPeripheralBossAIFirstState staff => staff.IsSigning,
        EnemyPeripheralBossAIBeamState beams => beams.Doing == EnemyPeripheralBossAIBeamState.State.FiringBeams,
        _ => false,
    };

    public void Watch()
    {
        if (lastAct != clerk.CurrentState && IsSigning)
        {
            lastAct = clerk.CurrentState;
            BattleNotices.Tell(NotificationType.None, Signs, RunFromBeam, ReadingTime, ref notice, isUrgent: true);
        }
        if (hasLanded || !clerk.ThirdState.IsInChargeStation) return;
        hasLanded = true;
        BattleNotices.Tell(NotificationType.None, Lands, AllCanHitHim, ReadingTime, ref notice, isUrgent: true);
    }
}
