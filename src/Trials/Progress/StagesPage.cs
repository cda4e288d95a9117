/*
 * Ends stages without a battle. The head holds the conditions: difficulty, victory or defeat,
 * objectives reached and minutes played. Below it are three planet columns with a row per stage.
 * End passes this page to the progression calculation as its source of mission results, so the
 * calculation asks the page for what is selected in the head. The inherited AddButton then saves
 * and raises Changed, and Refresh rereads the game's stages to update the planet summaries and
 * rows.
 */
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Ends any stage with the result selected above, pays its rewards, and shows what has changed on the planets.</summary>
internal sealed class StagesPage : ProgressPage, MissionInfoProvider
{
    private const float HeadHeight = 118, RowHeight = 44, Gap = 12;

    private readonly List<(string Id, Label State)> rows = [];
    private readonly List<(Planet Planet, Label Text)> planets = [];
    private Action showDifficulty = null!, showOutcome = null!;
    private Slider objectives = null!, minutes = null!;
    private Label objectivesText = null!, minutesText = null!, result = null!;
    /// <summary>
    /// Victory until something else is chosen, because it is the first value of the enum.
    /// </summary>
    private Outcome outcome;

    private enum Outcome
    {
        Victory,
        Defeat,
    }

    public override string Title => "Stages";

    public bool IsMainMissionCompleted() => outcome == Outcome.Victory;

    /// <summary>
    /// From 0 to 1, the range of the slider.
    /// </summary>
    public float GetMainMissionFactorCompleted() => objectives.Value;

    public override void Build(RectTransform area)
    {
        var (width, height) = (area.SizeDelta.X, area.SizeDelta.Y);
        var head = Widgets.Panel(area, "", 0, (height - HeadHeight) / 2, width, HeadHeight);
        var left = -width / 2 + 70;
        showDifficulty = AddChoice(head, Enum.GetValues<GameDifficulty>(), left, 22, 104, () => Game.GetCurrentSavegame().GetSelectedDifficulty(), Choose);
        // The outcome is kept only in this page, while the difficulty goes into the savegame.
        showOutcome = AddChoice(head, Enum.GetValues<Outcome>(), left + 470, 22, 104, () => outcome, choice => outcome = choice);
        (objectives, objectivesText) = AddSlider(head, left + 760, 1, 0.5f);
        (minutes, minutesText) = AddSlider(head, left + 990, 10, 3);
        result = Widgets.Label(head, "Choose how a stage ends, then end one below.", 17, 0, -30, width - 50, 44);
        result.Style.Align = TextAlign.Left;

        var column = (width - 2 * Gap) / 3;
        // The center of the first column. With a width of 1224, columns are 400 wide and centered
        // at -412, 0 and 412.
        var x = -(width - column) / 2;
        foreach (var planet in new[] { Planet.Fellwright, Planet.Peripheral, Planet.Raads })
        {
            AddPlanet(area, planet, x, column, height - HeadHeight - Gap);
            x += column + Gap;
        }
    }

    public override void Refresh()
    {
        showDifficulty();
        showOutcome();
        ShowSliders();
        var stages = Game.GetStagesManager();
        foreach (var (planet, text) in planets)
        {
            var info = stages.GetPlanetInfo(planet);
            // A planet that is ready to unlock is shown as such even if it is also locked.
            var state = info.readyToUnlock ? "may be opened" : info.locked ? "locked" : "open";
            text.Text = $"{info.percentage:0} %, {info.stagesCompleted}/{info.stageCount} stages, {info.missionsCompleted}/{info.missionCount} missions; {state}";
        }
        var next = stages.GetCurrentStageDefinition().stageId;
        foreach (var (id, state) in rows)
        {
            // Looking must not create progress. A stage without any gives null, which counts as no
            // victories and no defeats.
            var progress = stages.GetStageProgress(id, createIfNotExists: false);
            var (won, lost) = (progress?.completedCount ?? 0, progress?.failedCount ?? 0);
            // Cuts off the first 7 characters without checking them, so ids are expected to have
            // this prefix: "stages_old_gate" becomes "old gate".
            var name = id["stages_".Length..].Replace('_', ' ');
            // A victory outweighs defeats. The difficulty can be read there because a count above
            // 0 means that progress isn't null.
            state.Text = (won, lost) switch
            {
                ( > 0, _) => $"{name}: won {won} ×, {progress!.difficulty}",
                (_, > 0) => $"{name}: lost {lost} ×",
                _ => id == next ? $"{name}: next" : name,
            };
            // The next stage keeps its own color after a defeat, though its text then tells of the
            // defeat.
            state.Color = won > 0 ? Color.FromHex(0xb4f08a) : id == next ? Color.FromHex(0xffd45e) : Color.FromHex(0xc3cff0);
        }
    }

