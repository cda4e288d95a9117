/*
 * Shows the progress of one achievement on a label, while one key advances it and another draws a
 * different one at random. OnCreate signs in and selects the first achievement, and OnFrame reads
 * whichever is selected, so the label follows both keys without being told.
 */
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>An award that makes progress. The player first signs in to a games platform, which is notified of it.</summary>
internal sealed class AchievementTestSceneController : BaseTestSceneScript
{
    public Label text = null!;

    private IAchievement achievement = null!;

    private static Achievements Achievements => GameManager.GetInstance().GetAchievements();

    protected override void OnCreate()
    {
        base.OnCreate();
        GameManager.GetInstance().GetSocialManager().Login();
        // Has to happen before the first frame, because OnFrame and the first key use the
        // achievement without a null check.
        Select(AchievementsIdentifiers.ACHIEVEMENT_COMPLETE_STAGE_1);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "one more", () => achievement.IncrementProgress(1));
        Keys.Released(Key.Alpha2, "another achievement", () =>
        {
            var all = Achievements.GetDefinitions();
            Select(all[Rng.Range(0, all.Count)].id);
        });
    }

    protected override void OnFrame() =>
        text.Text = $"{achievement.AchievementDefinition.id}: {achievement.Current} of {achievement.AchievementDefinition.GetTotal()}";

    private void Select(string id) => achievement = Achievements.GetAchievement(id)!;
}
