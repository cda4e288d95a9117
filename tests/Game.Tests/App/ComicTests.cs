using Quellmarch.App;
using Quellmarch.Engine;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Game.Tests.App;

public sealed class ComicTests : SceneTest
{
    private const string Intro = "IntroComic";

    private static bool IsShown => GameManager.GetInstance().GetCurrentSavegame().IsComicShown(Intro);

    [Fact]
    public void The_first_way_to_the_map_leads_through_the_intro_and_the_next_doesnt()
    {
        Play(LoadingSceneScript.FIRST_SCENE_NAME);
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
        Tap(); // completes it once only
        Assert.True(IsShown);
        GameLoop.RunSeconds(5);
        Assert.Equal("LevelSelectionScene", Scenes.ActiveName);

        Scenes.Load(LoadingSceneScript.FIRST_SCENE_NAME);
        GameLoop.RunSeconds(2.5);
        Assert.Null(SceneObject.FindFirst<ComicControllerImpl>());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(Intro, "LevelSelectionScene")]
    [InlineData("", LoadingSceneScript.FIRST_SCENE_NAME)] // the scene opened by itself
    public void The_scene_of_comics_shows_one_and_leads_on(string comic, string next)
    {
        Play(ComicLoaderScript.SceneName);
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

    private static void Tap()
    {
        InputFeed.Press(Key.Escape);
        GameLoop.Run(1);
        InputFeed.Release(Key.Escape);
        GameLoop.Run(1);
    }
}
