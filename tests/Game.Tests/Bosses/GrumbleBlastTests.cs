using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>Old Grumble's blast in its real place: around the bases of his stage, with his own numbers.</summary>
public sealed class GrumbleBlastTests : SceneTest
{
    private const float SecondsToNotice = 1.5f, Outside = 450;

    private readonly FellwrightBossConfiguration document = FellwrightBossDocument.Load();

    private TriggerLogicFellwrightBoss stage = null!; // the stage only resets these at the beginning of a stay
    private FellwrightBossControllerImplementation boss = null!;
    private Vector2 wrecked;

    /// <param name="isAtBase">Otherwise next to him.</param>
    [Theory]
    [InlineData(0, "MechaBrawler", false)]
    [InlineData(1, "MechaBrawler", false)]
    [InlineData(0, "MechaFlamewalker", true)]
    [InlineData(1, "MechaShellstorm", true)]
    [InlineData(2, "MechaShellstorm", true)]
    public void Even_the_slowest_get_away_in_time(int location, string squadType, bool isAtBase)
    {
        ComeUp(location);
        var him = stage.bossLocations[location].Position;
        var squad = Deploy(squadType, isAtBase ? wrecked - new Vector2(0, 60) : him + Vector2.Normalize(wrecked - him) * 150);
        var unit = squad.GetSquadUnit(0)!;
        Announce(document.locationConfigurations[location].minHealthBlastTime);
        GameLoop.RunSeconds(SecondsToNotice);
        // A unit that fights next to him may be at his feet, where there is no free ground
        var start = NavMesh2dUtils.AdjustsPositionToWorld(unit.Transform.Position.ToVector2(), 60, NavMeshAreaMasks.Walkable);
        squad.ChangeSquadPosition(NearestWayOut(start), showFeedback: false);
        WaitForBlast();
        GameLoop.RunSeconds(1);
        Assert.True(unit.Get<HealthBehaviour>()!.IsAlive());
    }

    [Fact]
    public void Soldiers_on_the_red_ground_fall_but_nobody_at_its_edge_or_outside()
    {
        ComeUp(0);
        var units = new[] { 0.9f, 1.01f }.Select(share => (share, unit: Deploy("ArmySniper", wrecked).GetSquadUnit(0)!)).ToList();
        Announce(1);
        var red = SceneObject.FindFirst<FellwrightBossBlastWarning>()!.ground;
        var (middle, half) = (red.Transform.Position.ToVector2(), red.LocalBounds.Extents.X * red.Transform.LocalScale.X);
        WaitForBlast();
        foreach (var (share, unit) in units) unit.Transform.Place((middle - new Vector2(half * share, 0)).ToVector3());
        GameLoop.RunSeconds(0.5);
        Assert.Equal([false, true], units.Select(static one => one.unit.Get<HealthBehaviour>()!.IsAlive()));
    }

    [Fact]
    public void A_shield_that_the_blast_takes_along_is_paid_back()
    {
        ComeUp(0);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var point = stage.bossLocations[0].blastCenterReferenceObject.Get<CheckpointScript>()!;
        if (point.GetStructure() is { Exists: true } theirs) theirs.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(3);
        point.BuildCheckpointStructure(instantaneous: true, Players.PLAYER_0);
        GameLoop.RunSeconds(1);
        var refinery = point.GetStructure()!;
        var shield = refinery.Get<CheckpointArmyStructureShieldControllerScript>()!;
        var price = shield.GetPrice();
        player.GiveEnergyReward(price);
        shield.Upgrade();
        var left = player.energy!.GetCurrentEnergy();
        Assert.Equal((1, price), (shield.GetLevel(), shield.GetPaid()));
        stage.OnLocationDestroyed(boss);
        Assert.False(refinery.Get<HealthBehaviour>()!.IsAlive());
        Assert.Equal(left + price, player.energy.GetCurrentEnergy());
        GameLoop.RunSeconds(0.2);
        Assert.False(point.Get<HotkeyViewElementScript>()!.Enabled); // nothing can be built there any more
    }

    /// <summary>A clock shows how long the last one takes.</summary>
    [Theory]
    [InlineData(60, 12, 12)]
    [InlineData(144, 12, 12)]
    [InlineData(60, 0.25f, 0.3)] // he counts tenths of a second
    public void He_charges_for_as_long_as_announced_on_every_display(int framesPerSecond, float announced, double seconds)
    {
        ComeUp(0);
        Announce(announced);
        var start = Time.Now;
        while (boss.AttackingState.IsChargingBlast && Time.Now < start + 20) GameLoop.Frame(1.0 / framesPerSecond);
        Assert.InRange(Time.Now - start - seconds, 0.47, 0.53); // the blast itself
    }

    private void Announce(float chargingTime)
    {
        boss.ForceBlast(chargingTime);
        for (var i = 0; i < 300 && SceneObject.FindFirst<FellwrightBossBlastWarning>() == null; i++) GameLoop.Run(1);
    }

    private void WaitForBlast()
    {
        for (var end = Time.Now + 60; boss.AttackingState.IsChargingBlast && Time.Now < end;) GameLoop.Run(1);
        Assert.False(boss.AttackingState.IsChargingBlast);
    }

    private Vector2 NearestWayOut(Vector2 from) => Enumerable.Range(0, 72)
        .Select(i => wrecked + new Vector2(MathF.Cos(i * MathF.Tau / 72), MathF.Sin(i * MathF.Tau / 72) * Utils.RANGE_MULTIPLIER) * Outside)
        .Where(place => NavMesh2dUtils.CheckStraightNavPath(from.ToVector3(), place.ToVector3(), out _, NavMeshAreaMasks.Walkable))
        .MinBy(place => Vector2.Distance(place, from));

    private void ComeUp(int location)
    {
        Play("Stage8");
        GameLoop.RunSeconds(1);
        stage = (TriggerLogicFellwrightBoss)TriggerLogic.Current!;
        boss = stage.bossControllerObject.Get<FellwrightBossControllerImplementation>()!;
        var place = stage.bossLocations[location];
        wrecked = place.blastCenterReferenceObject.Transform.Position.ToVector2();
        document.locationConfigurations[location].blastCenterPosition = wrecked.ToVector3();
        boss.Object.SetActive(true);
        boss.InitLocation(place.Position.ToVector3(), document, location, null, place.stompAttacks);
        GameLoop.RunSeconds(3);
    }

    private static SquadBehaviour Deploy(string squadType, Vector2 place)
    {
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var squad = player.SpawnSquad(place, player.GetSquadTemplate(squadType)!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(0.5);
        return squad;
    }
}
