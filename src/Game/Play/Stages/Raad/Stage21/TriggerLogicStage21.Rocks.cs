using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

// A single one of Karst's rocks kills the Rarozira, but none falls where she stands. The first ones bring a banner that says so.
public sealed partial class TriggerLogicStage21
{
    [NameOf("text")] private const string RocksTitle = "NOTICE_KARST_ROCKS_TITLE", RocksText = "NOTICE_KARST_ROCKS";
    private const float RocksNoticeTime = 6; // seconds

    private Notification rocksNotice;
    private bool hasSeenRocks;

    private void WatchRocks()
    {
        foreach (var place in bossPositionsController.Positions)
            place.raadBoss.Get<RaadBossPowersActionBehaviour>()!.powersController.EventLoadCompleted.Add(Warn);
    }

    private void Warn(RaadBossPowerBaseScript charge)
    {
        if (hasSeenRocks || charge.attack is not RaadBossPowerRockAttackScript) return;
        hasSeenRocks = true;
        BattleNotices.Tell(NotificationType.BaseLost, RocksTitle, RocksText, RocksNoticeTime, ref rocksNotice, isUrgent: true);
    }
}
