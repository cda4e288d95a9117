using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Toolbox;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>Opens the windows of a battle: the outcome with different results and heroes, the options, and rewards.</summary>
internal sealed class WindowTrials : Component
{
    private const int ButtonsInRow = 3, MaxXP = 900;

    public Template rewardClaim = null!;

    private Canvas canvas = null!;
    private int count;

    /// <summary>Creates a status in which the hero has gained this many levels, from half a bar to a fifth of one.</summary>
    public static MissionStatus GetStatus(bool won, string hero, int level, int levelsGained, int credits, int techPoints)
    {
        var steps = new List<HeroXpGainedInfo>();
        for (var i = 0; i <= levelsGained; i++)
        {
            var reached = i < levelsGained ? MaxXP : MaxXP * (i == 0 ? 4 : 1) / 5;
            steps.Add(new() { level = level + i, initialXP = i == 0 ? MaxXP / 2 : 0, finalXP = reached, maxLevelXP = MaxXP });
        }

        return new MissionStatusImplementation
        {
            successful = won, selectedHero = hero, heroXpGainedInfo = steps, heroXPGained = steps.Sum(static step => step.finalXP - step.initialXP),
            heroXP = steps[^1].finalXP, credits = credits, techPoints = techPoints,
        };
    }

    protected override void OnStart()
    {
        canvas = Widgets.Canvas("Trials");
        Add("Victory", () => Show(GetStatus(won: true, "hero_marine", 7, levelsGained: 0, 450, 3)));
        Add("Two levels", () => Show(GetStatus(won: true, "hero_shatra", 3, levelsGained: 2, 1200, 90)));
        Add("Best victory", () => Show(GetStatus(won: true, "hero_mecha", 1, levelsGained: 1, 100, 60), GameDifficulty.Impossible));
        Add("Defeat", () => Show(GetStatus(won: false, "hero_marine", 7, levelsGained: 0, 0, 0)));
        Add("Paid defeat", () => Show(GetStatus(won: false, "hero_dr_dirad", 7, levelsGained: 1, 40, 12)));
        Add("Options").Object.Add<NewObjectivesScreenButtonBehaviour>();
        Add("Left window", () => GameSceneScript.GetInstance().ShowSuperPause());
        var rewards = rewardClaim.Instantiate().Get<OfferRewardClaimSequence>()!;
        rewards.Configure(GameManager.GetInstance());
        foreach (var (name, given) in RewardTrials.All) Add(name, () => rewards.ShowClaimOfferRewards(given));
    }

    private static void Show(MissionStatus status, GameDifficulty difficulty = GameDifficulty.Normal)
    {
        GameQuality.GameDifficulty = difficulty;
        GameSceneScript.GetInstance().ShowMissionOutcome(status);
    }

    private void Add(string text, Action press) => Add(text).Clicked.Add(press);

    private Button Add(string text)
    {
        var (column, row) = (count % ButtonsInRow, count++ / ButtonsInRow);
        return Widgets.Button(canvas, text, Tone.Grey, (column - 1) * 250, 190 - row * 90, 230, 70);
    }
}
