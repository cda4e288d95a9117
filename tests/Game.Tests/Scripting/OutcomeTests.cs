using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Scripting;

public sealed class OutcomeTests : IAchievementObserver
{
    private readonly TriggerLogicCampaign director;
    private readonly List<string> told = [];

    public OutcomeTests()
    {
        _ = new Field();
        AudioSystem.AudioDisabled = true;
        new SceneObject(UniqueGameObjects.TRIGGER_PROCESSOR_ID).Add<TriggerProcessorScript>();
        director = new SceneObject("Director").Add<TriggerLogicCampaign>();
        GameLoop.Run(2);
    }

    void IAchievementObserver.NotifyAchievement(IAchievement achievement) => told.Add(achievement.AchievementDefinition.id);

    private static Savegame Current => GameManager.GetInstance().GetCurrentSavegame();

    private static Savegame Stored => GameManager.GetInstance().LocalSavegameService.Load(Savegames.SavegameName);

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
    [InlineData(true, false)]
    [InlineData(true, true)] // their next soldier is on his way
    [InlineData(false, false)]
    public void A_player_with_only_buildings_left_needs_a_base_among_them(bool hasBase, bool isBarracks)
    {
        var last = Field.AddUnit(Players.PLAYER_0);
        var refinery = Field.AddUnit(Players.PLAYER_0, x: 50);
        refinery.targetType = TargetType.Structure;
        if (isBarracks) refinery.Object.Add<BarracksStructure>().Enabled = false;
        else if (hasBase) refinery.Object.Add<UnitDeployerScript>();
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

    /// <summary>A hero who was still waited for used to land on the lost field.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)] // by its director or a boss
    public void No_list_goes_on_or_begins_after_a_defeat(bool isRaisedAgain)
    {
        var list = Template.Build("List", static o =>
        {
            o.Add<TriggerWithActions>();
            o.Add<TriggerActionsExecutor>();
            var actions = new SceneObject("Actions", o);
            new SceneObject("Wait", actions).Add<TriggerWaitAction>().time = 1;
            new SceneObject("Land", actions).Add<EventTests.Note>();
        }).Instantiate();
        list.GetInChildren<EventTests.Note>()!.Said = told;
        list.Get<TriggerWithActions>()!.RaiseTriggerEvent();
        GameLoop.Run(2);
        GenericLogic.Defeat();
        if (isRaisedAgain) list.Get<TriggerWithActions>()!.RaiseTriggerEvent();
        GameLoop.Run(120);
        Assert.Empty(told);
    }

    /// <summary>Some players close the window as soon as the last goal is reached.</summary>
    [Theory]
    [InlineData("in the battle", 0)]
    [InlineData("after the last goal", 1)]
    [InlineData("in the last film", 1)]
    [InlineData("on the way to the place", 1)]
    [InlineData("before the result", 1)]
    [InlineData("at the result", 1)]
    [InlineData("on the way to the lost base", 0)]
    public void A_victory_is_paid_once_whenever_the_game_is_closed(string when, int victories)
    {
        var stage = GameManager.GetInstance().GetStagesManager().GetCurrentStageDefinition();
        director.stageId = stage.stageId;
        var mission = director.MissionsManager.GetMainMission();
        mission.AddObjective(new("Destroy the nest"));
        if (when == "after the last goal") mission.MarkObjectiveDone(0);
        if (when == "in the last film")
        {
            director.SecureVictory();
            director.Object.SetActive(false); // some films do this
        }
        new SceneObject(UniqueGameObjects.SCROLL_MANAGER_ID).Add<CameraScrollBehaviour>();
        var place = new Vector2(900, 0);
        if (when == "on the way to the place") GenericLogic.Victory(place, delay: 1, scrollSpeed: 600, stopMovingUnits: true);
        if (when == "on the way to the lost base") GenericLogic.Defeat(place, delay: 1, scrollSpeed: 600);
        if (when is "before the result" or "at the result") GenericLogic.Victory();
        if (when == "at the result") GameLoop.RunSeconds(4);

        GameLoop.Quit();
        for (var look = 0; look < 2; look++)
        {
            GameManager.GetInstance().GetSavegames().LoadSavegame();
            var stored = GameManager.GetInstance().GetCurrentSavegame();
            Assert.Equal(victories, stored.GetStagesProgress().GetStageProgress(stage.stageId)?.completedCount ?? 0);
            Assert.Equal(victories * stage.techpoints, GameManager.GetInstance().GetCurrency().GetTechpoints());
            GameLoop.RunSeconds(5); // whatever still happens pays nothing more
        }
    }

    /// <summary>A program that is killed during the last film can't save anything anymore.</summary>
    [Theory]
    [InlineData("the last goal", "a victory")]
    [InlineData("the last film", "a victory")]
    [InlineData("the last film", "a defeat after all")]
    public void A_victory_is_on_the_disk_before_it_is_paid(string from, string end)
    {
        var stage = GameManager.GetInstance().GetStagesManager().GetCurrentStageDefinition();
        director.stageId = stage.stageId;
        director.MissionsManager.GetMainMission().AddObjective(new("Destroy the nest"));
        GameManager.GetInstance().GetAchievements().AddObserver(this);
        var guest = Field.AddUnit(Players.PLAYER_1).health!;
        var awards = new Dictionary<string, AchievementIngameLogic>
        {
            [AchievementsIdentifiers.ACHIEVEMENT_COMPLETE_STAGE_1] = new AchievementLogicCompleteStage(),
            [AchievementsIdentifiers.ACHIEVEMENT_FINISH_CAMPAIGN] = new AchievementLogicCompleteStage(), // announced on the map
            [AchievementsIdentifiers.ACHIEVEMENT_STAGE_5_BASE_SOLDIERS] = new AchievementLogicCompleteWithoutDeaths([guest]),
        };
        foreach (var (award, logic) in awards) director.AddAchievementLogic(award, logic);
        if (from == "the last goal") director.MissionsManager.GetMainMission().MarkObjectiveDone(0);
        else director.SecureVictory();
        Assert.Equal((1, stage.techpoints), Read(Stored));
        Assert.Equal((true, false, false), (HasAwards(Stored), HasAwards(Current), told.Count > 0));

        Current.MarkNotificationAsShown("something that happens in the film");
        GameManager.SaveProgress();
        Assert.Equal((1, stage.techpoints, true), (Read(Stored).Victories, Read(Stored).Techpoints, Stored.WasNotified("something that happens in the film")));
        Assert.Equal((0, 0), Read(Current));
        guest.Kill();

        if (end == "a victory") GenericLogic.Victory();
        else GenericLogic.Defeat();
        Assert.Equal(end == "a victory" ? 1 : 0, Read(Current).Victories);
        Assert.Equal(Read(Current), Read(Stored));
        if (end == "a victory") Assert.Equal(stage.techpoints, Read(Current).Techpoints);
        Assert.Equal((end == "a victory", end == "a victory", end == "a victory"), (HasAwards(Current), HasAwards(Stored), told.Count > 0));

        bool HasAwards(Savegame savegame) => awards.Keys.All(award =>
            savegame.GetSavegameAchievements().GetAchievementState(award) is { stateType: not AchievementStateType.Uncompleted });

        (int Victories, int Techpoints) Read(Savegame savegame) =>
            (savegame.GetStagesProgress().GetStageProgress(stage.stageId)?.completedCount ?? 0, savegame.GetSavegameCurrency().techpoints);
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
