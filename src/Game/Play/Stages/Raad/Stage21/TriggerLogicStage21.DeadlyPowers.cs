using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

// A single rock or laser kills the Rarozira. No rock falls where she stands, but his fire is aimed at her. When Karst calls the first ones, a banner
// says what to do about their marks on the ground.
public sealed partial class TriggerLogicStage21
{
    [NameOf("text")] private const string FiresTitle = "NOTICE_KARST_FIRES_TITLE", FiresText = "NOTICE_KARST_FIRES";
    [NameOf("text")] private const string RocksTitle = "NOTICE_KARST_ROCKS_TITLE", RocksText = "NOTICE_KARST_ROCKS";
    [NameOf("text")] private const string LasersTitle = "NOTICE_KARST_LASERS_TITLE", LasersText = "NOTICE_KARST_LASERS";
    private const float DeadlyNoticeTime = 12, FireNoticeTime = 6; // seconds, until they have struck

    private readonly HashSet<RaadBossPowerType> seen = [];
    private Notification deadlyNotice;

    /// <summary>Nothing blocks the way to the last portal.</summary>
    public void BreakRocks()
    {
        var rocks = new List<RaadBossPowerRockObstacleScript>();
        SceneObject.FindAll(rocks);
        foreach (var rock in rocks) rock.Get<HealthBehaviour>()!.ForceKill();
    }

    private void WatchDeadlyPowers()
    {
        foreach (var place in bossPositionsController.Positions)
        {
            var powers = place.raadBoss.Get<RaadBossPowersActionBehaviour>()!.powersController;
            powers.EventLoadStarted.Add(Warn);
            powers.EventFired.Add(ExplainFire);
        }
    }

    private void Warn(RaadBossPowerGroupScript power)
    {
        if (power.powerType is not (RaadBossPowerType.ROCK or RaadBossPowerType.LASERS) || !seen.Add(power.powerType)) return;
        var (title, text) = power.powerType == RaadBossPowerType.ROCK ? (RocksTitle, RocksText) : (LasersTitle, LasersText);
        BattleNotices.Tell(NotificationType.BaseLost, title, text, DeadlyNoticeTime, ref deadlyNotice, isUrgent: true);
    }

    /// <summary>Not before its rings are there.</summary>
    private void ExplainFire(RaadBossPowerGroupScript power)
    {
        if (power.powerType == RaadBossPowerType.FIRE && seen.Add(power.powerType))
            BattleNotices.Tell(NotificationType.BaseLost, FiresTitle, FiresText, FireNoticeTime, ref deadlyNotice, isUrgent: true);
    }
}
