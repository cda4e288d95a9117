/*
 * Three panels that bring up the game's own screens with chosen values. The map panel rewrites the
 * savegame's stages, missions, hero levels and wallet from its sliders and then loads the map
 * scene. The outcome panel shows a made-up victory or defeat, with this page as its handler, so
 * whatever the player chooses there just closes it. The third panel opens reward and dialog
 * trials. Sliders and choices are registered in two lists while Build runs, and Refresh goes
 * through these lists to update what they show.
 */
using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Toolbox;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>Opens the real screens as they look after any number of victories: the map, the end of a stage, dialogs and rewards.</summary>
internal sealed class ScreensPage : ProgressPage, MissionOutcomeHandler
{
    private const float Gap = 12, Row = 52;

    /// <summary>Stages that the map only shows with the switch on.</summary>
    private static readonly HashSet<StageDefinition> unhidden = [];

    /// <summary>
    /// Format has one placeholder, {0}, for the rounded value.
    /// </summary>
    private readonly List<(Slider Slider, Label Text, string Format)> sliders = [];
    private readonly List<Action> showChoices = [];
    private Slider stagesWon = null!, credits = null!, techPoints = null!, heroesLevel = null!, level = null!, levelsGained = null!; // set in Build
    private Toggle justWon = null!, showsMissions = null!;
    private OfferRewardClaimSequence? rewards;
    /// <summary>
    /// Null while no outcome is open.
    /// </summary>
    private MissionOutcomeControllerScript? outcome;

    public override string Title => "Screens";

    /// <summary>The level of the selected hero.</summary>
    private static int KnownLevel => Game.GetHeroesManager().GetHeroData(Game.GetHeroesManager().GetSelectedHeroKey()).level;

    /// <summary>
    /// Three columns with a gap between them; the last argument is the height of the first line
    /// above the panel's center.
    /// </summary>
    public override void Build(RectTransform area)
    {
        var (width, height) = ((area.SizeDelta.X - 2 * Gap) / 3, area.SizeDelta.Y);
        BuildMap(Widgets.Panel(area, "Campaign map", -width - Gap, 0, width, height), width, height / 2 - 90);
        BuildOutcome(Widgets.Panel(area, "End of a stage", 0, 0, width, height), width, height / 2 - 90);
        BuildDialogs(Widgets.Panel(area, "Rewards and dialogs", width + Gap, 0, width, height), width, height / 2 - 80);
    }

    public override void Refresh()
    {
        ShowSliders();
        showChoices.ForEach(static show => show());
    }

    /// <summary>
    /// The three answers do the same, since there is no battle to go on with or to repeat.
    /// </summary>
    void MissionOutcomeHandler.Continue() => CloseOutcome();

    void MissionOutcomeHandler.TryAgain() => CloseOutcome();

    void MissionOutcomeHandler.Surrender() => CloseOutcome();

    private void BuildMap(Component panel, float width, float top)
    {
        stagesWon = AddSlider(panel, "Stages won: {0}", top, width, Game.GetStagesManager().GetCampaignDefinition().GetStagesCount(), 3);
        Widgets.Label(panel, "The last one just now", 16, -30, top - Row, width - 110, 30).Style.Align = TextAlign.Left;
        justWon = Widgets.Toggle(panel, isOn: true, width / 2 - 60, top - Row);
        Widgets.Label(panel, "Missions that aren't there yet", 16, -30, top - 2 * Row, width - 110, 30).Style.Align = TextAlign.Left;
        // Starts switched on if stages are still revealed from an earlier visit. The set is
        // static, so it outlasts this page when the map scene is loaded.
        showsMissions = Widgets.Toggle(panel, unhidden.Count > 0, width / 2 - 60, top - 2 * Row);
        // PaidFor cuts the number down to the stages that exist, so the sliders end at what the
        // whole campaign pays.
        var (allCredits, allTechPoints) = PaidFor(int.MaxValue);
        credits = AddSlider(panel, "Credits: {0}", top - 3 * Row, width, allCredits, 0);
        techPoints = AddSlider(panel, "Tech points: {0}", top - 4 * Row, width, allTechPoints, 0);
        stagesWon.Changed.Add(_ => ShowWhatStagesPay());
        // Called once by hand for the starting value. Both wallet sliders must exist by now,
        // because it sets them.
        ShowWhatStagesPay();
        heroesLevel = AddSlider(panel, "Heroes' level: {0}", top - 5 * Row, width, Game.GetHeroesManager().GetMaxHeroLevel(), KnownLevel);
        AddButton(panel, "Open the map", Tone.Green, 0, top - 6 * Row - 10, width - 60, 52, OpenMap);
    }

