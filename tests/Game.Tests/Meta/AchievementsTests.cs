using static Quellmarch.Meta.AchievementsIdentifiers;

namespace Quellmarch.Game.Tests.Meta;

public sealed class AchievementsTests : IAchievementObserver
{
    private readonly GameManager manager;
    private readonly Achievements achievements;
    private readonly List<string> told = [];

    public AchievementsTests()
    {
        GameLoop.Reset();
        manager = GameManager.GetInstance();
        achievements = manager.GetAchievements();
        achievements.RemoveObserver(SceneObject.Find("~AchievementsView")!.Get<IAchievementObserver>()!); // only the test is notified
        achievements.AddObserver(this);
    }

    void IAchievementObserver.NotifyAchievement(IAchievement achievement) => told.Add(achievement.AchievementDefinition.id);

    [Fact]
    public void Every_identifier_has_a_definition_in_the_order_of_the_window()
    {
        var identifiers = typeof(AchievementsIdentifiers).GetFields().Select(static field => (string)field.GetRawConstantValue()!);
        Assert.Equal(identifiers, achievements.GetDefinitions().Select(definition => definition.id));
        Assert.Equal(Enumerable.Range(0, 76), achievements.GetDefinitions().Select(definition => definition.order));
        Assert.Null(achievements.GetAchievement("NO_SUCH_DEED"));
    }

    [Fact]
    public void Each_part_counts_to_its_own_total_and_a_completed_one_stays_as_it_is()
    {
        var gems = achievements.GetAchievement(ACHIEVEMENT_FIND_GEM_STONES)!; // six steps of 1
        gems.IncrementProgress(2, 5);
        gems.IncrementProgress(9, 1);
        Assert.Equal([0, 0, 1, 0, 0, 1], gems.State.currents!);
        Assert.Equal(2f / 6, gems.Progress);
        gems.Complete();
        gems.IncrementProgress(-3);
        Assert.Equal((6, true, false), (gems.Current, gems.IsCompleted(), gems.IsNotified()));
        Assert.Equal([ACHIEVEMENT_FIND_GEM_STONES], told);

        var enemies = achievements.GetAchievement(ACHIEVEMENT_KILL_ENEMIES_1)!;
        enemies.SetProgress(300);
        Assert.Equal(250, enemies.Current);
    }

    [Fact]
    public void What_is_told_on_the_map_waits_for_it()
    {
        var won = achievements.GetAchievement(ACHIEVEMENT_FINISH_CAMPAIGN)!;
        won.Complete();
        Assert.Empty(told);
        achievements.CheckAllLocationAchievements(AchievementLocation.OnStageCompleted);
        won.Notified();
        achievements.CheckAllLocationAchievements(AchievementLocation.OnStageCompleted);
        Assert.Equal([ACHIEVEMENT_FINISH_CAMPAIGN], told);

        Assert.Equal(1, achievements.GetAchievementsToCollectCount());
        won.Collect();
        Assert.Equal(0, achievements.GetAchievementsToCollectCount());
    }

    [Fact]
    public void Only_what_must_happen_in_one_stage_starts_over_with_it()
    {
        var (timed, all) = (achievements.GetAchievement(ACHIEVEMENT_KILL_ENEMIES_IN_A_SHORT_TIME)!, achievements.GetAchievement(ACHIEVEMENT_KILL_ENEMIES_1)!);
        timed.IncrementProgress(3);
        all.IncrementProgress(3);
        achievements.ResetNoAccumulables();
        Assert.Equal((0, 3), (timed.Current, all.Current));
    }

    [Fact]
    public void It_follows_the_savegame_and_fits_what_an_older_game_stored()
    {
        var kept = achievements.GetAchievement(ACHIEVEMENT_FIND_GEM_STONES)!;
        kept.IncrementProgress(1);
        manager.GetSavegames().ClearSavegameProgress();
        Assert.Equal(0, kept.Current);

        var states = manager.GetCurrentSavegame().GetSavegameAchievements();
        states.SetAchievementState("FORGOTTEN", new AchievementState { stateType = AchievementStateType.Completed });
        states.SetAchievementState(ACHIEVEMENT_KILL_ENEMIES_1, new AchievementState { currents = [260, 7] });
        Assert.Equal(0, achievements.GetAchievementsToCollectCount());
        Assert.True(achievements.GetAchievement(ACHIEVEMENT_KILL_ENEMIES_1)!.IsCompleted());
        Assert.Equal([ACHIEVEMENT_KILL_ENEMIES_1], told);
    }

    [Theory]
    [InlineData(15, 0, 15)]
    [InlineData(15, 1, 20)]
    [InlineData(150, 1.5f, 230)]
    [InlineData(125, 1.2f, 150)]
    public void Rewards_are_paid_in_tens_rounded_up(int count, float multiplier, int paid) =>
        Assert.Equal(paid, new AchievementReward { count = count, multiplier = multiplier }.Count);
}
