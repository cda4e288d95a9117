using Quellmarch.Engine.Drawing;
using Quellmarch.Game.Tests.Developer;
using static Quellmarch.Game.Tests.Menus.Hands;

namespace Quellmarch.Game.Tests.Menus;

/// <summary>The first steps of a new player, using only the mouse and Escape.</summary>
public sealed class FirstGameTests : SceneTest
{
    private static BriefingViewScript Briefing => SceneObject.FindFirst<BriefingViewScript>()!;

    [Fact]
    public void Clicks_lead_from_a_new_savegame_to_the_first_victory_and_round_again()
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        GameLoop.RunSeconds(5.5);
        Click("Title/Menu/Start", 2);
        ClickAt(new Vector2(500, 400), 1.2); // to the comic's end
        ClickAt(new Vector2(500, 400), 5);
        Assert.Equal(LoadingSceneScript.MAP_SCENE_NAME, Scenes.ActiveName);

        ClickStage(1);
        var choices = new List<DifficultySelectionButton>();
        SceneObject.FindFirst<DifficultySelectionView>()!.Object.GetAllInChildren(choices);
        ClickOn(choices.Find(static choice => choice.Difficulty == GameDifficulty.Veteran)!, 1);
        Assert.Equal((true, GameDifficulty.Veteran), (Briefing.IsOpen(), GameQuality.GameDifficulty));
        Click("briefing/Window/Start", 5);
        Assert.Equal((false, 1f), (LoadingSceneScript.IsChanging, Time.Scale));

        // Lost, given up, played again: nothing is left over from that.
        GenericLogic.Defeat();
        GameLoop.RunSeconds(4);
        Click("MissionOutcomeView/Defeat/Buttons/Restart", 5);
        Assert.Equal((false, 1f, null), (LoadingSceneScript.IsChanging, Time.Scale, GameSceneScript.GetInstance().Outcome));
        GenericLogic.Victory();
        GameLoop.RunSeconds(5);
        Click("MissionOutcomeView/Victory/Buttons/Continue", 8);
        Assert.Equal((LoadingSceneScript.MAP_SCENE_NAME, 1f), (Scenes.ActiveName, Time.Scale));
        ClickStage(2);
        Assert.True(Briefing.IsOpen());

        for (var i = 0; i < 2; i++)
        {
            InputFeed.Tap(Key.Escape);
            GameLoop.RunSeconds(9);
        }
        Assert.Equal(LoadingSceneScript.MAIN_MENU_SCENE_NAME, Scenes.ActiveName);
        Click("Title/Menu/Start", 5);
        Assert.Equal(LoadingSceneScript.MAP_SCENE_NAME, Scenes.ActiveName); // the comic is only shown the first time
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_title_has_the_settings_and_they_have_the_keys()
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        GameLoop.RunSeconds(5.5);
        Click("Title/Menu/Settings", 0.5);
        var settings = SceneObject.FindFirst<SettingsViewScript>()!;
        Assert.Equal((true, 1f), (settings.IsOpen(), settings.soundOptionsView.soundVolumeSlider.Value));
        Click("settings/Window/Keys/Choice", 0.7);
        Assert.False(settings.IsOpen());
        var row = SceneObject.Find("keys_popup")!.GetInChildren<StandaloneHotkeysKeyConfigView>()!;
        var before = row.Entry.mappedKey;
        ClickOn(row, 0.1);
        InputFeed.Tap(Key.LeftCommand); // to switch to another program
        GameLoop.RunSeconds(0.2);
        Assert.Equal(before, row.Entry.mappedKey);
        ClickOn(row, 0.1);
        InputFeed.Tap(Key.Space); // it closes other windows
        GameLoop.RunSeconds(0.5);
        Assert.Equal(("Space", false), (row.Entry.mappedKey, settings.IsOpen()));
        ClickOn(row, 0.1);
        InputFeed.Tap(Key.M);
        GameLoop.RunSeconds(0.2);
        Click("keys_popup/Panel/Ok", 0.7);
        Assert.Equal(("M", true), (row.Entry.mappedKey, settings.IsOpen()));
        Assert.NotEqual("M", before);
        InputFeed.Tap(Key.Escape);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, true), (settings.IsOpen(), SceneObject.FindFirst<MainMenuSceneScript>()!.MenuShown));
        Assert.Empty(complaints);
    }

    private static void ClickStage(int number)
    {
        var marker = SceneObject.FindFirst<PlanetViewImplScript>()!.GetStageButton($"stages_campaign_{number:D2}")!;
        ClickAt(SceneObject.FindFirst<Camera>()!.WorldToScreen(PlaceOf(marker)), 1);
    }

    private static void ClickOn(Component element, double wait) => ClickAt(PlaceOf(element), wait);
}