    /// <summary>Sets what a player has who hasn't spent anything. The amounts can then be changed.</summary>
    private void ShowWhatStagesPay()
    {
        (credits.Value, techPoints.Value) = PaidFor(CountOf(stagesWon));
        ShowSliders();
    }

    /// <summary>
    /// Adds up the pay of the first stages in campaign order: 3 victories give the sum of stages 1
    /// to 3, and 0 gives nothing.
    /// </summary>
    private static (int Credits, int TechPoints) PaidFor(int victories)
    {
        var campaign = Game.GetStagesManager().GetCampaignDefinition();
        var won = Enumerable.Range(1, Math.Min(victories, campaign.GetStagesCount())).Select(campaign.GetStageDefinitionByNumber).ToList();
        return (won.Sum(static stage => stage.credits), won.Sum(static stage => stage.techpoints));
    }

    private void BuildOutcome(Component panel, float width, float top)
    {
        // AddChoice moves on by the button's width plus 6, so four of these steps fill the panel's
        // width less 60.
        var button = (width - 60) / 4 - 6;
        showChoices.Add(AddChoice(panel, Enum.GetValues<GameDifficulty>(), -width / 2 + 30 + button / 2, top, button,
            static () => GameQuality.GameDifficulty, StagesPage.Choose));
        level = AddSlider(panel, "Hero's level: {0}", top - Row, width, Game.GetHeroesManager().GetMaxHeroLevel(), 3);
        levelsGained = AddSlider(panel, "Levels gained: {0}", top - 2 * Row, width, 4, 1);
        AddButton(panel, "Victory", Tone.Green, -width / 4 + 12, top - 3 * Row - 10, width / 2 - 36, 52, () => ShowOutcome(isWon: true));
        AddButton(panel, "Defeat", Tone.Red, width / 4 - 12, top - 3 * Row - 10, width / 2 - 36, 52, () => ShowOutcome(isWon: false));
    }

    private void BuildDialogs(Component panel, float width, float top)
    {
        const float height = 42;
        var place = 0;
        foreach (var (name, given) in RewardTrials.All) Add(name, Tone.Gold, () => GetRewards().ShowClaimOfferRewards(given));
        // Rounds up to an even place, so the dialogs start on a new line: 5 becomes 6, 4 stays.
        place += place % 2;
        foreach (var (name, open) in DialogTrials.All.Concat(DialogTrials.Others)) Add(name, Tone.Blue, open);
        Add("What about", Tone.Blue, static () => Assets.LoadTemplate("developer/windows/contact")!.Instantiate().Get<ContactUsViewScript>()!.Show(static () => { }));

        // Fills two columns from left to right. Place 3 goes to the right column, one line (46)
        // down. The column is worked out before place++ in the next argument, so both use the same
        // place. These are plain buttons: nothing is saved after a click.
        void Add(string name, Tone tone, Action open) =>
            Widgets.Button(panel, name, tone, (place % 2 - 0.5f) * (width / 2 - 22), top - place++ / 2 * (height + 4), width / 2 - 28, height)
                .Clicked.Add(open);
    }

    /// <summary>
    /// Adds a label on the left and a slider on the right, and registers them so that ShowSliders
    /// can fill in the label.
    /// </summary>
    private Slider AddSlider(Component panel, string format, float y, float width, float max, float value)
    {
        var text = Widgets.Label(panel, "", 16, -width / 4 + 6, y, width / 2 - 48, 30);
        text.Style.Align = TextAlign.Left;
        var slider = Widgets.Slider(panel, Tone.Blue, max, value, width / 4 - 18, y, width / 2 - 36);
        slider.Changed.Add(_ => ShowSliders());
        sliders.Add((slider, text, format));
        return slider;
    }

    private void ShowSliders() =>
        sliders.ForEach(static entry => entry.Text.Text = string.Format(CultureInfo.InvariantCulture, entry.Format, CountOf(entry.Slider)));

    /// <summary>
    /// Labels and actions both read sliders through this, so the number shown is the number used.
    /// Halves go to the even neighbor: 2.5 gives 2.
    /// </summary>
    private static int CountOf(Slider slider) => (int)MathF.Round(slider.Value);

