using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;

namespace Quellmarch.Hud;

/// <summary>Shows a banner when an enemy begins to drain the player's energy, and leads there. Otherwise it would fall for no visible reason.</summary>
public sealed class StolenEnergyNoticeScript : Component
{
    [NameOf("text")] private const string Title = "NOTICE_ENERGY_STOLEN_TITLE", Text = "NOTICE_ENERGY_STOLEN";

    private const float Seconds = 6, KnownFor = 60;

    private World? world;
    private Notification last;
    private double next;

    protected override void OnStart()
    {
        world = UniqueGameObjects.GetWorld();
        if (world != null) world.EventEntityPuzzles.Add(OnPuzzled);
    }

    protected override void OnDestroy()
    {
        if (world != null) world.EventEntityPuzzles.Remove(OnPuzzled);
    }

    private void OnPuzzled(TargetableBehaviour enemy)
    {
        if (enemy.Get<FellwrightEtherLeechStealEnergySpecialScript>() == null || Time.Now < next || !BattleNotices.IsTime) return;
        next = Time.Now + KnownFor;
        BattleNotices.Tell(NotificationType.Energy, Title, Text, Seconds, ref last, place: enemy.Object);
    }
}