    /// <summary>Applies to this battle and to later ones.</summary>
    internal static void Choose(GameDifficulty difficulty)
    {
        // Both are set because they are read separately: this page shows the savegame's value,
        // ScreensPage the one in GameQuality.
        Game.GetCurrentSavegame().SetSelectedDifficulty(difficulty);
        GameQuality.GameDifficulty = difficulty;
    }

    private (Slider Slider, Label Text) AddSlider(Component head, float x, float max, float value)
    {
        var text = Widgets.Label(head, "", 16, x, 40, 210, 24);
        var slider = Widgets.Slider(head, Tone.Blue, max, value, x, 14, 200);
        slider.Changed.Add(_ => ShowSliders());
        return (slider, text);
    }

    private void ShowSliders()
    {
        objectivesText.Text = $"{objectives.Value:p0} of the objectives";
        minutesText.Text = $"{minutes.Value:0.0} minutes played";
    }

    private void AddPlanet(RectTransform area, Planet planet, float x, float width, float height)
    {
        // Moved down by half of the head and gap, 65, so that the panel ends at the bottom of the
        // area.
        var panel = Widgets.Panel(area, $"{planet}", x, -(HeadHeight + Gap) / 2, width, height);
        var text = Widgets.Label(panel, "", 15, 0, height / 2 - 68, width - 40, 24);
        text.Style.Align = TextAlign.Left;
        planets.Add((planet, text));

        var stages = Game.GetStagesManager().GetStageDefinitions().Values.Where(stage => stage.planet == planet).ToList();
        var content = Widgets.List(panel, 0, -40, width - 24, height - 104, stages.Count * RowHeight + 12).Content;
        for (var i = 0; i < stages.Count; i++)
        {
            // The middle of row i, measured from the top of the list; the pin below turns it into
            // the top edge, -6 - i * 44. The stage is a new variable in each pass, so each button
            // ends its own stage.
            var (stage, y) = (stages[i], -RowHeight / 2 - 6 - i * RowHeight);
            var row = Widgets.Box(content, stage.stageId, 0, 0, 0, 0);
            row.Pin(new(0.5f, 1), new(0, y + RowHeight / 2), new(width - 48, RowHeight));
            var state = Widgets.Label(row, "", 15, -36, 0, width - 132, RowHeight);
            state.Style.Align = TextAlign.Left;
            AddButton(row, "End", Tone.Green, width / 2 - 62, 0, 70, 38, () => End(stage));
            rows.Add((stage.stageId, state));
        }
    }

    private void End(StageDefinition stage)
    {
        var hero = Game.GetHeroesManager().GetSelectedHeroKey();
        // Takes seconds: 3 minutes become 180. The rest of the method only reads the result for
        // the text.
        var status = new ProgressionSystemScript(this, hero).CalculateProgression(stage.stageId, minutes.Value * 60);
        var steps = status.GetHeroXpGainedInfo();
        // One entry means that the level stayed the same; otherwise the first and last give the
        // range, such as "level 4 to 6". The list must not be empty.
        var levels = steps.Count == 1 ? $"level {steps[0].level}" : $"level {steps[0].level} to {steps[^1].level}";
        result.Text = $"{(status.Successful ? "Won" : "Lost")}: {status.GetTechPoints()} tech points, {status.GetCredits()} credits, "
            + $"{status.GetHeroXPGained()} experience for {Localization.GetLocalizedString(HeroesManagerImpl.GetHeroLocalizedKey(hero) + "_NAME")}, {levels}"
            + (status.IsCompletedForFirstTime() ? ". The first time!" : "");
    }
}
