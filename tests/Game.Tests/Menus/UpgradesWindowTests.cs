using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Game.Tests.Windows;
using static Quellmarch.Game.Tests.Menus.Hands;

namespace Quellmarch.Game.Tests.Menus;

/// <summary>Buys upgrades with clicks, starting from the campaign map.</summary>
public sealed class UpgradesWindowTests : SceneTest
{
    private const string Suit = "upgrade_army_marine_suit", HighTech = "upgrade_army_high_tech", Hoorah = "upgrade_army_marine_hoorah";

    private static GameManager Game => GameManager.GetInstance();

    private static UpgradesViewScript Window => SceneObject.FindFirst<UpgradesViewScript>()!;

    private static UpgradeTooltipScript Tooltip => Window.GetInChildren<UpgradeTooltipScript>(includeInactive: true)!;

    [Fact]
    public void A_click_explains_the_next_buys_and_all_can_be_given_back()
    {
        Open(techpoints: 400);
        Assert.False(Window.respecButton.Interactable);
        Click(HighTech); // locked: it needs the previous one
        Assert.Equal(("Buy Hoorah! first.", Tone.Grey), (Tooltip.requirementText!.GetText().Text, ToneOf(HighTech)));
        Click(HighTech);
        Assert.Equal(400, Game.GetCurrency().GetTechpoints());

        Click(Hoorah);
        Window.UnselectSelectedUpgrade();
        Assert.False(Tooltip.IsShowing);
        Click(Hoorah); // only explains it again
        Click(Hoorah, after: 0.1); // a double click
        Assert.Contains(SoundMixer.Playing, static voice => voice is { Group.Name: "Ranger_Upgrade1", IsPlaying: true });
        Assert.Equal((1, 340, Tone.Blue, Tone.Green), (LevelOf(Hoorah), Game.GetCurrency().GetTechpoints(), ToneOf(Hoorah), ToneOf(HighTech)));

        Buy(HighTech);
        Buy(Suit);
        Click(Suit);
        Assert.Equal("Rangers have 35% more health instead of 20%.", Tooltip.descriptionText.GetText().Text);
        Assert.Equal("Tech points missing: 20", Tooltip.requirementText!.GetText().Text);
        Click(Suit);
        Assert.Equal((1, 180, Tone.Grey), (LevelOf(Suit), Game.GetCurrency().GetTechpoints(), ToneOf(Suit))); // the next level is too expensive
        Assert.Equal((1, 180), (Stored.GetPlayerUpgrades().GetUpgradeLevel(Suit), Stored.GetSavegameCurrency().techpoints));

        Tap(Key.Escape);
        Assert.False(Window.IsOpen());
        ClickAt(PlaceOf(SceneObject.FindFirst<HudViewScript>()!.upgradesButton));
        ClickAt(PlaceOf(Window.respecButton));
        ClickAt(PlaceOf(SceneObject.FindFirst<ConfirmDialogScript>()!.leftButton));
        Assert.Equal((0, 400, Tone.Green), (LevelOf(Suit), Game.GetCurrency().GetTechpoints(), ToneOf(Hoorah)));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("en_US")]
    [InlineData("de")]
    public void The_whole_tree_and_every_tooltip_fit_into_any_window(string language)
    {
        Open(techpoints: 100);
        Localization.SwitchLanguage(language);
        Game.GetUpgradesManager().RefreshUpgrades();
        var faults = new List<string>();
        foreach (var (width, height) in WindowLayout.Shapes)
        {
            Screen.Resize(width, height);
            GameLoop.Run(3);
            faults.AddRange(WindowLayout.FindFaults(Window.Object.Child("Room")!).Select(fault => $"{width} x {height}: {fault}"));
            foreach (var key in Game.GetUpgradesManager().GetUpgrades().Keys)
            {
                Click(key, after: 0.2);
                faults.AddRange(WindowLayout.FindFaults(Tooltip.Object).Select(fault => $"{key}, {width} x {height}: {fault}"));
                if (Tooltip.descriptionText.GetText().Text.Contains('{')) faults.Add($"{key} lacks a number");
            }
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void In_a_wide_window_that_shows_the_whole_tree_it_doesnt_run_away_from_the_pointer()
    {
        Open(techpoints: 100);
        Screen.Resize(5760, 1080);
        GameLoop.Run(3);
        foreach (var upgrade in Game.GetUpgradesManager().GetUpgrades().Keys)
        {
            var place = PlaceOf(Button(upgrade));
            Click(upgrade, after: 0);
            GameLoop.RunSeconds(0.6);
            Assert.Equal(place, PlaceOf(Button(upgrade)));
        }
    }

    /// <summary>Opens it with five stages won.</summary>
    private void Open(int techpoints)
    {
        Play(LoadingSceneScript.MAP_SCENE_NAME);
        Victories.Win(5);
        Game.GetCurrency().SetTechpoints(techpoints);
        Game.GetCurrentSavegame().SetBooleanSetting(UpgradesViewScript.TutorialFlag, true);
        GameLoop.RunSeconds(3);
        ClickAt(PlaceOf(SceneObject.FindFirst<HudViewScript>()!.upgradesButton));
        Assert.True(Window.IsOpen());
    }

    private static void Buy(string upgrade)
    {
        Click(upgrade);
        Click(upgrade);
    }

    private static void Click(string upgrade, double after = 0.5)
    {
        GameLoop.RunSeconds(after);
        InputFeed.Click(PlaceOf(Button(upgrade)));
        GameLoop.Run(3);
    }

    private static UpgradesSkillTreeButtonScript Button(string upgrade)
    {
        var all = new List<UpgradesSkillTreeButtonScript>();
        Window.Object.GetAllInChildren(all);
        return all.Find(button => button.UpgradeInfo!.key == upgrade)!;
    }

    private static Tone ToneOf(string upgrade) => Button(upgrade).FaceTone;

    private static int LevelOf(string upgrade) => Game.GetCurrentSavegame().GetPlayerUpgrades().GetUpgradeLevel(upgrade);
}
