using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Storage;
using Quellmarch.Engine.Text;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>The player's progress on plain panels: choose a difficulty, win stages, see the planets and whether everything is stored.</summary>
internal sealed class ProgressScene : Component
{
    public const string Name = "progress";

    private const float RowHeight = 46, PanelTop = 84;

    private readonly List<(string Id, Label State)> rows = [];
    private readonly List<(Planet Planet, Label Text)> planets = [];
    private readonly List<(GameDifficulty Difficulty, Button Choice)> difficulties = [];
    private Label stored = null!;
    private GameManager manager = null!;

    private Savegame Savegame => manager.GetCurrentSavegame();

    public static void Build()
    {
        new SceneObject("WorldCamera").Add<Camera>().ClearColor = Color.FromHex(0x2a3350);
        Widgets.Canvas("Canvas").Object.Add<ProgressScene>();
    }

    protected override void OnStart()
    {
        manager = GameManager.GetInstance();
        AddHead();
        var x = 16f;
        foreach (var planet in new[] { Planet.Fellwright, Planet.Peripheral, Planet.Raads })
        {
            AddPlanet(planet, x, (Screen.Width - 64) / 3);
            x += (Screen.Width - 64) / 3 + 16;
        }
        Refresh();
    }

    protected override void OnFrame() => stored.Text = StoredSettings.IsSafe ? "Everything is stored" : "Storing …";

    private void AddHead()
    {
        var x = 16f;
        foreach (var difficulty in Enum.GetValues<GameDifficulty>())
        {
            var choice = AddHeadButton(difficulty.ToString(), Tone.Blue, ref x, () =>
            {
                Savegame.SetSelectedDifficulty(difficulty);
                GameQuality.GameDifficulty = difficulty;
                manager.GetSavegames().SaveSavegame();
            });
            choice.Disabled.Sprite = Skin.Button(Tone.Gold); // the chosen one
            difficulties.Add((difficulty, choice));
        }
        AddHeadButton("Clear progress", Tone.Red, ref x, manager.GetSavegames().ClearSavegameProgress);
        stored = Widgets.Label(this, "", 18, 0, 0, 0, 0);
        stored.Rect.Pin(Vector2.One, new Vector2(-24, -16), new Vector2(220, 50));
        stored.Style.Align = TextAlign.Right;
    }

    private Button AddHeadButton(string text, Tone tone, ref float x, Action act)
    {
        var button = Widgets.Button(this, text, tone, 0, 0, 130, 50);
        button.Get<RectTransform>()!.Pin(new Vector2(0, 1), new Vector2(x, -16), new Vector2(130, 50));
        button.Clicked.Add(() =>
        {
            act();
            Refresh();
        });
        x += 138;
        return button;
    }

    private void AddPlanet(Planet planet, float x, float width)
    {
        var height = Screen.Height - PanelTop - 16;
        var panel = Widgets.Panel(this, planet.ToString(), 0, 0, width, height);
        panel.Rect.Pin(new Vector2(0, 1), new Vector2(x, -PanelTop), new Vector2(width, height));
        var text = Widgets.Label(panel, "", 15, 0, height / 2 - 70, width - 40, 24);
        text.Style.Align = TextAlign.Left;
        planets.Add((planet, text));

        var stages = manager.GetStagesManager().GetStageDefinitions().Values.Where(stage => stage.planet == planet).ToList();
        var content = Widgets.List(panel, 0, -42, width - 24, height - 110, stages.Count * RowHeight + 12).Content;
        for (var i = 0; i < stages.Count; i++) AddStage(content, stages[i], -8 - i * RowHeight, width - 48);
    }

    private void AddStage(RectTransform content, StageDefinition stage, float y, float width)
    {
        var row = Widgets.Box(content, stage.stageId, 0, 0, 0, 0);
        row.Pin(new Vector2(0.5f, 1), new Vector2(0, y), new Vector2(width, RowHeight));
        var state = Widgets.Label(row, "", 15, -36, 0, width - 84, RowHeight);
        state.Style.Align = TextAlign.Left;
        Widgets.Button(row, "Win", Tone.Green, width / 2 - 38, 0, 70, 38).Clicked.Add(() =>
        {
            manager.GetStagesManager().CompleteStage(stage);
            Refresh();
        });
        rows.Add((stage.stageId, state));
    }

    private void Refresh()
    {
        var stages = manager.GetStagesManager();
        foreach (var (difficulty, choice) in difficulties) choice.Interactable = Savegame.GetSelectedDifficulty() != difficulty;
        foreach (var (planet, text) in planets)
        {
            var info = stages.GetPlanetInfo(planet);
            var state = info.readyToUnlock ? "may be opened" : info.locked ? "locked" : "open";
            text.Text = $"{info.percentage:0} %, {info.stagesCompleted} of {info.stageCount} stages, {info.missionsCompleted} of {info.missionCount} missions; {state}";
        }
        foreach (var (id, state) in rows)
        {
            var progress = stages.GetStageProgress(id, false);
            var name = id["stages_".Length..].Replace('_', ' ');
            var next = stages.GetCurrentStageDefinition().stageId == id;
            state.Text = progress?.IsCompleted() == true ? $"{name}: won {progress.completedCount} ×, {progress.difficulty}" : next ? $"{name}: next" : name;
            state.Color = progress?.IsCompleted() == true ? Color.FromHex(0xb4f08a) : next ? Color.FromHex(0xffd45e) : Color.FromHex(0xc3cff0);
        }
    }
}