    /// <summary>Sets the progress as if the player had won exactly this many stages in order.</summary>
    private void OpenMap()
    {
        var stages = Game.GetStagesManager();
        var campaign = stages.GetCampaignDefinition();
        var count = CountOf(stagesWon);
        for (var number = 1; number <= campaign.GetStagesCount(); number++)
        {
            var stage = campaign.GetStageDefinitionByNumber(number);
            // Stages are removed even if they are to be won, so that each one is completed afresh
            // and earlier results don't remain.
            stages.GetStagesProgress().GetStages().Remove(stage.stageId);
            if (number > count) continue;
            stages.CompleteStage(stage);
            // With 3 victories and the switch on, stages 1 and 2 are marked as shown and stage 3
            // isn't, so its completion still counts as new on the map.
            if (number < count || !justWon.IsOn) stages.MarkStageCompletedAnimationAsShown(stage.stageId);
        }
        var progress = stages.GetStagesProgress();
        // Has to follow the loop above: a special mission loses its progress if the stage that it
        // depends on is no longer won.
        foreach (var mission in stages.GetStageDefinitions().Values)
            if (mission.specialMission && !progress.IsCompleted(mission.dependencyStageId)) progress.GetStages().Remove(mission.stageId);
        // Left alone if the slider matches the selected hero's level, since training would set
        // back the experience and skill points of the heroes. Level 0 counts as 1.
        if (CountOf(heroesLevel) != KnownLevel) TrainHeroes(Math.Max(CountOf(heroesLevel), 1));
        ShowMissions(showsMissions.IsOn);
        // Set after the stages, so that the sliders decide the final amounts.
        var wallet = Game.GetCurrentSavegame().GetSavegameCurrency();
        (wallet.credits, wallet.techpoints) = (CountOf(credits), CountOf(techPoints));
        LoadingSceneScript.LoadScene(LoadingSceneScript.MAP_SCENE_NAME);
    }

    /// <summary>Trains all heroes that have joined. Their skill points are still unspent.</summary>
    private static void TrainHeroes(int level)
    {
        // Comes after OpenMap has set the stages and before the loop, which only reaches heroes
        // that are in the savegame.
        Game.GetHeroesManager().CheckUnlockedHeroes();
        foreach (var hero in Game.GetCurrentSavegame().GetHeroesData())
        {
            (hero.level, hero.xp) = (level, 0);
            hero.ResetSkillPoints();
        }
    }

    /// <summary>
    /// Changes the loaded definitions themselves. Stages revealed here are remembered in the set,
    /// and switching off hides only those again, so stages that were visible anyway stay visible.
    /// For a newly revealed stage, Add returns true and hidden becomes false.
    /// </summary>
    private static void ShowMissions(bool shown)
    {
        foreach (var stage in Game.GetStagesManager().GetStageDefinitions().Values)
            if (shown && stage.hidden) stage.hidden = !unhidden.Add(stage);
            else if (!shown && unhidden.Remove(stage)) stage.hidden = true;
    }

    private void ShowOutcome(bool isWon)
    {
        CloseOutcome();
        var reached = Math.Max(CountOf(level), 1);
        // Example amounts for the display; a defeat shows none.
        var (credits, techPoints) = isWon ? (450, 3) : (0, 0);
        var status = WindowTrials.GetStatus(isWon, Game.GetHeroesManager().GetSelectedHeroKey(), reached, CountOf(levelsGained), credits, techPoints);
        outcome = Assets.LoadTemplate("hud/MissionOutcome")!.Instantiate().Get<MissionOutcomeControllerScript>()!;
        outcome.Show(status, this);
    }

    /// <summary>
    /// Also called before a new outcome is opened, so there is at most one. Clearing the field
    /// makes a second call harmless.
    /// </summary>
    private void CloseOutcome()
    {
        if (outcome == null) return;
        outcome.Close();
        outcome.Object.Destroy();
        outcome = null;
    }

    /// <summary>
    /// Created and configured at the first use, then kept for later rewards.
    /// </summary>
    private OfferRewardClaimSequence GetRewards()
    {
        if (rewards != null) return rewards;
        rewards = Assets.LoadTemplate("rewards/claim")!.Instantiate().Get<OfferRewardClaimSequence>()!;
        rewards.Configure(Game);
        return rewards;
    }
}
