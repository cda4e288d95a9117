using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.App;

public sealed class LanguageChoiceTests : SceneTest
{
    public override void Dispose()
    {
        Localization.SwitchLanguage("en_US");
        base.Dispose();
    }

    [Fact]
    public void The_settings_come_back_in_the_language_that_was_chosen()
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        GameLoop.RunSeconds(5.5);
        Click("Title", "Menu/Settings");
        var settings = SceneObject.FindFirst<SettingsViewScript>()!;
        Click("settings", "Window/Language/Choice");
        Click("languages", "Window/Ok");
        Assert.False(settings.IsOpen());
        GameLoop.RunSeconds(1);
        Assert.Equal((true, "en"), (settings.IsOpen(), new UserSettingsPrefs().Locale?.GetLanguageCode()[..2]));
        Click("settings", "Window/Language/Choice");
        Click("languages", "Window/Ok"); // this language is stored already
        Assert.True(settings.IsOpen());
        Click("settings", "Window/Language/Choice");
        var items = new List<LanguageItemScript>();
        SceneObject.Find("languages")!.GetAllInChildren(items);
        Assert.Equal([("English", true), ("Deutsch", false)], items.Select(static item => (item.nameText.GetText().Text, item.IsSelected)));

        Click(items[1].Object);
        Click("languages", "Window/Ok");
        Assert.False(settings.IsOpen());
        GameLoop.RunSeconds(1);
        Assert.True(settings.IsOpen());
        Assert.Equal(("Deutsch", "Spiel beenden", "de"),
            (settings.languageText.GetText().Text, settings.quitButton.GetInChildren<Label>()!.Text, new UserSettingsPrefs().Locale?.GetLanguageCode()));

        Click("settings", "Window/Language/Choice");
        InputFeed.Tap(Key.Escape); // choosing the same language changes nothing
        GameLoop.RunSeconds(0.5);
        Assert.True(settings.IsOpen());
        Assert.Empty(complaints);
    }

    private static void Click(string window, string path) => Click(SceneObject.Find(window)!.Child(path)!);

    private static void Click(SceneObject element)
    {
        InputFeed.Click(new Vector2(element.Transform.Position.X, element.Transform.Position.Y));
        GameLoop.RunSeconds(0.5);
    }
}
