using System.Threading;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Storage;
using Quellmarch.Game.Tests.Developer;
using static Quellmarch.Game.Tests.Menus.Hands;

namespace Quellmarch.Game.Tests.App;

public sealed class StartTests : SceneTest
{
    [Fact]
    public void The_makers_sign_goes_while_the_title_stands()
    {
        Play(LoaderSceneScript.SceneName);
        while (Scenes.ActiveName != LoadingSceneScript.MAIN_MENU_SCENE_NAME) GameLoop.Run(1);
        Assert.NotNull(SceneObject.FindFirst<SplashSceneScript>());
        GameLoop.RunSeconds(1);
        Assert.Null(SceneObject.FindFirst<SplashSceneScript>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Escape_closes_a_notice_and_not_the_title_that_has_loaded_behind_it()
    {
        Play(LoaderSceneScript.SceneName);
        NoticeBoard.Create();
        Notices.Tell("NOTICE_DISK_FULL");
        while (Scenes.ActiveName != LoadingSceneScript.MAIN_MENU_SCENE_NAME) GameLoop.Run(1);
        GameLoop.RunSeconds(1);
        Assert.NotNull(SceneObject.Find("Notice"));
        InputFeed.Tap(Key.Escape);
        GameLoop.Run(3);
        Assert.Null(SceneObject.Find("Notice"));
        Assert.Null(SceneObject.FindFirst<ConfirmDialogScript>()); // the title would ask whether to quit
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("Title/Menu/Quit")]
    [InlineData("settings/Window/Quit")]
    public void Whoever_quits_while_nothing_can_be_saved_is_asked_first(string button)
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        GameLoop.RunSeconds(5.5);
        if (!button.StartsWith("Title", StringComparison.Ordinal)) Click("Title/Menu/Settings", 0.5);
        var mayClose = false;
        GameLoop.MayClose = () => mayClose;
        foreach (var expected in (bool[])[false, true])
        {
            mayClose = expected;
            Click(button);
            SceneObject.FindFirst<ConfirmDialogScript>()!.leftButton.Clicked.Raise();
            GameLoop.RunSeconds(1);
            Assert.Equal(expected, GameLoop.QuitRequested);
        }
    }

    [Fact]
    public void The_question_whether_to_close_does_not_wait_for_a_line_at_the_edge()
    {
        var noFolder = Path.GetTempFileName();
        Play("command");
        GameLoop.Run(2);
        NoticeBoard.Create();
        StoredSettings.Open(noFolder);
        StoredSettings.SetInt("gold", 7); // can't be written, which turns out beside the game
        var isTold = SpinWait.SpinUntil(static () =>
        {
            GameLoop.Run(1);
            Thread.Sleep(2);
            return SceneObject.Find("Notice") != null;
        }, TimeSpan.FromSeconds(30));
        GameLoop.Close();
        GameLoop.RunSeconds(0.5);
        var question = SceneObject.Find("NOTICE_PLAY_ON");
        GameLoop.RunSeconds(10);
        StoredSettings.Close();
        File.Delete(noFolder);
        Assert.True(isTold && question != null && !GameLoop.QuitRequested);
    }

    [Theory]
    [InlineData("ingameassets")]
    [InlineData("mapassets")]
    [InlineData("sounds")]
    public void Without_a_pack_the_start_ends_with_the_reason(string missing)
    {
        var (packs, areFatal) = (Assets.PackFolder, Log.ErrorsAreFatal);
        var some = Directory.CreateTempSubdirectory("packs");
        foreach (var pack in new[] { "ingameassets", "mapassets", "sounds" }.Where(pack => pack != missing)) some.CreateSubdirectory(pack);
        Play(LoaderSceneScript.SceneName);
        (Assets.PackFolder, Log.ErrorsAreFatal) = (some.FullName, false);
        GameLoop.Run(3);
        (Assets.PackFolder, Log.ErrorsAreFatal) = (packs, areFatal);
        some.Delete(recursive: true);
        Assert.True(GameLoop.QuitRequested);
        Assert.Contains("bundle:" + missing, Assert.Single(complaints));
    }
}
