using Quellmarch.App;
using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Windows;

namespace Quellmarch.Game.Tests.App;

public sealed class StartTests : SceneTest
{
    [Fact]
    public void The_makers_sign_goes_while_the_title_stands()
    {
        Play(LoaderSceneScript.SceneName);
        while (Scenes.ActiveName != LoadingSceneScript.TITLE_SCENE_NAME) GameLoop.Run(1);
        Assert.NotNull(SceneObject.FindFirst<SplashSceneScript>());
        GameLoop.RunSeconds(1);
        Assert.Null(SceneObject.FindFirst<SplashSceneScript>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Without_packs_the_start_ends_with_the_reason()
    {
        var (packs, areFatal) = (Assets.PackFolder, Log.ErrorsAreFatal);
        Play(LoaderSceneScript.SceneName);
        (Assets.PackFolder, Log.ErrorsAreFatal) = ("nowhere", false);
        GameLoop.Run(3);
        (Assets.PackFolder, Log.ErrorsAreFatal) = (packs, areFatal);
        Assert.True(GameLoop.QuitRequested);
        Assert.Contains("bundle:ingameassets", Assert.Single(complaints));
    }
}
