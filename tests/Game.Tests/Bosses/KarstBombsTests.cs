using Quellmarch.Developer;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>The things that Karst's bowls throw at a Rarozira who just stands there.</summary>
public sealed class KarstBombsTests : SceneTest
{
    private const int PerCharge = 6; // rocks

    private readonly KarstPowersPage powers;
    private readonly TargetableBehaviour rarozira;

    public KarstBombsTests()
    {
        Play("karst_powers");
        GameLoop.RunSeconds(1);
        powers = SceneObject.FindFirst<KarstPowersPage>()!;
        rarozira = powers.Rarozira!;
        rarozira.canAttack = false;
    }

    [Fact]
    public void Rocks_never_strike_who_stands_still_and_stay_where_they_fall_for_a_while()
    {
        var beaten = 0; // nobody does
        for (var volley = 0; volley < 8; volley++)
        {
            Throw("Rocks");
            GameLoop.RunSeconds(12);
            Assert.True(rarozira.health!.IsFull());
            if (volley == 0) Assert.Equal(2 * PerCharge, All<RaadBossPowerRockObstacleScript>().Count);
            foreach (var rock in All<RaadBossPowerRockObstacleScript>()) rock.Get<HealthBehaviour>()!.EventDeath.Add(Count);
        }
        GameLoop.RunSeconds(41);
        Assert.Empty(All<RaadBossPowerRockObstacleScript>());
        Assert.Equal(0, beaten);
        Assert.Empty(complaints);

        void Count(HealthBehaviour rock) => beaten += rock.IsForcedKill ? 0 : 1;
    }

    /// <summary>The toe of her shoe on a mark must not lose the battle, and a mark that is going to hit her has to show it at once.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(26, true)]
    [InlineData(34, false)]
    public void A_rock_hits_her_only_if_its_mark_reaches_the_middle_between_her_feet_and_then_it_lights_up(float aside, bool hit)
    {
        Throw("Rocks");
        GameLoop.RunSeconds(0.3);
        var mark = All<ProjectileWarningDecal>().MaxBy(static mark => mark.Transform.Position.X)!; // there are no others to the right of it
        rarozira.Transform.Place(mark.Transform.Position + new Vector3(aside, 0, 0));
        GameLoop.RunSeconds(0.3);
        Assert.Equal(hit, mark.indicatorAnimator.IsPlaying("karst_rock_alarm"));
        GameLoop.RunSeconds(6);
        Assert.Equal(hit, !rarozira.IsAlive());
    }

    /// <summary>She is slow, and her player has done nothing wrong.</summary>
    [Fact]
    public void No_rock_falls_where_she_was_already_going()
    {
        var start = rarozira.Transform.Position;
        for (var volley = 0; volley < 6; volley++)
        {
            rarozira.NavMovementBehaviour!.SetDestination(start.ToVector2() + new Vector2(volley % 2 == 0 ? 150 : -150, 0));
            Throw("Rocks");
            for (var step = 0; step < 90; step++)
            {
                rarozira.NavMovementBehaviour.Move();
                GameLoop.Run(4);
            }
            Assert.True(rarozira.IsAlive());
        }
    }

    /// <summary>Rocks ask her to stand still, and fire to leave. So she has to see which is which, and whether she has a foot in it.</summary>
    [Theory]
    [InlineData("Rocks", "karst_rock_warning", 30)]
    [InlineData("Fires", "karst_fire_warning", 60)]
    public void Each_kind_has_a_mark_of_its_own_as_large_as_what_it_hits(string group, string clip, float range)
    {
        Throw(group);
        GameLoop.RunSeconds(1);
        var sign = All<ProjectileWarningDecal>()[0].indicatorAnimator;
        Assert.Equal(clip, sign.CurrentClip!.Name);
        Assert.Equal(range, sign.Sprite!.WorldBounds.Width / 2, 8f);
    }

    [Fact]
    public void Each_rock_leaves_a_little_later_after_the_one_before()
    {
        var gap = Group("Rocks").GetPowers()[0].Get<RaadBossPowerRockAttackScript>()!.delayBetweenBombs;
        var thrown = new List<double>();
        Throw("Rocks");
        for (var start = Time.Now; Time.Now < start + 4.5; GameLoop.Run(1))
            while (thrown.Count < All<BossBombScript>().Count / 2) thrown.Add(Time.Now - start);
        Assert.Equal(PerCharge, thrown.Count);
        for (var i = 1; i < PerCharge; i++) Assert.Equal(i * gap, thrown[i] - thrown[i - 1], 0.1);
    }

    [Fact]
    public void A_charge_that_is_destroyed_throws_no_more()
    {
        Throw("Rocks");
        GameLoop.RunSeconds(0.2);
        Group("Rocks").DestroyPowers();
        GameLoop.RunSeconds(4);
        Assert.Equal(2, All<BossBombScript>().Count);
    }

    [Fact]
    public void Fire_burns_who_walks_into_it()
    {
        Throw("Fires");
        GameLoop.RunSeconds(8);
        var fires = All<FireAreaEffectDamageScript>();
        Assert.Equal(6, fires.Count);
        rarozira.health!.SetToMax();
        rarozira.Transform.Place(fires[0].Transform.Position);
        GameLoop.RunSeconds(2);
        Assert.InRange(rarozira.health.GetMissingHealth(), 50, 1000);
        GameLoop.RunSeconds(24);
        Assert.Empty(All<FireAreaEffectDamageScript>());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(0, -60)]
    [InlineData(40, 60)]
    [InlineData(-90, 0)]
    public void Nothing_falls_on_Karst_however_near_to_him_she_is(float aside, float up)
    {
        Play("karst");
        GameLoop.Run(1);
        var arena = (TriggerLogicStage21)TriggerLogic.Current!;
        while (!arena.IsFighting) GameLoop.Run(1);
        var place = arena.bossPositionsController.Positions[0].raadBoss.Transform.Position;
        arena.Rarozira!.Transform.Place(place + new Vector3(aside, up, 0));
        var rocks = All<RaadBossPowersController>()[0].powerGroups.First(static group => group.powerType == RaadBossPowerType.ROCK);
        rocks.FirePower(forced: true);
        GameLoop.RunSeconds(4.7);
        var bombs = All<RaadBossBombScript>();
        Assert.Equal(rocks.GetPowers().Count * PerCharge, bombs.Count);
        Assert.All(bombs, bomb => Assert.False(
            Utils.IsInRange(place.ToVector2(), bomb.Get<ParabolaBehaviour>()!.Destination.ToVector2(), 109)));
    }

    /// <summary>His open portal asks her to hurry.</summary>
    [Fact]
    public void Whatever_he_has_in_the_air_is_gone_when_he_falls()
    {
        Play("karst");
        GameLoop.Run(1);
        var arena = (TriggerLogicStage21)TriggerLogic.Current!;
        while (!arena.IsFighting) GameLoop.Run(1);
        All<RaadBossPowersController>()[0].powerGroups.First(static group => group.powerType == RaadBossPowerType.ROCK).FirePower(forced: true);
        GameLoop.RunSeconds(2);
        Assert.NotEmpty(All<BossBombScript>());
        arena.bossPositionsController.Positions[0].raadBoss.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(0.5);
        Assert.Empty(All<BossBombScript>());
        Assert.Empty(All<ProjectileWarningDecal>());
        Assert.Empty(complaints);
    }

    private static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }

    private RaadBossPowerGroupScript Group(string name) => Array.Find(powers.groups, group => group.Object.Name == name)!;

    private void Throw(string group) => Group(group).FirePower(forced: true);
}
