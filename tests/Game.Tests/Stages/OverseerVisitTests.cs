using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class OverseerVisitTests : SceneTest
{
    /// <summary>He flees as often as he can, so the player has to find him again.</summary>
    [Fact]
    public void He_is_marked_and_seen_everywhere_and_his_bar_is_empty_when_he_leaves()
    {
        Play("Minigame15");
        GameLoop.RunSeconds(1);
        var mission = ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission();
        for (var goal = 0; goal < 2; goal++) mission.MarkObjectiveDone(goal);
        SceneObject.Find("Overseer visit")!.Get<OverseerVisit>()!.Come();
        GameLoop.RunSeconds(4);
        var overseer = SceneObject.Find("Overseer")!.Get<TargetableBehaviour>()!;
        var flags = new List<ObjectiveIndicatorScript>();
        SceneObject.FindAll(flags);
        Assert.Contains(flags, flag => flag.IsShowing && flag.Marks(overseer));

        overseer.Transform.Place(new Vector3(-590, -500, 0)); // nobody is there
        GameLoop.RunSeconds(1);
        Assert.True(VisiblityLayers.IsVisible(overseer.Object));
        overseer.health!.SetToMax();
        GameLoop.RunSeconds(3); // he may be taking off, which hides his bar for a moment
        Assert.True(overseer.Get<HealthBarOwnerScript>()!.HealthBar is { IsShown: true });
        overseer.health.SetFactor(0.856f);
        Assert.InRange(overseer.health.GetFactorToLose(), 0.03f, 0.05f);
        overseer.health.doDamage(new DamageData { damage = 5000 });
        Assert.True(mission.IsMissionCompleted());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Who_leaves_the_red_circle_is_safe_from_his_missiles_and_who_stays_is_hurt()
    {
        Play("Minigame15");
        GameLoop.RunSeconds(1);
        var squads = UniqueGameObjects.GetWorld()!.GetSquads().ToList();
        var (leaves, stays) = (squads[0], squads[1]);
        Send(squads[2], new Vector2(590, -300));
        Send(leaves, new Vector2(-250, 100));
        Send(stays, new Vector2(-250, 110));
        SceneObject.Find("Overseer visit")!.Get<OverseerVisit>()!.Come();
        GameLoop.RunSeconds(2);
        Assert.True(WaitFor(20, static () => SceneObject.Find("MissileMark") != null));
        GameLoop.RunSeconds(2); // to see it
        leaves.ChangeSquadPosition(new Vector2(-250, -100), showFeedback: false);
        GameLoop.RunSeconds(4);
        Assert.InRange(GetHealth(leaves), 1.9f, 2);
        Assert.InRange(GetHealth(stays), 0, 1.3f);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_red_circle_stays_until_his_last_missile_has_landed()
    {
        Play("Minigame15");
        GameLoop.RunSeconds(1);
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads().ToList()) Send(squad, new Vector2(-250, 100));
        SceneObject.Find("Overseer visit")!.Get<OverseerVisit>()!.Come();
        GameLoop.RunSeconds(2);
        Assert.True(WaitFor(20, static () => SceneObject.Find("MissileMark") != null));
        var mark = SceneObject.Find("MissileMark")!;
        var place = mark.Transform.Position.ToVector2();
        Assert.True(WaitFor(12, () => mark == null || !mark.ActiveInScene));
        var missiles = new List<MissileBehaviour>();
        SceneObject.FindAll(missiles);
        missiles.RemoveAll(static missile => !missile.IsActiveAndEnabled);
        Assert.DoesNotContain(missiles, missile => Vector2.Distance(missile.AttackTarget.GetTargetPosition().ToVector2(), place) < 1);
    }

    [Fact]
    public void He_can_go_to_rest_while_he_calls_machines_and_then_does_other_things_again()
    {
        Play("Minigame15");
        GameLoop.RunSeconds(1);
        SceneObject.Find("Overseer visit")!.Get<OverseerVisit>()!.Come();
        GameLoop.RunSeconds(2);
        var overseer = SceneObject.Find("Overseer")!.Get<HealthBehaviour>()!;
        overseer.Get<FlyActionScript>()!.readyToChange = true;
        GameLoop.RunSeconds(2);
        Send(UniqueGameObjects.GetWorld()!.GetSquads()[0], overseer.Transform.Position.ToVector2() + new Vector2(120, 0));
        var calls = overseer.Get<PeripheralOverseerSpawnBehaviour>()!;
        Assert.True(WaitFor(60, () => calls.isActive));
        GameLoop.RunSeconds(0.8); // the first machine is there
        overseer.SetFactor(0.93f);
        overseer.doDamage(new DamageData { damage = 2000 });
        Assert.True(WaitFor(8, () => !calls.isActive));
        Assert.Empty(complaints);
    }

    private static void Send(SquadBehaviour squad, Vector2 place)
    {
        squad.ForceRelocate(place);
        squad.ChangeSquadPosition(place, showFeedback: false);
    }

    private static float GetHealth(SquadBehaviour squad) =>
        squad.squadSlots.Sum(static slot => slot.unit == null ? 0 : slot.unit.Get<HealthBehaviour>()!.GetFactor());
}
