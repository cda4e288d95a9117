using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Picks up harvesters in the hand of the fifteenth stage.</summary>
internal abstract class Stage15Player : StagePlayer
{
    protected const float Near = 130;

    protected static readonly Vector2 Village = new(-380, -440), Crystals = new(60, -530);

    protected static List<GuardedHarvest> Harvests => ((TriggerLogicStage15)TriggerLogic.Current!).harvests;

    /// <summary>Where they wait.</summary>
    protected static Vector2 PlaceOf(GuardedHarvest harvest) => harvest.harvesters.Transform.Position.ToVector2();

    protected static Vector2 PortalOf(GuardedHarvest harvest) => harvest.portal.Transform.Position.ToVector2();
}

/// <summary>
/// Captures the crystals, then picks up one group after the other. The hero gets the group, one squad guards the village, and the others
/// wait at the group's portal and walk home behind it. Before each group, it clears the crystals of enemies. Energy is spent on towers and
/// missing squads.
/// </summary>
[PlaysStage("Stage15", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage15Winner : Stage15Player
{
    private static readonly string[] army = ["ArmyMarine", "MechaShellstorm", "MasterGuardian"];

    private const float Threat = 350;

    private int deployed;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        yield return Wait.Until(() => Goal > 0);
        while (SceneObject.Find("Checkpoint1")!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0)
        {
            SendAll(Crystals);
            yield return Wait.Seconds(LookAround());
        }
        foreach (var harvest in Harvests)
        {
            while (!harvest.harvesters.HaveSetOut)
            {
                if (FindEnemies(Crystals, Threat) is [var enemy, ..])
                {
                    SendAll(enemy.GetPosition());
                    yield return Wait.Seconds(LookAround());
                    continue;
                }
                Send(PortalOf(harvest) + new Vector2(60, -40));
                if (Player.GetMainHeroSquad() is { Exists: true } hero
                    && Vector2.Distance(hero.Transform.Position.ToVector2(), PortalOf(harvest)) < 2 * Near)
                    hero.ChangeSquadPosition(PlaceOf(harvest), showFeedback: false);
                yield return Wait.Seconds(LookAround());
            }
            while (!harvest.harvesters.AreAllHome)
            {
                var last = harvest.harvesters.Outside.MaxBy(static one => Vector2.Distance(one.Transform.Position.ToVector2(), Village))!;
                var atPortal = harvest.harvesters.IsSomebodyNear(harvest.portal.Transform, 3 * Near);
                Send(atPortal ? PortalOf(harvest) + new Vector2(60, -40) : Vector2.Lerp(last.Transform.Position.ToVector2(), Village, 0.3f));
                yield return Wait.Seconds(LookAround());
            }
            while (Harvests.Exists(static one => one.thanks != null && one.thanks.ActiveSelf))
            {
                SendAll(Harvests.Find(static one => one.thanks != null && one.thanks.ActiveSelf)!.thanks!.Transform.Position.ToVector2());
                yield return Wait.Seconds(LookAround());
            }
        }
    }

    /// <summary>Sends all squads except one.</summary>
    private void Send(Vector2 place)
    {
        var isGuarded = false;
        foreach (var squad in Squads)
        {
            var guards = !isGuarded && squad.squadFamily != SquadFamily.HERO;
            var goal = guards ? Village : place;
            isGuarded |= guards;
            if (!squad.IsTeleporting && HasToGo(squad, goal, Near)) squad.ChangeSquadPosition(goal, showFeedback: false);
        }
    }

    private float LookAround()
    {
        foreach (var site in (string[])["TowerHolder1", "TowerHolder2", "TowerHolder3"])
            if (SceneObject.Find(site) is { } found && found.Get<TowerHolderScript>() is { } holder
                && holder.CanFortify && Player.CanFortifyTowerHolder(TowerType.MINIGUN)) Player.BuildTower(TowerType.MINIGUN, holder);
        if (Deploy(army[deployed % army.Length], Crystals)) deployed++;
        CallHero(Village);
        return 1;
    }
}

/// <summary>Wakes all four groups and goes to look at the pond.</summary>
[PlaysStage("Stage15", GameDifficulty.Normal)]
internal sealed class Stage15Careless : Stage15Player
{
    private static readonly Vector2 pond = new(330, -480);

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        yield return Wait.Until(() => Goal > 0);
        foreach (var harvest in Harvests)
            while (!harvest.harvesters.HaveSetOut)
            {
                SendAll(PlaceOf(harvest));
                yield return Wait.Seconds(1);
            }
        while (true)
        {
            SendAll(pond);
            yield return Wait.Seconds(1);
        }
    }
}
