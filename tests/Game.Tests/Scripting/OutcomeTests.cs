using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Scripting;

public sealed class OutcomeTests
{
    private readonly TriggerLogicCampaign director;

    public OutcomeTests()
    {
        _ = new Field();
        AudioSystem.AudioDisabled = true;
        new SceneObject(UniqueGameObjects.TRIGGER_PROCESSOR_ID).Add<TriggerProcessorScript>();
        director = new SceneObject("Director").Add<TriggerLogicCampaign>();
        GameLoop.Run(2);
    }

    private static bool? Won => GameSceneScript.GetInstance().Outcome?.Successful;

    [Fact]
    public void A_player_who_never_had_soldiers_has_not_lost_them()
    {
        GameLoop.RunSeconds(1);
        Assert.False(GenericLogic.IsGameFinished);
        var (first, last) = (Field.AddUnit(Players.PLAYER_0), Field.AddUnit(Players.PLAYER_0));
        GameLoop.RunSeconds(1);
        first.health!.Kill();
        GameLoop.RunSeconds(1);
        Assert.False(GenericLogic.IsGameFinished);
        last.health!.Kill();
        GameLoop.RunSeconds(2);
        Assert.Null(Won);
        GameLoop.RunSeconds(1);
        Assert.Equal((false, true), (Won, GamePause.Instance.IsPaused()));
    }

    [Fact]
    public void Those_who_are_on_their_way_keep_the_player_in_the_stage()
    {
        var last = Field.AddUnit(Players.PLAYER_0);
        var squad = new SceneObject("Squad").Add<SquadBehaviour>();
        squad.squadSlots.Add(new SquadSlot { isArriving = true });
        GameLoop.Run(2);
        last.health!.Kill();
        GameLoop.RunSeconds(1);
        Assert.False(GenericLogic.IsGameFinished);
        squad.squadSlots.Clear();
        GameLoop.RunSeconds(1);
        Assert.True(GenericLogic.IsGameFinished);
    }

    /// <summary>Such a player can't call any units, so he could neither continue nor lose.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_player_with_only_buildings_left_needs_a_base_among_them(bool hasBase)
    {
        var last = Field.AddUnit(Players.PLAYER_0);
        var refinery = Field.AddUnit(Players.PLAYER_0, x: 50);
        refinery.targetType = TargetType.Structure;
        if (hasBase) refinery.Object.Add<UnitDeployerScript>();
        GameLoop.Run(2);
        last.health!.Kill();
        GameLoop.RunSeconds(1);
        Assert.Equal(!hasBase, GenericLogic.IsGameFinished);
    }

    [Fact]
    public void The_first_outcome_counts()
    {
        var refinery = Field.AddUnit(Players.PLAYER_0, fill: unit => unit.unitWeight = 0);
        director.CreateDefeatConditionForObject(refinery.health!, delay: 1);
        director.EventVictory.Add(_ => refinery.health!.Kill()); // in the same moment
        GenericLogic.Victory();
        GenericLogic.Defeat();
        refinery.health!.SetInvulnerable(false);
        refinery.health!.Kill();
        GameLoop.RunSeconds(5);
        Assert.True(Won);
    }

    /// <summary>While the view still moves to the lost base, nobody must read that the battle is won.</summary>
    [Fact]
    public void Nothing_is_reached_after_a_defeat()
    {
        var mission = director.MissionsManager.GetMainMission();
        mission.AddObjective(new("Destroy the nest"));
        GenericLogic.Defeat(new Vector2(900, 0), delay: 1, scrollSpeed: 600);
        mission.MarkObjectiveDone(0);
        Assert.Equal((false, false), (mission.GetObjective(0).IsDone, mission.IsMissionCompleted()));
    }

    /// <summary>Also in a scene without a director.</summary>
    [Fact]
    public void An_outcome_ends_with_its_scene()
    {
        Scenes.Register("empty", static () => { });
        foreach (var _ in new[] { "first", "next" })
        {
            Scenes.Load("empty");
            GameLoop.Run(1);
            Assert.False(GenericLogic.IsGameFinished);
            GenericLogic.Victory();
            Assert.True(GenericLogic.IsGameFinished);
        }
    }

    [Fact]
    public void A_handler_answers_as_often_as_it_was_meant_to()
    {
        var answers = 0;
        var clock = TriggerLogic.CreateTimeTrigger("Clock", 1, loop: true);
        director.AddTriggerHandler(clock, _ => answers++, count: 2);
        GameLoop.RunSeconds(5.5);
        Assert.Equal((2, 5), (answers, clock.GetTimesTriggered()));
    }
}
