using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

public sealed class GaarTests() : HeroTest("natives")
{
    [Fact]
    public void An_ice_thrower_prefers_who_isnt_stunned_yet()
    {
        var near = Enemy(new Vector2(-200, 0), "army/ranger");
        var far = Enemy(new Vector2(-225, 20), "army/ranger");
        var thrower = Enemy(Vector2.Zero, "gaar/icethrower");
        thrower.Get<ActionsBehaviour>()!.Enabled = true;
        for (var i = 0; i < 30 && !IsStunned(near); i++) GameLoop.RunSeconds(0.1);
        Assert.True(IsStunned(near));
        Assert.True(near.currentHealth < near.initHealth);
        Assert.Empty(complaints);

        // While one of them can't move, the other is worth more.
        thrower.Get<ActionsBehaviour>()!.Enabled = false;
        thrower.Transform.Place(place.ToVector3()); // he had come closer
        GameLoop.RunSeconds(2);
        var attack = thrower.Get<GaarIceThrowerRangeAttack>()!;
        Assert.Equal(near.Targetable, Choose());
        ModifierUtils.AddModifier(near.Object, ModifierIdentifiers.GaarIceThrowerStunModifier, (BaseStunModifier stun) => stun.Configure(null, 5));
        Assert.Equal(far.Targetable, Choose());

        TargetableBehaviour? Choose() => attack.FindBestTarget(attack.GetRange(), attack.GetRangeCenter());

        static bool IsStunned(HealthBehaviour unit) => unit.Targetable!.modifiers!.GetModifier(ModifierIdentifiers.GaarIceThrowerStunModifier) != null;
    }

    [Fact]
    public void A_burnt_house_lifts_its_barrier_and_stays_as_a_ruin()
    {
        var (house, barrier) = (SceneObject.Find("House with a barrier")!, SceneObject.Find("Barrier")!);
        var unit = house.Get<TargetableBehaviour>()!;
        var behind = SceneObject.Find("Behind the barrier")!.Transform.Position.ToVector2();
        var visitor = Enemy(new Vector2(0, 0), "army/ranger").Get<NavMovementBehaviour>()!;
        Assert.False(IsOpen());
        unit.health!.Kill();
        GameLoop.RunSeconds(4);
        Assert.True(house.ActiveInScene);
        Assert.Equal("gaar_structure_house_death", house.GetInChildren<SpriteAnimator>()!.CurrentClip!.Name);
        Assert.Equal((false, false, false), (barrier.ActiveInScene, unit.CanBeTarget, unit.CanReceiveModifier));
        Assert.True(IsOpen());
        Assert.Empty(complaints);

        bool IsOpen() => visitor.SetDestination(behind) && Vector2.Distance(visitor.GetDestination(), behind) < 20;
    }

    [Fact]
    public void Harvesters_count_once_in_the_yard_and_are_gone_behind_the_door()
    {
        var house = All<GaarHarvesterHouseStructure>()[0];
        var harvesters = new[] { Harvester(house.GetObjectivePoint()), Harvester(house.GetObjectivePoint() + new Vector2(10, 0)) };
        GameLoop.RunSeconds(3);
        Assert.Equal(2, house.counter.GetFloat());
        harvesters[0].Transform.Place(house.GetDestinationPoint().ToVector3());
        var uncounted = Harvester(house.GetDestinationPoint());
        GameLoop.RunSeconds(1.2);
        Assert.Equal((false, true, false), (harvesters[0].ActiveSelf, harvesters[1].ActiveSelf, uncounted.ActiveSelf));
        Assert.Equal(2, house.counter.GetFloat());
        var reborn = Harvester(house.GetObjectivePoint());
        Assert.False(reborn.Get<GaarHarvesterScript>()!.IsCompleted());

        SceneObject Harvester(Vector2 at)
        {
            var harvester = Enemy(at - place, "gaar/harvester").Object;
            harvester.Get<TargetableBehaviour>()!.ChangePlayer(Players.PLAYER_0);
            return harvester;
        }
    }

    /// <summary>They used to march to where the last ones had been sent.</summary>
    [Fact]
    public void New_barracks_keep_their_people_at_home()
    {
        var template = Assets.LoadTemplate("structures/gaar_barracks")!;
        var sent = PoolManager.Spawn(template)!.Get<BarracksStructure>()!;
        var home = sent.patrolZone;
        sent.patrolZone = new SceneObject("Far away").Add<PatrolZoneBehaviourBase>();
        PoolManager.ReturnToPoolOrDestroy(sent.Object);
        GameLoop.Run(2);
        Assert.Equal((sent, home), (PoolManager.Spawn(template)!.Get<BarracksStructure>()!, sent.patrolZone));
    }

    [Fact]
    public void Each_paid_special_of_the_barracks_counts_for_the_award()
    {
        var medal = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_RECRUIT_GAAR_FIGHTERS)!;
        medal.Reset();
        var specials = All<GaarBarracksStructureSpecialsController>()[0];
        specials.Upgrade(0);
        specials.Upgrade(1, consumeEnergy: false);
        Assert.Equal(1, medal.Current);
        medal.Reset();
    }
}
