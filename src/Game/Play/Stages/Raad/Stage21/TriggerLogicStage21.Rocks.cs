using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

// A single one of Karst's rocks kills the Rarozira, but none falls where she stands. When he calls the first ones, a banner says so.
public sealed partial class TriggerLogicStage21
{
    [NameOf("text")] private const string RocksTitle = "NOTICE_KARST_ROCKS_TITLE", RocksText = "NOTICE_KARST_ROCKS";
    private const float RocksNoticeTime = 12; // seconds, until they have fallen

    private Notification rocksNotice;
    private bool hasSeenRocks;

    /// <summary>Nothing blocks the way to the last portal.</summary>
    public void BreakRocks()
    {
        var rocks = new List<RaadBossPowerRockObstacleScript>();
        SceneObject.FindAll(rocks);
        foreach (var rock in rocks) rock.Get<HealthBehaviour>()!.Kill();
    }

    private void WatchRocks()
    {
        foreach (var place in bossPositionsController.Positions)
            place.raadBoss.Get<RaadBossPowersActionBehaviour>()!.powersController.EventLoadStarted.Add(Warn);
    }

    private void Warn(RaadBossPowerGroupScript power)
    {
        if (hasSeenRocks || power.powerType != RaadBossPowerType.ROCK) return;
        hasSeenRocks = true;
        BattleNotices.Tell(NotificationType.BaseLost, RocksTitle, RocksText, RocksNoticeTime, ref rocksNotice, isUrgent: true);
    }
}
