using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Six portals around a Gyrodrome.</summary>
public sealed class Minigame19Tests : SceneTest
{
    [Fact]
    public void A_portal_that_was_just_shot_shut_opens_again_in_the_next_round()
    {
        Play("Minigame19");
        GameLoop.RunSeconds(1);
        var director = (TriggerLogicMinigame19)TriggerLogic.Current!;
        var goal = director.MissionsManager.GetMainMission().GetObjective(0);
        var portals = director.rounds.SelectMany(static round => round.openings).Select(static opening => opening.portal).Distinct().ToList();
        var openSince = new Dictionary<Spawner, double>();
        var opened = new HashSet<Spawner>();
        Assert.True(WaitFor(300, () => ShootShut() && goal.IsDone));
        opened.Clear();
        WaitFor(12, () => !ShootShut());
        var due = director.rounds[^2].openings.Select(static opening => opening.portal.Object.Name);
        Assert.Equal(due.Order(), opened.Select(static portal => portal.Object.Name).Order());

        // Each a second after it has opened
        bool ShootShut()
        {
            foreach (var portal in portals)
            {
                if (!portal.Get<TargetableBehaviour>()!.Enabled) openSince.Remove(portal);
                else if (openSince.TryAdd(portal, Time.Now)) opened.Add(portal);
                else if (Time.Now > openSince[portal] + 1) portal.Health!.Kill();
            }
            return true;
        }
    }

    /// <summary>The mission would be lost, although the barracks could send another.</summary>
    [Fact]
    public void The_only_squad_can_not_be_sent_home()
    {
        Play("Minigame19");
        GameLoop.RunSeconds(2);
        var world = UniqueGameObjects.GetWorld()!;
        var squad = Assert.Single(world.GetSquads());
        Assert.False(MayLeave(squad));
        var (player, place) = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, new Vector2(0, -350));
        player.SpawnSquad(place, Assets.LoadTemplate("powers/gun_squad")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false);
        GameLoop.RunSeconds(1);
        Assert.Equal((2, false), (world.GetSquads().Count, MayLeave(squad))); // a gun that walks doesn't replace it
        var second = player.SpawnSquad(SquadType.ARMY_RANGER, place)!;
        GameLoop.RunSeconds(3);
        Assert.Equal((true, true), (MayLeave(squad), MayLeave(second)));

        static bool? MayLeave(SquadBehaviour squad) => squad.Get<SquadActionsConfiguration>()?.canSell;
    }
}
