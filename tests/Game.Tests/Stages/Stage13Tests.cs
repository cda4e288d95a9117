using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage13Tests : SceneTest
{
    /// <summary>The player can take the crystals and open the first bridge at the same time.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)] // he has called the squad meanwhile
    public void The_hint_about_energy_waits_until_the_one_about_tentacles_has_been_read(bool isStillTrue)
    {
        Play("Stage13");
        GameLoop.RunSeconds(5);
        SceneObject.Find("SwitchBridgeOneTwo")!.Get<CapturableScript>()!.CaptureForSoldiers();
        Assert.True(WaitFor(5, static () => Hints.Count > 0));
        SceneObject.Find("Checkpoint1")!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(2);
        Assert.StartsWith("A tentacle", Assert.Single(Hints));
        if (!isStillTrue) UniqueGameObjects.GetMainPlayer()!.currentCommandPoints = 0;
        Assert.Equal(isStillTrue, WaitFor(10, static () => Hints is [var hint] && hint.StartsWith("Energy is full")));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_is_sent_across_to_a_suppressor_who_has_fallen(bool isAlive)
    {
        Play("Stage13");
        GameLoop.RunSeconds(5);
        SceneObject.Find("Suppressors in the north")!.Get<TriggerEvent>()!.RaiseTriggerEvent();
        var attack = TriggerLogic.Current!.Get<StageWaves>()!.GetAttack("Suppressors in the north")!;
        GameLoop.RunSeconds(4); // until it has come out
        if (!isAlive) Assert.Single(attack.EnemiesAlive).ForceKill();
        Assert.Equal(isAlive, WaitFor(10, static () => Hints is [var hint] && hint.StartsWith("A suppressor")));
    }

    /// <summary>They leave by the same doors, so his own attack seemed to be on its way already.</summary>
    [Fact]
    public void Machines_come_for_Vestral_even_if_scouts_are_just_leaving()
    {
        Play("Stage13");
        GameLoop.RunSeconds(5);
        var door = SceneObject.Find("DoorBottom")!.Get<Spawner>()!;
        Assert.NotNull(((TriggerLogicCampaign)TriggerLogic.Current!).SendFirst(door, "Trio", "PatrolSanctuary"));
        UniqueGameObjects.GetWorld()!.GetSquads()[0].ForceRelocate(SceneObject.Find("SwitchReactive")!.Transform.Position.ToVector2());
        GameLoop.RunSeconds(1);
        Assert.True(door.IsSpawning());
        Assert.True(TriggerLogic.Current!.Get<StageWaves>()!.GetAttack("Vestral stirs")?.IsSpawning);
    }

    /// <summary>Five seconds are lost in each, which would look like a mistake.</summary>
    [Fact]
    public void Whoever_leaves_Vestral_alone_is_told_that_he_falls_asleep_again()
    {
        Play("Stage13");
        GameLoop.RunSeconds(5);
        var (ring, squad) = (SceneObject.Find("SwitchReactive")!.Get<CapturableScript>()!, UniqueGameObjects.GetWorld()!.GetSquads()[0]);
        var home = squad.Transform.Position.ToVector2();
        squad.ForceRelocate(ring.Transform.Position.ToVector2());
        GameLoop.RunSeconds(2);
        Assert.True(ring.captureCooldown.current > 0);
        Assert.Empty(Hints);
        squad.ForceRelocate(home);
        Assert.True(WaitFor(3, static () => Hints is [var hint] && hint.StartsWith("Nobody in the ring")));
    }

    [Fact]
    public void Vestrals_balls_take_no_more_than_half_a_turn_to_rest()
    {
        Play("Stage13");
        GameLoop.RunSeconds(2);
        var vestral = SceneObject.Find("Vestral")!;
        var balls = vestral.Child("Balls")!.Transform;
        balls.LocalAngle = 11520; // after eight minutes
        vestral.Get<EndCinematicController>()!.StartEndSequence();
        GameLoop.RunSeconds(2.7);
        Assert.InRange(balls.LocalAngle, -180, 180);
    }

    private static List<string> Hints
    {
        get
        {
            var hints = new List<ContextPopupTextScript>();
            SceneObject.FindAll(hints);
            return [.. hints.Where(static hint => hint.IsShowing).Select(static hint => hint.description.GetText().Text)];
        }
    }
}
