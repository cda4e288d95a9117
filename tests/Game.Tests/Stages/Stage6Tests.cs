using Quellmarch.Engine.Ground;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage6Tests : SceneTest
{
    private static readonly Vector2 westOfNeck = new(-850, 440), eastOfNeck = new(-540, 440), pastTheRock = new(315, 485);

    private static SquadBehaviour LadysSquad => Find<SquadBehaviour>("AmbassadressSquad");

    [Fact]
    public void Until_she_is_free_nobody_can_hurt_or_lead_her()
    {
        Begin();
        var (health, prison) = (Find<HealthBehaviour>("Ambassadress"), Find<CapturableScript>("Checkpoint0"));
        health.doDamage(new DamageData { damage = 100000 });
        prison.Capture(Players.PLAYER_1);
        Assert.Equal((1, false, true, false), (health.GetFactor(), LadysSquad.IsSelectable(), IsOn("AreaTriggerMetBig1"), IsOn("AreaTriggerMetBig2")));
        prison.Capture(Players.PLAYER_0); // from a distance, while her guards look elsewhere
        Assert.Equal((true, false, true), (LadysSquad.IsSelectable(), IsOn("AreaTriggerMetBig1"), IsOn("AreaTriggerMetBig2")));
    }

    [Fact]
    public void A_rock_shuts_the_neck_until_somebody_comes_back()
    {
        Begin();
        Assert.InRange(GetWayThroughNeck(), 250, 500);
        Raise("AreaTriggerMetBig1");
        GameLoop.RunSeconds(6);
        Assert.InRange(GetWayThroughNeck(), 250, 500); // nobody is cut off from the others
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads()) squad.ForceRelocate(eastOfNeck);
        GameLoop.RunSeconds(6);
        Assert.InRange(GetWayThroughNeck(), 2000, 9000); // around the mountain
        Find<CapturableScript>("Checkpoint0").Capture(Players.PLAYER_0);
        Raise("AreaTriggerBreakMetBig1");
        GameLoop.RunSeconds(6);
        Assert.InRange(GetWayThroughNeck(), 250, 500);
    }

    [Theory]
    [InlineData("AmbassadressSquad", false)]
    [InlineData("ArmySniperSquad", true)]
    public void Boulders_wake_only_if_she_goes_first(string first, bool areAsleep)
    {
        Begin();
        Find<CapturableScript>("Checkpoint0").Capture(Players.PLAYER_0);
        Find<SquadBehaviour>(first).ForceRelocate(pastTheRock);
        GameLoop.RunSeconds(1);
        Assert.Equal(areAsleep, SceneObject.Find("EnemyFellwrightGrimcrusher14") == null);
    }

    /// <summary>One order to the ship leads her close along the mountain.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_slips_past_those_who_wait_in_the_east(bool hasComeDown)
    {
        Begin();
        Find<CapturableScript>("Checkpoint0").Capture(Players.PLAYER_0);
        Find<HealthBehaviour>("Ambassadress").SetInvulnerable(true);
        if (hasComeDown) LadysSquad.ForceRelocate(new(100, 345));
        LadysSquad.ChangeSquadPosition(new(-160, -735), showFeedback: false);
        GameLoop.RunSeconds(55);
        Assert.DoesNotContain(
            ["AreaTriggerambassadress1", "AreaTriggerambassadress2", "AreaTriggerMeteorite4", "She is on the east road", "AreaTrigger1_1"], IsOn);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // so it is shut later, when she is free
    public void Whoever_comes_to_meet_her_finds_the_neck_free(bool haveAllPassedIt)
    {
        Begin();
        if (haveAllPassedIt)
        {
            Raise("AreaTriggerMetBig1");
            foreach (var other in UniqueGameObjects.GetWorld()!.GetSquads()) other.ForceRelocate(new(-200, 440));
            GameLoop.RunSeconds(6);
        }
        Find<CapturableScript>("Checkpoint0").Capture(Players.PLAYER_0);
        GameLoop.RunSeconds(6);
        Assert.True(IsOn("Fallen rocks"));
        var squad = Find<SquadBehaviour>("ArmySniperSquad");
        foreach (var slot in squad.squadSlots) slot.unit!.GetHealthComponent()!.SetInvulnerable(true);
        squad.ForceRelocate(new(-930, -60));
        squad.ChangeSquadPosition(new(-300, 440), showFeedback: false);
        Assert.True(WaitFor(60, () => squad.Transform.Position.Y > 330));
        Assert.False(IsOn("Fallen rocks"));
    }

    [Fact]
    public void She_leaves_enemies_near_her_to_the_soldiers()
    {
        Begin();
        Find<CapturableScript>("Checkpoint0").Capture(Players.PLAYER_0);
        var (lady, guard) = (Find<TargetableBehaviour>("Ambassadress"), Find<TargetableBehaviour>("EnemyFellwrightFellplagueSpecial1"));
        UniqueGameObjects.GetMainPlayer()!.ToggleManualTarget(guard);
        var place = lady.GetPosition();
        GameLoop.RunSeconds(3);
        Assert.InRange(Vector2.Distance(place, lady.GetPosition()), 0, 15);
    }

    /// <summary>Somebody who went around the east passes the place for the earlier song on his way back.</summary>
    [Fact]
    public void The_song_of_the_last_fight_stays()
    {
        Begin();
        Raise("AreaTriggerMusicAlta");
        GameLoop.RunSeconds(0.5);
        Assert.False(Find<TriggerEvent>("AreaTriggerMusicMedia").Enabled);
    }

    [Fact]
    public void The_song_of_the_last_fight_starts_on_the_shortest_way_to_her()
    {
        Begin();
        var squad = Find<SquadBehaviour>("ArmySniperSquad");
        foreach (var slot in squad.squadSlots) slot.unit!.GetHealthComponent()!.SetInvulnerable(true);
        squad.ForceRelocate(new(-620, 450));
        squad.ChangeSquadPosition(new(30, 700), showFeedback: false);
        var song = Find<TriggerEvent>("AreaTriggerMusicAlta");
        Assert.False(WaitFor(5, song.WasTriggered));
        Assert.True(WaitFor(90, () => squad.Transform.Position.Y > 680));
        GameLoop.RunSeconds(1);
        Assert.True(song.WasTriggered());
    }

    [Fact]
    public void Without_her_the_ship_does_not_leave()
    {
        Begin();
        Find<CapturableScript>("Checkpoint0").Capture(Players.PLAYER_0);
        var ramp = Find<CapturableScript>("ObjectiveEscortAmbassadress");
        LadysSquad.ForceRelocate(ramp.Transform.Position.ToVector2());
        Assert.True(WaitFor(5, ramp.IsCapturing));
        ramp.SetCaptureCheckTime(9); // she falls between two looks
        ramp.captureCooldown.current = ramp.captureCooldown.total - 0.52f;
        Find<HealthBehaviour>("Ambassadress").ForceKill();
        GameLoop.RunSeconds(0.3);
        Assert.Null(SceneObject.Find("EndCinematic"));
    }

    [Fact]
    public void The_ship_does_not_wait_for_a_hero_who_has_fallen()
    {
        var (all, withoutHim) = (GetLengthOfFilm(hasFallen: false), GetLengthOfFilm(hasFallen: true));
        Assert.InRange(withoutHim, all - 6, all + 2);
    }

    private double GetLengthOfFilm(bool hasFallen)
    {
        Begin();
        Find<CapturableScript>("Checkpoint0").Capture(Players.PLAYER_0);
        if (hasFallen) ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!.GetHeroUnit()!.GetHealthComponent()!.Kill();
        GameLoop.Run(2);
        var begin = Time.Now;
        Find<CinematicsController>(UniqueGameObjects.CINEMATICS_CONTROLLER_ID).PlayCinematic("EndCinematic");
        for (var i = 0; i < 60 * 60 && !GenericLogic.IsGameFinished; i++) GameLoop.Run(1);
        return Time.Now - begin;
    }

    private static T Find<T>(string name) where T : class => SceneObject.Find(name)!.Get<T>()!;

    private static bool IsOn(string name) => SceneObject.Find(name) != null;

    private static void Raise(string name) => Find<TriggerEvent>(name).RaiseTriggerEvent();

    private static float GetWayThroughNeck()
    {
        var way = new GroundPath();
        Assert.True(SceneGround.Current.FindPath(westOfNeck, eastOfNeck, NavMeshAreaMasks.Walkable, way));
        return way.Length;
    }

    private void Begin()
    {
        Play("Stage6");
        GameLoop.RunSeconds(16); // the ship has landed, and they have walked out
        Assert.False(TriggerLogic.Current!.InCinematicMode);
    }
}
