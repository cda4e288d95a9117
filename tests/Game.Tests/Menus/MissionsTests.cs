using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Menus;

public sealed class MissionsTests : SceneTest
{
    private const string First = "stages_minigame_13", LockedByIt = "stages_minigame_14", Early = "stages_minigame_03";

    private readonly Dictionary<StageDefinition, bool> wereHidden = [];

    private static StagesManager Stages => GameManager.GetInstance().GetStagesManager();

    public override void Dispose()
    {
        foreach (var (stage, wasHidden) in wereHidden) stage.hidden = wasHidden;
        base.Dispose();
    }

    [Fact]
    public void A_mission_goes_from_hidden_over_locked_and_new_to_won()
    {
        OpenMap(won: 0);
        foreach (var stage in Stages.GetStageDefinitions().Values) wereHidden[stage] = stage.hidden;
        Hide(true);
        OpenMap(won: 4);
        Assert.Equal("hidden hidden hidden", Look(Early, First, LockedByIt)); // it doesn't exist yet
        Hide(false);

        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(0.3);
        Assert.Equal("hidden hidden hidden", Look(Early, First, LockedByIt)); // news wait until the player looks
        GameLoop.RunSeconds(2);
        Assert.Equal("NewLoop hidden hidden", Look(Early, First, LockedByIt));

        OpenMap(won: 14);
        Assert.Equal("IncompleteLoop NewLoop LockedLoop", Look(Early, First, LockedByIt));

        Stages.CompleteStage(Stages.GetStageDefinition(First));
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(0.3);
        Assert.Equal("IncompleteLoop IncompleteLoop LockedLoop", Look(Early, First, LockedByIt));
        GameLoop.RunSeconds(0.9);
        Assert.Equal("IncompleteLoop CompletedStart IncompleteStart", Look(Early, First, LockedByIt));

        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(2);
        Assert.Equal("IncompleteLoop CompletedLoop IncompleteLoop", Look(Early, First, LockedByIt));
        Assert.Empty(complaints);

        void Hide(bool hidden)
        {
            foreach (var stage in wereHidden.Keys) stage.hidden = hidden && stage.specialMission;
        }
    }

    [Fact]
    public void The_campaign_opens_by_the_same_rule()
    {
        OpenMap(won: 3);
        Assert.Equal((true, false, null), (IsOpen("stages_campaign_02"), IsOpen("stages_campaign_01"), IsOpen("stages_campaign_05"))); // nothing unlocks the first
        Assert.True(IsOpen("stages_campaign_04"));

        static bool? IsOpen(string stage) => Stages.GetStageProgress(stage, createIfNotExists: false) is { } progress ? !progress.IsLocked() : null;
    }

    private void OpenMap(int won)
    {
        if (Scenes.ActiveName != LoadingSceneScript.MAP_SCENE_NAME) Play(LoadingSceneScript.MAP_SCENE_NAME);
        GameManager.GetInstance().GetCurrentSavegame().MarkComicShown("IntroComic");
        Victories.Win(won);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(2);
    }

    private static string Look(params string[] missions)
    {
        var buttons = new List<MinigameStageSelectionButtonScript>();
        SceneObject.FindFirst<PlanetInstance>()!.Object.GetAllInChildren(buttons, includeInactive: true);
        return string.Join(' ', missions.Select(id => buttons.Find(button => button.stageId == id)!)
            .Select(static button => button.Object.ActiveSelf ? button.indicatorAnimator.CurrentState() : "hidden"));
    }
}
