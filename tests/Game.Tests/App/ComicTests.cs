using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.App;

public sealed class ComicTests : SceneTest
{
    private const string Intro = "IntroComic";

    private static bool IsShown => GameManager.GetInstance().GetCurrentSavegame().IsComicShown(Intro);

    [Fact]
    public void The_first_way_to_the_map_leads_through_the_intro_and_the_next_doesnt()
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        GameLoop.RunSeconds(2.5);
        var comic = SceneObject.FindFirst<ComicControllerImpl>()!;
        SceneObject.FindFirst<MainMenuSceneScript>()!.startButton.Clicked.Raise();
        GameLoop.RunSeconds(2);
        Tap(); // to the end of the pages, which takes a second
        Tap();
        Assert.False(comic.IsFinished());
        GameLoop.RunSeconds(1.1);
        Assert.Equal((true, false, false), (comic.IsFinished(), comic.IsCompleted(), IsShown));
        Tap();
        Tap(); // only completes it once
        Assert.True(IsShown);
        GameLoop.RunSeconds(5);
        Assert.Equal("LevelSelectionScene", Scenes.ActiveName);

        Scenes.Load(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        GameLoop.RunSeconds(2.5);
        Assert.Null(SceneObject.FindFirst<ComicControllerImpl>());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(Intro, "LevelSelectionScene")]
    [InlineData("", LoadingSceneScript.MAIN_MENU_SCENE_NAME)] // the scene was opened by itself
    public void The_scene_of_comics_shows_one_and_leads_on(string comic, string next)
    {
        Play(LoadingSceneScript.COMICS_SCENE_NAME);
        if (comic != "") ComicLoaderParameters.FindOrCreate().comicName = comic;
        GameLoop.RunSeconds(1);
        if (comic != "")
        {
            Tap();
            GameLoop.RunSeconds(1.1);
            Tap();
        }
        GameLoop.RunSeconds(5);
        Assert.Equal((next, comic != ""), (Scenes.ActiveName, IsShown));
        Assert.Empty(complaints);
    }

    /// <summary>The game was closed after the last victory, or in the comic.</summary>
    [Theory]
    [InlineData("", "EndingComic", NameCreditsSceneScript.SCENE_NAME)]
    [InlineData("EndingComic", "LastComic", LoadingSceneScript.MAP_SCENE_NAME)]
    public void An_ending_that_nobody_saw_follows_at_the_next_start(string seen, string comic, string next)
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        var (savegame, stages) = (GameManager.GetInstance().GetCurrentSavegame(), GameManager.GetInstance().GetStagesManager());
        stages.CompleteStage(stages.GetStageDefinition("stages_campaign_21"));
        foreach (var name in (string[])[Intro, seen]) savegame.MarkComicShown(name);
        GameLoop.RunSeconds(2.5);
        SceneObject.FindFirst<MainMenuSceneScript>()!.startButton.Clicked.Raise();
        GameLoop.RunSeconds(5);
        Assert.NotNull(SceneObject.Find(comic));
        Tap();
        GameLoop.RunSeconds(1.1);
        Assert.False(savegame.IsComicShown(comic));
        Tap();
        Assert.True(savegame.IsComicShown(comic));
        GameLoop.RunSeconds(5);
        Assert.Equal(next, Scenes.ActiveName);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_ending_brings_music_as_the_battle_before_it_has_taken_its_own_along()
    {
        Play(LoadingSceneScript.COMICS_SCENE_NAME);
        ComicLoaderParameters.FindOrCreate().comicName = "EndingComic";
        GameLoop.RunSeconds(1);
        Assert.NotNull(Music.CurrentSong);
    }

    [Fact]
    public void Credits_come_behind_a_comic_that_is_missing_too()
    {
        Play(LoadingSceneScript.COMICS_SCENE_NAME);
        var parameters = ComicLoaderParameters.FindOrCreate();
        (parameters.comicName, parameters.showCreditsOnCompleted, parameters.afterCreditsComicName) = ("Nobody drew it", true, Intro);
        GameLoop.RunSeconds(5);
        Assert.Equal((NameCreditsSceneScript.SCENE_NAME, Intro), (Scenes.ActiveName, SceneObject.FindFirst<ComicLoaderParameters>()!.comicName));
        Assert.Single(complaints);

        SceneObject.FindFirst<NameCreditsViewScript>()!.Close();
        GameLoop.RunSeconds(0.5);
        Assert.NotNull(SceneObject.Find("LoadingSimpleTransition"));
        GameLoop.RunSeconds(4);
        Assert.Equal(LoadingSceneScript.COMICS_SCENE_NAME, Scenes.ActiveName);
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(1024, 768)] // more sky
    [InlineData(2560, 720)] // more land
    public void A_panel_covers_the_window_and_takes_no_more_than_one_sees(int width, int height)
    {
        Play(LoadingSceneScript.COMICS_SCENE_NAME);
        Screen.Resize(width, height);
        ComicLoaderParameters.FindOrCreate().comicName = Intro;
        GameLoop.RunSeconds(1);
        var picture = SceneObject.FindFirst<FillsWindow>()!.Get<Image>()!;
        var (shown, whole) = (picture.Sprite.GetSpriteDefinition().Area.Size, picture.Sprite.GetSpriteDefinition().FullArea.Size);
        var scale = picture.Get<RectTransform>()!.SizeDelta.X / whole.X;
        Assert.InRange(shown.X * scale, Screen.Width, Screen.Width + 3);
        Assert.InRange(shown.Y * scale, Screen.Height, Screen.Height + 3);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Only_a_comic_that_was_seen_can_be_chosen_again()
    {
        Play("LevelSelectionScene");
        GameLoop.RunSeconds(2);
        var window = Assets.LoadTemplate("windows/comics_selector")!.Instantiate().Get<ComicsSelectorView>()!;
        var (button, closed) = (window.GetInChildren<ComicsSelectorButton>()!, 0);
        window.Show(() => closed++);
        Assert.False(button.button.Interactable);
        Tap();
        GameLoop.RunSeconds(1);
        Assert.Equal((1, false), (closed, window.IsOpen()));

        GameManager.GetInstance().GetCurrentSavegame().MarkComicShown(Intro);
        window.Show(() => closed++);
        GameLoop.RunSeconds(1);
        Assert.True(button.button.Interactable);
        button.button.Clicked.Raise();
        GameLoop.RunSeconds(3);
        Assert.Equal(LoadingSceneScript.COMICS_SCENE_NAME, Scenes.ActiveName);
        Assert.Empty(complaints);
    }

    private static void Tap()
    {
        InputFeed.Press(Key.Escape);
        GameLoop.Run(1);
        InputFeed.Release(Key.Escape);
        GameLoop.Run(1);
    }
}
