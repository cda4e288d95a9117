using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

/// <summary>
/// Tells the player what to do when Clerk Zero first fires, when he first lands, when he doesn't land anymore, when his first crawler can
/// still be stopped, and when one has taken tower sites.
/// </summary>
internal sealed class ClerkZeroAdvice(EnemyPeripheralBossAI clerk)
{
    private const float ReadingTime = 7; // seconds

    [NameOf("text")] private const string Signs = "NOTICE_CLERK_SIGNS_TITLE", RunFromBeam = "NOTICE_CLERK_SIGNS_DESCRIPTION";
    [NameOf("text")] private const string Lands = "NOTICE_CLERK_LANDS_TITLE", AllCanHitHim = "NOTICE_CLERK_LANDS_DESCRIPTION";
    [NameOf("text")] private const string GoesOn = "NOTICE_CLERK_LAST_TITLE", KeepRunning = "NOTICE_CLERK_LAST_DESCRIPTION";
    [NameOf("text")] private const string Crawls = "NOTICE_CLERK_CRAWLER_TITLE", StopIt = "NOTICE_CLERK_CRAWLER_DESCRIPTION";
    [NameOf("text")] private const string Blocks = "NOTICE_CLERK_BLOCKED_TITLE", StopTheNext = "NOTICE_CLERK_BLOCKED_DESCRIPTION";
    [NameOf("text")] private const string FreePoint = "NOTICE_CLERK_POINT_TITLE", TakeIt = "NOTICE_CLERK_POINT_DESCRIPTION";
    [NameOf("text")] private const string WhatFor = "NOTICE_CLERK_PERMIT_DESCRIPTION";

    [NameOf("text")] private const string Sites = "NOTICE_CLERK_SITES_TITLE", BuildThere = "NOTICE_CLERK_SITES_DESCRIPTION";

    private Notification notice, crawlerNotice, sitesNotice, pointNotice;
    private SceneObject? freePoint; // that the player has been told of
    private bool hasSigned, hasLanded, hasLeft, isAtTheEnd, hasCrawled;
    private int blocked; // places with a crawler on them

    /// <param name="hasToLeave">He takes off again at once, so nobody can hit him.</param>
    public void Watch(bool hasToLeave)
    {
        if (!hasSigned && clerk.ThirdState.Doing == EnemyPeripheralBossAIBeamState.State.FiringBeams)
        {
            hasSigned = true;
            BattleNotices.Tell(NotificationType.None, Signs, RunFromBeam, ReadingTime, ref notice, isUrgent: true);
        }
        if (!hasLanded && !hasToLeave && clerk.ThirdState.IsInChargeStation)
        {
            hasLanded = true;
            BattleNotices.Tell(NotificationType.None, Lands, AllCanHitHim, ReadingTime, ref notice, isUrgent: true);
        }
        if (hasLanded && !hasLeft && !clerk.ThirdState.IsInChargeStation)
        {
            hasLeft = true;
            BattleNotices.Withdraw(notice);
        }
        if (!isAtTheEnd && clerk.ThirdState.IsLastSalvo)
        {
            isAtTheEnd = true;
            BattleNotices.Tell(NotificationType.None, GoesOn, KeepRunning, ReadingTime, ref notice, isUrgent: true);
        }
        if (freePoint is { ActiveInScene: false })
        {
            freePoint = null;
            BattleNotices.Withdraw(pointNotice);
        }
        WatchCrawlers();
    }

    /// <param name="isLast">There is only his last act left, so the player learns which squad is best for it.</param>
    public void TellOfCommandPoint(SceneObject point, bool isLast)
    {
        freePoint = point;
        BattleNotices.Tell(NotificationType.None, FreePoint, isLast ? WhatFor : TakeIt, ReadingTime, ref pointNotice, place: point);
    }

    public void TellOfTowerSites(SceneObject site) =>
        BattleNotices.Tell(NotificationType.None, Sites, BuildThere, ReadingTime, ref sitesNotice, place: site);

    private void WatchCrawlers()
    {
        if (!hasCrawled && clerk.controller.Crawlers is [var crawler, ..])
        {
            hasCrawled = true;
            BattleNotices.Tell(NotificationType.None, Crawls, StopIt, ReadingTime, ref crawlerNotice, place: crawler.Object);
        }
        if (EnemyPeripheralBlockerCache.Instance is not { Blockers: [.., var blocker] all } || all.Count == blocked) return;
        blocked = all.Count;
        BattleNotices.Tell(NotificationType.None, Blocks, StopTheNext, ReadingTime, ref crawlerNotice, place: blocker.Object);
    }
}
