using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>However a player pauses, leaves or resumes a battle, he never gets stuck, and the battle never runs behind a window.</summary>
public sealed class StageFrameTests : SceneTest
{
    public StageFrameTests()
    {
        Play("outpost");
        GameLoop.RunSeconds(1);
        for (var i = 0; UniqueGameObjects.GetGameHud()!.IsHidden && i < 600; i++) GameLoop.Run(1); // the opening film
        GameLoop.RunSeconds(1);
    }

    private static GameSceneScript Scene => GameSceneScript.GetInstance();

    private static GameOptionsViewScript Options => SceneObject.FindFirst<GameOptionsViewScript>()!;

    private static (bool Paused, bool HudHidden) State => (GamePause.Instance.IsPaused(), UniqueGameObjects.GetGameHud()!.IsHidden);

    [Fact]
    public void Escape_opens_the_options_and_closes_one_window_each_time()
    {
        Tap(Key.Escape);
        Assert.Equal((true, true), State);
        Assert.True(Options.IsOpen());
        Click("GameOptions/Panel/Restart");
        Tap(Key.Escape); // only the question
        Assert.Equal((true, true), State);
        Assert.True(Options.IsOpen());
        Tap(Key.Escape);
        Assert.Equal((false, false), State);
        Assert.False(Options.IsOpen());
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_restart_by_double_click_begins_once_and_at_full_speed()
    {
        var loaded = 0;
        var first = Scene;
        Scenes.Loaded.Add(scene => loaded += scene == "outpost" ? 1 : 0);
        Tap(Key.Escape);
        Click("GameOptions/Panel/Restart");
        ClickIn<ConfirmDialogScript>(dialog => dialog.leftButton, times: 2);
        Tap(Key.Escape);
        GameLoop.RunSeconds(6);
        Assert.Equal(("outpost", 1, 1f), (Scenes.ActiveName, loaded, Time.Scale));
        Assert.False(first.Exists);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_window_that_was_away_waits_for_its_player_and_leaves_an_outcome_alone()
    {
        GameLoop.Pause(true);
        GameLoop.Pause(false);
        GameLoop.Run(2);
        Assert.Equal((true, false), State);
        Tap(Key.Escape);
        Assert.Equal((false, false), State); // no options behind it
        GameLoop.Pause(true);
        GameLoop.Pause(false);
        GameLoop.Run(2);
        ClickAt(new Vector2(500, 300));
        Assert.Equal((false, false), State);

        GenericLogic.Victory();
        GameLoop.RunSeconds(1);
        Tap(Key.Escape);
        Assert.False(State.Paused); // the battle is over: no options behind the result
        GameLoop.Pause(true);
        GameLoop.Pause(false);
        GameLoop.RunSeconds(4);
        ClickAt(new Vector2(60, 300));
        Assert.True(Scene.Outcome!.Successful);
        Assert.Equal((true, true), State);
        GamePause.Instance.Resume(); // an explanation that closes now
        GameLoop.Run(2);
        Assert.True(GamePause.Instance.IsPaused());

        GameLoop.RunSeconds(2);
        Click("MissionOutcomeView/Victory/Buttons/Continue");
        Click("MissionOutcomeView/Victory/Buttons/Continue");
        GameLoop.RunSeconds(6);
        Assert.Equal(("LevelSelectionScene", 1f), (Scenes.ActiveName, Time.Scale));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(7, 450, 7, 720, 0.5f, 0.8f)] // within a level
    [InlineData(7, 450, 8, 0, 0.5f, 0)] // exactly to the next level
    [InlineData(11, 300, 11, 300, 1, 1)] // the highest level needs nothing
    public void The_heros_bar_goes_from_where_he_was_to_where_he_is(int level, int from, int reached, int to, float first, float last)
    {
        var steps = new List<HeroXpGainedInfo> { new() { level = level, initialXP = from, finalXP = reached == level ? to : 900, maxLevelXP = 900 } };
        if (reached != level) steps.Add(new() { level = reached, finalXP = to, maxLevelXP = 900 });
        Scene.ShowMissionOutcome(new MissionStatusImplementation { successful = false, selectedHero = "hero_marine", heroXpGainedInfo = steps });
        var card = SceneObject.FindFirst<HeroRewardView>()!;
        Assert.Equal((first, $"{level}"), (card.xpBar.FillAmount, card.level.GetText().Text));
        GameLoop.RunSeconds(3);
        Assert.Equal((last, $"{reached}"), (card.xpBar.FillAmount, card.level.GetText().Text));
        Assert.Empty(complaints);
    }

    private static void Tap(Key key)
    {
        InputFeed.Tap(key);
        GameLoop.RunSeconds(0.5);
    }

    private static void Click(string path)
    {
        var (window, rest) = (path[..path.IndexOf('/')], path[(path.IndexOf('/') + 1)..]);
        ClickAt(SceneObject.Find(window)!.Child(rest)!.Transform.Position.ToVector2());
    }

    private static void ClickIn<T>(Func<T, Button> button, int times) where T : Component
    {
        var place = button(SceneObject.FindFirst<T>()!).Transform.Position.ToVector2();
        for (var i = 0; i < times; i++)
        {
            InputFeed.Click(place);
            GameLoop.Run(4);
        }
    }

    private static void ClickAt(Vector2 place)
    {
        InputFeed.Click(place);
        GameLoop.RunSeconds(0.5);
    }
}
