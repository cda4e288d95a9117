using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Plays the small scenes that each show one part of the game.</summary>
public sealed class SandboxTests : IDisposable
{
    public SandboxTests()
    {
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        GameLoop.Reset();
        Log.ErrorsAreFatal = true;
        Screen.Resize(1280, 800);
        Assets.OpenContent(GameFolders.Content);
        TestScenes.Register();
    }

    public void Dispose() => GameLoop.Reset();

    [Fact]
    public void Insects_around_the_mouse_light_up_also_while_a_key_stops_them()
    {
        Load("numbers");
        var labels = new List<Label>();
        SceneObject.Find("Panel")!.GetAllInChildren(labels);
        int InRange() => int.Parse(labels[^1].Text.Split('\n')[2].Split(' ')[0]);

        InputFeed.MovePointer(new Vector2(Screen.Width, Screen.Height) * 2);
        GameLoop.Run(1);
        Assert.Equal(0, InRange());
        InputFeed.Tap(Key.Space);
        InputFeed.MovePointer(new Vector2(Screen.Width, Screen.Height) / 2);
        GameLoop.Run(2);
        var before = InRange();
        GameLoop.RunSeconds(5);
        Assert.InRange(before, 3, 100);
        Assert.Equal(before, InRange());
    }

    [Fact]
    public void The_next_unit_carries_a_bought_upgrade()
    {
        Load("settings");
        Click("glyph_plus upgrade_army_marine_suit");
        Click("Button Spawn");
        Click("glyph_plus upgrade_army_marine_suit");
        Click("Button Spawn");
        var units = new List<Specimen>();
        SceneObject.FindAll(units);
        var multipliers = units.Select(unit => unit.Numbers!.GetConfiguration("health").GetFloat("healthMultiplier", 1));
        Assert.Equal([1, 1.2f, 1.35f], multipliers);
    }

    [Fact]
    public void Every_table_has_a_card_for_each_entry()
    {
        Load("settings");
        foreach (var table in Entries.Tables)
        {
            var entries = SettingsTable.Get(table).Keys;
            Click($"Button {table} {entries.Count}");
            Assert.All(entries, entry => Click($"Card {entry}"));
        }
    }

    private static void Click(string button)
    {
        SceneObject.Find(button)!.Get<Button>()!.Click();
        GameLoop.Run(1);
    }

    private static void Load(string scene)
    {
        Scenes.Load(scene);
        GameLoop.Run(3);
    }
}
