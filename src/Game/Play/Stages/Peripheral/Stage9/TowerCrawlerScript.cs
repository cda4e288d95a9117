using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// Leads a crawler that comes without the clerk to the player's nearest tower. If it gets there, the tower and its site are lost, so squads
/// have to stop it on the way.
/// </summary>
[Requires(typeof(EnemyPeripheralBossCrawlerController))]
public sealed class TowerCrawlerScript : Component, Poolable
{
    [NameOf("text")] private const string Title = "STAGE_9_CRAWLER_TITLE", Text = "STAGE_9_CRAWLER";

    private const float ReadingTime = 7; // seconds

    private readonly Accumulator lookAgain = new() { total = 1 }; // for the first tower, or for another if this one's site is gone or taken
    private CheckpointsCache? crystals;
    private EnemyPeripheralBossCrawlerBlockHolderAction errand = null!;
    private PoolableStructReference<TowerHolderScript> site; // gone with its refinery
    private Notification notice;

    public void OnPooled() => site.Reference = null;

    protected override void OnCreate()
    {
        crystals = UniqueGameObjects.GetWorld()?.GetInChildren<CheckpointsCache>();
        errand = Get<EnemyPeripheralBossCrawlerBlockHolderAction>()!;
    }

    protected override void OnPhysicsStep()
    {
        if (errand.IsBlockingHolder || site.Reference is { IsBlocked: false } || !lookAgain.IsDue(Time.Delta)
            || FindTower() is not { Exists: true } next) return;
        site.Reference = next;
        Get<EnemyPeripheralBossCrawlerController>()!.MoveTo(next.Transform.Position.ToVector2());
        BattleNotices.Tell(NotificationType.None, Title, Text, ReadingTime, ref notice, place: Object);
    }

    private TowerHolderScript? FindTower()
    {
        if (crystals == null) return null;
        var here = Transform.Position.ToVector2();
        return crystals.CachedObjects.OfType<CheckpointScript>()
            .Where(static point => point.currentPlayer == Players.PLAYER_0)
            .SelectMany(static point => point.GetTowerHolders())
            .Where(static site => site.Tower is { Exists: true } && !site.IsBlocked)
            .MinBy(site => Vector2.DistanceSquared(here, site.Transform.Position.ToVector2()));
    }
}
