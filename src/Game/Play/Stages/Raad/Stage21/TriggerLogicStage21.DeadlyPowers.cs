using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

// A single rock or laser kills the Rarozira, but no rock falls where she stands. When Karst calls the first ones, a banner says so.
public sealed partial class TriggerLogicStage21
{
    [NameOf("text")] private const string RocksTitle = "NOTICE_KARST_ROCKS_TITLE", RocksText = "NOTICE_KARST_ROCKS";
    [NameOf("text")] private const string LasersTitle = "NOTICE_KARST_LASERS_TITLE", LasersText = "NOTICE_KARST_LASERS";
    private const float DeadlyNoticeTime = 12; // seconds, until they have struck

    private readonly HashSet<RaadBossPowerType> seen = [];
    private Notification deadlyNotice;

    /// <summary>Nothing blocks the way to the last portal.</summary>
    public void BreakRocks()
    {
        var rocks = new List<RaadBossPowerRockObstacleScript>();
        SceneObject.FindAll(rocks);
        foreach (var rock in rocks) rock.Get<HealthBehaviour>()!.Kill();
    }

    private void WatchDeadlyPowers()
    {
        foreach (var place in bossPositionsController.Positions)
            place.raadBoss.Get<RaadBossPowersActionBehaviour>()!.powersController.EventLoadStarted.Add(Warn);
    }

    private void Warn(RaadBossPowerGroupScript power)
    {
        if (power.powerType is not (RaadBossPowerType.ROCK or RaadBossPowerType.LASERS) || !seen.Add(power.powerType)) return;
        var (title, text) = power.powerType == RaadBossPowerType.ROCK ? (RocksTitle, RocksText) : (LasersTitle, LasersText);
        BattleNotices.Tell(NotificationType.BaseLost, title, text, DeadlyNoticeTime, ref deadlyNotice, isUrgent: true);
    }
}
