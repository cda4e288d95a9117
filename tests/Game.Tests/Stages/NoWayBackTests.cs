using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class NoWayBackTests : SceneTest
{
    /// <summary>Otherwise the last goal is waited for, not fought for.</summary>
    [Fact]
    public void The_old_alpha_finds_the_hero_and_gets_up_again_however_hard_he_is_hit()
    {
        Play("Mode02");
        GameLoop.RunSeconds(0.5);
        var squad = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!;
        var hero = squad.GetHeroUnit()!;
        hero.Transform.Place(new(600, 350, 0));
        squad.ChangeSquadPosition(new(600, 350), showFeedback: false);
        var hunt = ((TriggerLogicModo02)TriggerLogic.Current!).hunt;
        hunt.Transform.Place(hero.Transform.Position - new Vector3(300, 170, 0));
        hunt.Come();
        var alpha = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).Find(static enemy => enemy.Object.Name == "Old alpha")!;
        GameLoop.RunSeconds(8);
        Assert.True(Vector2.Distance(alpha.GetPosition(), hero.Transform.Position.ToVector2()) < 200);

        ModifierUtils.AddModifier<FreezeModifier>(alpha.modifiers, "ice", static ice => ice.Configure(null, 5));
        GameLoop.RunSeconds(0.5);
        alpha.health!.doDamage(new DamageData { damage = 1e6f });
        GameLoop.RunSeconds(2);
        Assert.True(alpha.IsAlive() && !alpha.CanBeTarget);
        var animator = alpha.GetInChildren<SpriteAnimator>()!;
        var lies = animator.CurrentFrame;
        Assert.NotEqual(0, lies); // he has fallen, although he was frozen
        GameLoop.RunSeconds(hunt.rest - 3);
        ModifierUtils.AddModifier<BaseStunModifier>(alpha.modifiers, "stomp", static stun => stun.Configure(null, 3)); // meant for others beside him
        GameLoop.RunSeconds(6);
        Assert.True(alpha != null && alpha.IsAlive() && alpha.CanBeTarget);

        alpha.health!.doDamage(new DamageData { damage = 1e6f });
        GameLoop.RunSeconds(0.2);
        ModifierUtils.AddModifier<FreezeModifier>(alpha.modifiers, "ice", static ice => ice.Configure(null, 5)); // the bomb lands while he falls
        GameLoop.RunSeconds(2);
        Assert.Equal(lies, animator.CurrentFrame);
    }

    [Fact]
    public void Soldiers_cannot_fetch_the_chest_for_the_hero()
    {
        Play("Mode02");
        GameLoop.RunSeconds(0.5);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var chest = GameObjectExtensions.Find<CapturableScript>("Chest")!;
        var place = chest.Transform.Position.ToVector2();
        player.SpawnSquad(place, player.GetSquadTemplate("MasterGuardian")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false);
        GameLoop.RunSeconds(8);
        Assert.Equal("", chest.currentPlayer);

        var hero = player.GetMainHeroSquad()!;
        hero.GetHeroUnit()!.Transform.Place(chest.Transform.Position);
        hero.ChangeSquadPosition(place, showFeedback: false);
        Assert.True(WaitFor(8, () => chest.currentPlayer == Players.PLAYER_0));
    }

    [Fact]
    public void Only_a_leg_that_can_be_broken_has_a_flag()
    {
        Play("Mode02");
        GameLoop.RunSeconds(20);
        var bones = ((TriggerLogicModo02)TriggerLogic.Current!).bones;
        Assert.Equal([bones.targetableBoneState1], Marked());

        bones.targetableBoneState1.health!.Kill();
        GameLoop.RunSeconds(8);
        Assert.Equal([bones.targetableBoneState2], Marked());
        Assert.True(bones.targetableBoneState2.IsTargetable());

        bones.targetableBoneState2.health!.Kill();
        GameLoop.RunSeconds(12);
        Assert.False(bones.targetableBoneState3.IsTargetable()); // it only falls when the chest is taken

        TargetableBehaviour[] Marked() =>
            Array.FindAll([bones.targetableBoneState1, bones.targetableBoneState2], static bone => Flags().Exists(flag => flag.Marks(bone)));
    }

    [Fact]
    public void The_hero_gets_on_the_dropship_where_it_has_landed()
    {
        Play("Mode02");
        GameLoop.RunSeconds(0.5);
        var squad = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!;
        squad.GetHeroUnit()!.GetInChildren<HealthBehaviour>()!.SetInvulnerable(true);
        GameObjectExtensions.Find<CapturableScript>("Chest")!.CaptureForSoldiers();
        squad.ForceRelocate(SceneObject.Find(TriggerLogicModo02.Tail)!.Transform.Position.ToVector2());
        GameLoop.RunSeconds(2);
        squad.ForceRelocate(((TriggerLogicModo02)TriggerLogic.Current!).ship.Transform.Position.ToVector2());
        Assert.True(WaitFor(25, static () => GenericLogic.IsGameFinished));
    }

    [Fact]
    public void Flags_at_the_next_walls_stay_when_somebody_breaks_the_last_ones()
    {
        Play("Mode02");
        GameLoop.RunSeconds(1);
        var stage = (TriggerLogicModo02)TriggerLogic.Current!;
        stage.OnIceFalls(null!);
        stage.MarkIce(0);
        stage.MarkIce(1);
        stage.ice[0].GetInChildren<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(1);
        List<TargetableBehaviour> next = [];
        foreach (var wall in (int[])[1, 3]) stage.ice[wall].GetAllInChildren(next);
        Assert.Equal(2, Flags().Count(flag => next.Exists(flag.Marks)));
    }

    [Fact]
    public void No_flag_is_on_a_wall_that_has_a_gap_already()
    {
        Play("Mode02");
        GameLoop.RunSeconds(1);
        var stage = (TriggerLogicModo02)TriggerLogic.Current!;
        stage.OnIceFalls(null!);
        stage.ice[1].GetInChildren<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(1);
        stage.MarkIce(1);
        GameLoop.RunSeconds(1);
        List<TargetableBehaviour> next = [];
        foreach (var wall in (int[])[1, 3]) stage.ice[wall].GetAllInChildren(next);
        Assert.DoesNotContain(Flags(), flag => next.Exists(flag.Marks));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void Whichever_block_is_broken_the_way_home_is_open(int wall)
    {
        Play("Mode02");
        GameLoop.RunSeconds(1);
        var stage = (TriggerLogicModo02)TriggerLogic.Current!;
        stage.OnIceFalls(null!);
        foreach (var other in (int[])[1 - wall % 2, 3 - wall % 2]) stage.ice[other].SetActive(false); // the half that is still to come
        GameLoop.RunSeconds(1);
        var (before, behind) = (new Vector2(700, 380), new Vector2(-880, -600));
        List<HealthBehaviour> blocks = [];
        stage.ice[wall].GetAllInChildren(blocks);
        foreach (var block in blocks)
        {
            Assert.False(SceneGround.Current.AreJoined(before, behind, AreaMask.Walkable));
            block.Object.SetActive(false);
            GameLoop.RunSeconds(0.1);
            Assert.True(SceneGround.Current.AreJoined(before, behind, AreaMask.Walkable));
            block.Object.SetActive(true);
            GameLoop.RunSeconds(0.1);
        }
    }

    private static List<ObjectiveIndicatorScript> Flags()
    {
        List<ObjectiveIndicatorScript> flags = [];
        SceneObject.FindAll(flags);
        return flags.FindAll(static flag => flag.content.ActiveInScene);
    }
}
