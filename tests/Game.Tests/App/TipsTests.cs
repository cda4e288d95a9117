using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.App;

public sealed class TipsTests : SceneTest
{
    [Fact]
    public void Tips_of_a_stage_come_once_it_is_open()
    {
        Play("MainMenuScene");
        var savegames = GameManager.GetInstance().GetSavegames();
        var tips = new TipsProviderSmartImpl("""
            { "generalTips": { "tips": ["BUTTON_START"] }, "tipsPerStage": [{ "id": "stages_campaign_02", "tips": ["BUTTON_START", "NOTICE_FINE"] }] }
            """, savegames);
        var stage = new StageProgress { stageId = "stages_campaign_02" };
        savegames.GetCurrentSavegame().GetStagesProgress().UpdateStageProgress(stage);
        Assert.Single(Seen(tips));
        stage.Unlock();
        Assert.Equal(2, Seen(tips).Count);
        Assert.Throws<InvalidOperationException>(() => new TipsProviderSmartImpl("{}", savegames));
    }

    [Fact]
    public void New_players_learn_nothing_about_what_they_havent_got()
    {
        Play("MainMenuScene");
        var tips = Seen(new TipsProviderSmartImpl(Assets.LoadText(TipsProviderSmartImpl.DefaultTips)!.Text, GameManager.GetInstance().GetSavegames()));
        Assert.DoesNotContain(tips, static tip => tip.Contains("group") || tip.Contains("upgrades") || tip.Contains("Snipers"));
    }

    [Fact]
    public void Tips_name_the_players_own_keys_and_none_that_he_hasnt_got()
    {
        Play("MainMenuScene");
        var game = GameManager.GetInstance();
        var tips = new TipsProviderSmartImpl("""
            { "generalTips": { "tips": ["LOADING_SCENE_TIPS_16", "LOADING_SCENE_TIPS_17"] }, "tipsPerStage": [] }
            """, game.GetSavegames());
        game.UserSettings.HotkeysConfiguration = $$"""{"list":[{"actionName":"ShowBase","keyCode":{{(int)Key.M}}},{"actionName":"StopSquads","keyCode":0}]}""";
        Assert.StartsWith("M shows your base", Assert.Single(Seen(tips)));
        game.UserSettings.HotkeysConfiguration = null;
        Assert.Contains(Seen(tips), static tip => tip.StartsWith("X stops your squads", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("broken")]
    [InlineData("Mode05")]
    public void A_damaged_scene_leads_to_the_map_and_says_so(string scene)
    {
        Play("MainMenuScene");
        Scenes.Register("broken", static () => { }); // a damaged scene has no objects
        var parts = MultisceneStageLoader.GetScene(scene)?.scenes ?? [SceneField.Create("")];
        var whole = parts[0];
        parts[0] = SceneField.Create("broken");
        GameLoop.RunSeconds(1);
        Assert.True(LoadingSceneScript.LoadScene(scene));
        GameLoop.RunSeconds(5);
        parts[0] = whole; // other tests play it
        Assert.Equal(("LevelSelectionScene", false), (Scenes.ActiveName, LoadingSceneScript.IsChanging));
        Assert.Equal("NOTICE_SCENE_FAILED", Notices.TakeNext()!.TextKey);
    }

    private static HashSet<string> Seen(TipsProvider tips) => [.. Enumerable.Range(0, 50).Select(_ => tips.GetTip())];
}
