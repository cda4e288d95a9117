using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Things left behind by the Gaar and the snow, in the scene that has buttons for each.</summary>
public sealed class NativeSetPiecesTests : SceneTest
{
    [Theory, InlineData(1, 1), InlineData(3, 2), InlineData(4, 3), InlineData(5, 3)]
    public void A_king_blows_his_horn_as_often_as_its_counter_says(int loops, int blows)
    {
        Play("borealis");
        GameLoop.RunSeconds(0.1);
        var horn = GameObjectExtensions.Find<KingsHornScript>("King")!;
        horn.hornLoops = loops;
        var (heard, lowered) = (0, false);
        horn.kingSpriteAnimator.Completed.Add((_, clip) => heard += clip == horn.kingSpriteHornAnimation.AnimationClip ? 1 : 0);
        horn.EventHornBlown.Add(() => lowered = true);
        horn.PrepareKingForHorn();
        horn.BlowHorn();
        GameLoop.RunSeconds(12);
        Assert.Equal(blows, heard);
        Assert.True(lowered && horn.kingSprite.FlipX);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_ice_of_his_horn_is_gone_with_him()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.1);
        var horn = GameObjectExtensions.Find<KingsHornScript>("King")!;
        horn.ThawHorn(2);
        GameLoop.RunSeconds(0.5);
        horn.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(0.5); // it would begin to thaw
        Assert.False(horn.hornSpriteAnimator.Object.ActiveSelf);
    }

    /// <summary>He holds his horn over the fire for 75 s, and isn't going anywhere.</summary>
    [Fact]
    public void Nobody_is_in_the_kings_way_when_he_has_arrived()
    {
        Play("Stage17");
        GameLoop.RunSeconds(2);
        var king = SceneObject.Find("King")!.Get<EscortedWalkerScript>()!;
        king.SetOut();
        king.Transform.Place(new(0, 520, 0));
        var thawing = SceneObject.Find("Horn thawed")!.Get<TimeTrigger>()!.cooldown;
        Assert.True(WaitFor(30, () => thawing.current > 0));
        Unit("raad/ion_trooper", king.Transform.Position + new Vector3(60, 0, 0));
        GameLoop.RunSeconds(1);
        Assert.True(king.Get<FollowPathBehaviour>()!.Enabled);
    }

    /// <summary>The two who come out when somebody reaches the forecourt only pass the gate.</summary>
    [Fact]
    public void The_king_comes_when_nobody_is_at_the_gate()
    {
        Play("Stage17");
        GameLoop.RunSeconds(6);
        var (world, gate) = (UniqueGameObjects.GetWorld()!, new Vector2(0, 560));
        GameObjectExtensions.Find<HealthBehaviour>("Gyrodrome1")!.Kill();
        foreach (var squad in world.GetSquads()) squad.ForceRelocate(gate);
        var king = SceneObject.Find("King")!.Get<EscortedWalkerScript>()!;
        Assert.True(WaitFor(60, () =>
        {
            foreach (var enemy in world.GetPlayerUnits(Players.PLAYER_1).ToList())
                if (enemy.NavMovementBehaviour != null && Vector2.Distance(enemy.GetPosition(), gate) < 250) enemy.health!.Kill();
            return king.IsWalking;
        }));
    }

    [Fact]
    public void Bones_can_be_broken_one_after_the_other_and_each_strikes_once_whoever_stands_below()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.1);
        var bones = GameObjectExtensions.Find<Stage18BonesSpecialController>("Bones")!;
        Assert.True(bones.targetableBoneState1.IsTargetable());
        Assert.False(bones.targetableBoneState2.IsTargetable() || bones.targetableBoneState3.IsTargetable());
        var below = Unit("army/ranger", bones.damagePositionList[0].Transform.Position);
        var beside = Unit("army/ranger", bones.damagePositionList[0].Transform.Position + new Vector3(0, -140, 0));
        bones.targetableBoneState1.health!.Kill();
        GameLoop.RunSeconds(1.4); // the shadow is growing
        Assert.True(below.IsAlive());
        GameLoop.RunSeconds(2);
        Assert.True(!below.IsAlive() && beside.IsAlive());
        var (here, there) = (beside.GetPosition(), bones.damagePositionList[0].Transform.Position.ToVector2() + new Vector2(0, 140));
        Assert.True(SceneGround.Current.AreJoined(here, there, AreaMask.Walkable));
        Assert.True(SceneGround.Current.RayCast(here, there, AreaMask.Walkable, out _), "The fallen leg isn't in the way");
        Assert.Equal(2, bones.currentState);
        Assert.True(bones.targetableBoneState2.IsTargetable());
        var slow = Unit("army/ranger", bones.damagePositionList[1].Transform.Position);
        bones.targetableBoneState2.health!.Kill();
        GameLoop.RunSeconds(5); // it falls on those who have broken it, so they can step aside
        Assert.True(slow.IsAlive());
        GameLoop.RunSeconds(3);
        Assert.False(slow.IsAlive());
        bones.targetableBoneState3.health!.Kill();
        GameLoop.RunSeconds(3);
        Assert.Equal(3, bones.currentState); // it waits until the player looks at it
        bones.PlayHeadStateAnimation();
        GameLoop.RunSeconds(3);
        Assert.Equal(4, bones.currentState);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Squads_sent_against_a_bone_stop_outside_the_place_where_it_will_fall()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.1);
        var bones = GameObjectExtensions.Find<Stage18BonesSpecialController>("Bones")!;
        bones.GoToNextState();
        var (bone, below) = (bones.targetableBoneState2, bones.damagePositionList[1].Transform.Position.ToVector2());
        Assert.False(bones.Endangers(below)); // its place isn't marked yet
        var nearest = NearSide.Find(below, bone)!.Value;
        bone.health!.SetFactor(0.5f);
        bone.health.doDamage(new DamageData { damage = 1 });
        Assert.True(bones.Endangers(below) && bones.Endangers(nearest));
        Assert.False(bones.Endangers(NearSide.Find(below, bone)!.Value));
    }

    [Fact]
    public void A_plant_sets_off_its_neighbors_a_moment_later_and_grows_again()
    {
        Play("borealis");
        GameLoop.RunSeconds(0.1);
        string[] names = ["First plant", "Second plant", "Third plant"];
        var row = names.Select(static name => GameObjectExtensions.Find<BorealisExplosivePlant>(name)!).ToArray();
        foreach (var plant in row) plant.ChangeState(3);
        row[0].Get<HealthBehaviour>()!.Kill();
        Assert.Equal([0, 3, 3], row.Select(static plant => plant.CurrentState));
        GameLoop.RunSeconds(0.6);
        Assert.Equal([0, 0, 0], row.Select(static plant => plant.CurrentState));
        Assert.False(row[0].Get<TargetableBehaviour>()!.IsTargetable());
        GameLoop.RunSeconds(18);
        Assert.All(row, static plant => Assert.True(plant.CurrentState > 0 && plant.Get<HealthBehaviour>()!.IsFull()));
        Assert.All(row, static plant => Assert.NotNull(plant.Get<HealthBarOwnerScript>()!.HealthBar));
        Assert.Empty(complaints);
    }

    /// <summary>It charges for the next enemies.</summary>
    [Fact]
    public void Whoever_was_sent_against_a_plant_leaves_it_alone_when_it_has_grown_again()
    {
        Play("natives");
        GameLoop.RunSeconds(0.5);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var place = UniqueGameObjects.GetWorldCamera()!.Transform.Position.ToVector2();
        var plant = Unit("structures/explosive_plant", (place + new Vector2(200, 0)).ToVector3());
        var squad = player.SpawnSquad(SquadType.ARMY_RANGER, place)!;
        GameLoop.RunSeconds(2);
        foreach (var slot in squad.squadSlots) slot.unit!.GetTargetable()!.CanBeTarget = false; // wolves are near
        var bursts = 0;
        plant.health!.EventDeath.Add(_ => bursts++);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(plant);
        GameLoop.RunSeconds(45);
        Assert.Equal(1, bursts);
    }

    private static TargetableBehaviour Unit(string template, Vector3 place)
    {
        var o = Assets.LoadTemplate(template)!.Instantiate();
        o.Transform.Place(place);
        return o.Get<TargetableBehaviour>()!;
    }
}
