using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>The outcome of a battle, with different results and heroes, and the hero's card alone.</summary>
internal sealed class MissionOutcomeTestSceneScript : Component, MissionOutcomeHandler
{
    private static readonly string[] heroes = ["hero_marine", "hero_power_girl", "hero_mecha"];

    public SceneObject missionOutcomeObject = null!, heroRewardParent = null!;

    /// <summary>Has a <see cref="HeroRewardView"/>.</summary>
    public Template heroRewardViewTemplate = null!;

    // A shrinking bar can't occur in a battle.
    private readonly MissionStatusImplementation heroRewardMissionStatusTest = new()
    {
        successful = false, selectedHero = HeroesConstants.HeroMarineKey, heroXP = 120, credits = 100, techPoints = 15,
        heroXpGainedInfo = [new() { level = 1, initialXP = 10, finalXP = 5, maxLevelXP = 1000 }],
    };

    private MissionOutcome missionOutcome = null!;
    private SceneObject? heroLastRewardObject;

    void MissionOutcomeHandler.Continue() => Close();

    void MissionOutcomeHandler.TryAgain() => Close();

    void MissionOutcomeHandler.Surrender() => Close();

    protected override void OnStart()
    {
        missionOutcome = missionOutcomeObject.Get<MissionOutcome>()!;
        missionOutcome.Close();
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "victory, with a level gained", () => Show(new()
        {
            selectedHero = GetRandomHeroKey(), credits = 250, techPoints = 50, heroXP = 550, heroXPGained = 100,
            heroXpGainedInfo = [Step(2, 20, 500), Step(3, 0, 500)],
        }));
        keys.Released(Key.Alpha2, "victory, within a level", () => Show(new()
        {
            selectedHero = GetRandomHeroKey(), credits = 300, techPoints = 60, heroXP = 1350, heroXpGainedInfo = [Step(3, 0, 700)],
        }));
        keys.Released(Key.Alpha3, "victory, on the last level", () => Show(new()
        {
            selectedHero = GetRandomHeroKey(), credits = 500, techPoints = 0, heroXP = 1900, heroXpGainedInfo = [Step(10, 10, 1000)],
        }));
        keys.Released(Key.Alpha4, "defeat", () => Show(heroRewardMissionStatusTest));
        keys.Released(Key.Alpha5, "the hero's card", ShowCard);
    }

    private static string GetRandomHeroKey() => heroes[Rng.Range(0, heroes.Length)];

    private static HeroXpGainedInfo Step(int level, int from, int to) => new() { level = level, initialXP = from, finalXP = to, maxLevelXP = 1000 };

    private void Show(MissionStatusImplementation status)
    {
        GameSceneScript.HideHud();
        missionOutcome.Show(status, this);
    }

    private void Close()
    {
        GameSceneScript.ShowHud();
        missionOutcome.Close();
    }

    private void ShowCard()
    {
        if (heroLastRewardObject != null) heroLastRewardObject.DestroyNow();
        heroLastRewardObject = heroRewardViewTemplate.Instantiate(heroRewardParent);
        heroLastRewardObject.Get<HeroRewardView>()!.ShowReward(heroRewardMissionStatusTest);
    }
}
