using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Windows;

/// <summary>The windows that appear over a battle, in their own scene.</summary>
public sealed class BattleWindowTests : SceneTest
{
    private static GameSceneScript Scene => GameSceneScript.GetInstance();

    [Theory]
    [InlineData("en_US")]
    [InlineData("de")]
    public void In_every_shape_and_language_nothing_is_cut_and_nothing_overlaps(string language)
    {
        var faults = new List<string>();
        foreach (var (name, window, open) in Windows())
        {
            Play("windows");
            Localization.SwitchLanguage(language);
            GameLoop.Run(2);
            open();
            GameLoop.RunSeconds(4);
            foreach (var (width, height) in WindowLayout.Shapes)
            {
                Screen.Resize(width, height);
                GameLoop.Run(2);
                faults.AddRange(WindowLayout.FindFaults(SceneObject.Find(window)!).Select(fault => $"{name}, {width} x {height}: {fault}"));
            }
        }

        Assert.Empty(faults);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("en_US")]
    [InlineData("de")]
    public void Every_dialog_has_its_texts_and_holds_them(string language)
    {
        Play("windows");
        Localization.SwitchLanguage(language);
        GameLoop.Run(2);
        var faults = new List<string>();
        foreach (var (name, open) in DialogTrials.All)
        {
            Screen.Resize(1280, 720);
            open();
            GameLoop.RunSeconds(0.5);
            var dialog = SceneObject.Find("message_dialog")!;
            if (dialog == null) dialog = SceneObject.Find("confirm_dialog")!;
            foreach (var (width, height) in WindowLayout.Shapes)
            {
                Screen.Resize(width, height);
                GameLoop.Run(2);
                faults.AddRange(WindowLayout.FindFaults(dialog).Select(fault => $"{name}, {width} x {height}: {fault}"));
            }
            dialog.Destroy();
            GameLoop.Run(2);
        }
        Assert.Empty(faults);
        Assert.Empty(complaints);
    }

    /// <summary>Some players press Escape during the last film, to skip it, or again and again when their base has fallen.</summary>
    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 1)]
    public void Escape_closes_the_outcome_only_after_it_could_be_seen(bool isVictory, double seconds)
    {
        Play("windows");
        GameLoop.Run(2);
        Show(isVictory, "hero_gunslinger", 450, GameDifficulty.Normal);
        foreach (var isSeen in (bool[])[false, true])
        {
            GameLoop.RunSeconds(isSeen ? seconds : 0.5);
            InputFeed.Tap(Key.Escape);
            GameLoop.Run(2);
            Assert.Equal(isSeen, LoadingSceneScript.IsChanging);
        }
    }

    /// <summary>They don't on the page where the player assigns keys, nor behind a question.</summary>
    [Theory]
    [InlineData(Key.Return, "", false)]
    [InlineData(Key.Space, "", false)]
    [InlineData(Key.Space, "Panel/KeysTab", true)]
    [InlineData(Key.Return, "Panel/Restart", true)]
    public void Enter_and_Space_continue_a_paused_battle(Key key, string pressedBefore, bool staysOpen)
    {
        Play("windows");
        GameLoop.Run(2);
        Scene.ShowGameOptions();
        GameLoop.RunSeconds(1);
        var window = SceneObject.Find("GameOptions")!;
        if (pressedBefore.Length > 0) window.Child(pressedBefore)!.Get<Button>()!.Click();
        GameLoop.RunSeconds(1);
        InputFeed.Press(key);
        GameLoop.Run(2);
        InputFeed.Release(key);
        GameLoop.RunSeconds(1);
        Assert.Equal(staysOpen, window.Get<GameOptionsViewScript>()!.IsOpen());
    }

    /// <summary>A key changes it during the battle, too.</summary>
    [Fact]
    public void The_settings_show_whether_powers_are_cast_at_once()
    {
        Play("windows");
        GameLoop.Run(2);
        Scene.ShowGameOptions();
        var window = SceneObject.Find("GameOptions")!.Get<StandaloneGameOptionsViewScript>()!;
        var settings = GameManager.GetInstance().UserSettings;
        for (var i = 0; i < 2; i++)
        {
            settings.SmartCast = !settings.SmartCast;
            window.ShowSettingsScreen();
            Assert.Equal(settings.SmartCast, window.generalOptionsView.optionSmartCast.IsOn);
        }
    }

    private static IEnumerable<(string Name, string Window, Action Open)> Windows()
    {
        yield return ("victory", "MissionOutcomeView", () => Show(true, "hero_gunslinger", 450, GameDifficulty.Impossible));
        yield return ("defeat", "MissionOutcomeView", () => Show(false, "hero_gunslinger", 0, GameDifficulty.Easy));
        yield return ("settings", "GameOptions", () => Scene.ShowGameOptions());
        yield return ("keys", "keys_popup", static () =>
        {
            var keys = Assets.LoadTemplate("windows/keys_popup")!.Instantiate().Get<StandaloneHotkeysPopup>()!;
            keys.UserSettings = GameManager.GetInstance().UserSettings;
            keys.Show(null);
        });
        yield return ("settings outside", "settings", static () =>
        {
            var settings = Assets.LoadTemplate("windows/settings")!.Instantiate().Get<SettingsViewScript>()!;
            settings.StartDisabled();
            settings.Open();
        });
        yield return ("contact", "contact", static () => Assets.LoadTemplate("developer/windows/contact")!.Instantiate().Get<ContactUsViewScript>()!.Show(static () => { }));
        yield return ("pause", "SuperPause", () => Scene.ShowSuperPause());
    }

    private static void Show(bool won, string hero, int credits, GameDifficulty difficulty)
    {
        GameQuality.GameDifficulty = difficulty;
        Scene.ShowMissionOutcome(WindowTrials.GetStatus(won, hero, 7, levelsGained: 1, credits, techPoints: credits));
    }
}
