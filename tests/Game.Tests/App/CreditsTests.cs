using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.App;

public sealed class CreditsTests : SceneTest
{
    private static readonly Vector2 middle = new(512, 384);

    private static float Rolled => SceneObject.FindFirst<ScrollView>()!.Content.Transform.LocalPosition.Y;

    [Fact]
    public void They_roll_by_themselves_but_not_in_the_players_hand()
    {
        Play(NameCreditsSceneScript.SCENE_NAME);
        GameLoop.RunSeconds(1);
        var start = Rolled;
        GameLoop.RunSeconds(3);
        Assert.InRange(Rolled - start, 50, 3 * 100);

        InputFeed.MovePointer(middle);
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(2);
        var held = Rolled;
        GameLoop.RunSeconds(3);
        Assert.Equal(held, Rolled, 1f);
        InputFeed.Release(Key.Mouse0);
        GameLoop.RunSeconds(0.9);
        Assert.Equal(held, Rolled, 1f);
        GameLoop.RunSeconds(3);
        Assert.InRange(Rolled, held + 50, held + 3 * 100);

        GameLoop.RunSeconds(80);
        var end = Rolled;
        GameLoop.RunSeconds(2);
        Assert.Equal(end, Rolled, 1f);
        Assert.Empty(complaints);
    }

    [Fact]
    public void They_begin_with_their_own_song()
    {
        Play(NameCreditsSceneScript.SCENE_NAME);
        GameLoop.Run(3);
        Assert.Equal("Explore2Peripherals", Music.CurrentSong);
    }

    [Theory]
    [InlineData(true, "", LoadingSceneScript.MAP_SCENE_NAME)]
    [InlineData(false, "", LoadingSceneScript.MAP_SCENE_NAME)]
    [InlineData(true, "IntroComic", LoadingSceneScript.COMICS_SCENE_NAME)]
    public void They_lead_to_the_comic_that_waits_or_to_the_map(bool hasTransition, string comic, string next)
    {
        Play(NameCreditsSceneScript.SCENE_NAME);
        GameLoop.Run(2);
        if (comic != "") ComicLoaderParameters.FindOrCreate().comicName = comic;
        if (!hasTransition) SceneObject.FindFirst<NameCreditsViewScript>()!.windowTransition = null;
        GameLoop.RunSeconds(1.5);
        InputFeed.Tap(Key.Escape);
        GameLoop.RunSeconds(4);
        Assert.Equal(next, Scenes.ActiveName);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Whoever_closes_them_while_they_fade_in_gets_to_the_map()
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        GameLoop.RunSeconds(2);
        LoadingSceneScript.LoadSceneWithSimpleTransition(NameCreditsSceneScript.SCENE_NAME);
        while (SceneObject.FindFirst<NameCreditsViewScript>()?.IsInputEnabled() != true) GameLoop.Run(1);
        Assert.True(LoadingSceneScript.IsChanging);
        InputFeed.Tap(Key.Escape);
        GameLoop.RunSeconds(8);
        Assert.Equal(LoadingSceneScript.MAP_SCENE_NAME, Scenes.ActiveName);
    }
}
