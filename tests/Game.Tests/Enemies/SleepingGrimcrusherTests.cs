/*
 * Checks an enemy that sleeps as a boulder until it is woken, using its real template and
 * simulated time. Sleeper spawns one from the pool at an offset from the inherited place, and
 * Boulder then finds the active stone that stands in for it. The tests call WakeUp, advance the
 * game loop and compare the stone, the blocked ground and the unit's behaviours. Sleeper has to
 * come before Boulder, since the stone appears only once the sleeper is in the scene.
 */
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

public sealed class SleepingGrimcrusherTests : HeroTest
{
    /// <summary>
    /// Looked up afresh on each read, so a test must save Current as a number before it acts and
    /// compare against that.
    /// </summary>
    private static IAchievement Stones =>
        GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_AWAKE_GRIMCRUSHER_STONES)!;

    [Fact]
    public void He_is_a_boulder_while_he_sleeps_and_fights_when_he_is_woken()
    {
        var sleeper = Sleeper();
        var (unit, health) = (sleeper.Get<TargetableBehaviour>()!, sleeper.Get<HealthBehaviour>()!);
        var boulder = Boulder();
        // The same blow is dealt again at the end, where it does take health, so a full bar here
        // shows that sleep blocks damage.
        health.doDamage(new DamageData { damage = 100 });
        Assert.True(health.IsFull());
        Assert.False(unit.IsSelectable());
        Assert.DoesNotContain(unit, UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1));
        Assert.False(sleeper.GetInChildren<Sprite>()!.Enabled);
        Assert.Equal(place, boulder.Transform.Position.ToVector2());
        Assert.False(IsFree(place));

        // Progress is compared relative to this value, so whatever the achievement held beforehand
        // does not matter.
        var progress = Stones.Current;
        // With a delay of 0.3 the stone must be whole after 0.2 seconds and broken after 0.4.
        sleeper.WakeUp(0.3f);
        sleeper.WakeUp(); // too late to change anything
        GameLoop.RunSeconds(0.2);
        Assert.False(boulder.IsBroken);
        GameLoop.RunSeconds(0.2);
        Assert.True(boulder.IsBroken);
        Assert.True(IsFree(place));
        Assert.True(sleeper.GetInChildren<Sprite>()!.Enabled);
        Assert.False(unit.Enabled); // still getting up

        GameLoop.RunSeconds(2.5);
        Assert.True(unit.Enabled);
        Assert.True(sleeper.Get<NavMovementBehaviour>()!.CanMove);
        health.doDamage(new DamageData { damage = 100 });
        Assert.False(health.IsFull());
        // About 2.9 seconds after the call the unit can fight but the achievement has not moved;
        // it counts one more by 4.4 seconds.
        Assert.Equal(progress, Stones.Current);
        GameLoop.RunSeconds(1.5);
        Assert.Equal(progress + 1, Stones.Current);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_late_call_leaves_the_boulder_of_the_next_sleeper_alone()
    {
        var first = Sleeper();
        var boulder = Boulder();
        first.WakeUp();
        // Four seconds are enough for the broken stone to leave the scene, so that the pool can
        // hand it to the next sleeper.
        GameLoop.RunSeconds(4);
        Assert.False(boulder.Object.ActiveInScene);
        Sleeper(new Vector2(100, 0));
        // The rest of the test depends on this: only if both sleepers share one stone could the
        // first one's late call break the second one's boulder.
        Assert.Equal(boulder, Boulder());
        first.WakeUp();
        Assert.False(boulder.IsBroken);
        Assert.False(IsFree(place + new Vector2(100, 0)));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_is_taken_off_the_field_sleeps_again_in_his_next_life(bool isGettingUp)
    {
        // The two cases recall him at different stages: with true he is already rising after 0.2
        // seconds, with false 0.8 seconds of the delay are still to run.
        var sleeper = Sleeper();
        if (isGettingUp) sleeper.WakeUp();
        else sleeper.WakeUp(1);
        GameLoop.RunSeconds(0.2);
        PoolManager.ReturnToPoolOrDestroy(sleeper.Object);
        // Long enough for a wake-up left pending to fire while he lies in the pool, which would
        // show as an active stone.
        GameLoop.RunSeconds(5);
        Assert.DoesNotContain(All<FellwrightGrimcrusherBreakableStoneScript>(), static stone => stone.Object.ActiveInScene);

        // The same object must come back, or the checks on his next life would say nothing about
        // leftovers from the last one.
        Assert.Equal(sleeper, Sleeper());
        GameLoop.RunSeconds(1.5);
        Assert.True(sleeper.IsAsleep);
        sleeper.WakeUp();
        GameLoop.RunSeconds(3);
        Assert.True(sleeper.Get<TargetableBehaviour>()!.Enabled);
        Assert.True(sleeper.Get<NavMovementBehaviour>()!.CanMove);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_stage_switches_its_sleepers_off_and_wakes_them_one_after_another()
    {
        // These are instantiated directly instead of taken from the pool, and named because the
        // director wakes them by name. The name lengths 5 and 6 put them at 200 and 240, so their
        // boulders stand 40 apart.
        var sleepers = new[] { "First", "Second" }.Select(name =>
        {
            var sleeper = Assets.LoadTemplate("fellwright/sleeping_grimcrusher")!.Instantiate();
            sleeper.Name = name;
            sleeper.Transform.Place((place + new Vector2(name.Length * 40, 0)).ToVector3());
            return sleeper;
        }).ToArray();
        var director = new SceneObject("Director").Add<TriggerLogicCampaign>();
        GameLoop.RunSeconds(0.3);
        Assert.All(sleepers, static sleeper => Assert.False(sleeper.ActiveInScene));
        // The sleepers are inactive by now but their stones must stay, so the player still sees
        // two whole boulders.
        Assert.Equal(2, All<FellwrightGrimcrusherBreakableStoneScript>().Count(static stone => !stone.IsBroken && stone.Object.ActiveInScene));

        // No object here is called Nobody; the unknown name must not keep Second from being woken.
        director.WakeUpFromList(["First", "Nobody", "Second"], "");
        GameLoop.RunSeconds(0.05);
        // After 0.05 seconds First is awake and Second still asleep; by 0.15 seconds Second has
        // followed.
        Assert.Equal([false, true], sleepers.Select(static sleeper => sleeper.Get<FellwrightGrimcrusherStoneActionScript>()!.IsAsleep));
        GameLoop.RunSeconds(0.1);
        Assert.False(sleepers[1].Get<FellwrightGrimcrusherStoneActionScript>()!.IsAsleep);
        GameLoop.RunSeconds(2.5);
        Assert.All(sleepers, static sleeper => Assert.True(sleeper.Get<TargetableBehaviour>()!.Enabled));
    }

    [Fact]
    public void Nobody_knows_of_a_boulder_in_the_fog_before_he_has_seen_it()
    {
        // VisionSystemScript.Instance is read further down, so the component has to be in the
        // scene before that.
        new SceneObject(UniqueGameObjects.FOG_OF_WAR_ID).Add<VisionSystemScript>();
        Sleeper();
        GameLoop.RunSeconds(0.1);
        var boulder = Boulder();
        Assert.False(boulder.IsKnown);
        var eyes = VisionSystemScript.Instance!.GetPlayerVision(Players.PLAYER0).CreateVisionUnit(place, 100);
        GameLoop.RunSeconds(0.1);
        Assert.True(boulder.IsKnown);
        // Taking the sight away must not undo the knowledge: a boulder once seen stays known.
        eyes.Remove();
        GameLoop.RunSeconds(0.1);
        Assert.True(boulder.IsKnown);
    }

    private static bool IsFree(Vector2 where) => UniqueGameObjects.GetWorld()!.ValidatePosition(where, 1, out _);

    /// <summary>
    /// Fails on no active stone as well as on two, so each call also checks that exactly one
    /// boulder stands.
    /// </summary>
    private static FellwrightGrimcrusherBreakableStoneScript Boulder() =>
        Assert.Single(All<FellwrightGrimcrusherBreakableStoneScript>(), static stone => stone.Object.ActiveInScene);

    private FellwrightGrimcrusherStoneActionScript Sleeper(Vector2 from = default)
    {
        var sleeper = PoolManager.Spawn(Assets.LoadTemplate("fellwright/sleeping_grimcrusher")!)!;
        sleeper.Transform.Place((place + from).ToVector3());
        // Gives the stone time to appear at the final position; delays in the tests count from
        // after this wait.
        GameLoop.RunSeconds(0.2);
        return sleeper.Get<FellwrightGrimcrusherStoneActionScript>()!;
    }
}
