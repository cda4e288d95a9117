/*
 * Lists the achievements in a scrolling panel, one row per definition, with buttons that complete
 * or claim them. Build creates the rows once and keeps their label and buttons in a list; Refresh
 * then fills in text and button states from the game's current data. Clicks go through the
 * inherited AddButton, which saves and raises Changed, so the actions here only change the game's
 * state. Two more buttons hand the achievements to file generators.
 */
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>
/// All awards. The page can complete them to show their banners, collect their rewards, and write them to the data folder for other
/// platforms.
/// </summary>
internal sealed class AchievementsPage : ProgressPage
{
    private const float RowHeight = 64;

    private readonly List<Row> rows = [];

    public override string Title => "Achievements";

    public override void Build(RectTransform area)
    {
        var (width, height) = (area.SizeDelta.X, area.SizeDelta.Y);
        var definitions = Game.GetAchievements().GetDefinitions();
        var panel = Widgets.Panel(area, "Achievements", 0, 0, width, height);
        AddButton(panel, "For Google", Tone.Blue, width / 2 - 240, height / 2 - 22, 140, 34, static () => new AchievementsGoogleFileGenerator().GenerateFile(All()));
        AddButton(panel, "For Steam", Tone.Blue, width / 2 - 90, height / 2 - 22, 140, 34, static () => new AchievementsSteamFileGenerator().GenerateFile(All()));
        // The extra 12 leave 6 above the first row and 6 below the last.
        var content = Widgets.List(panel, 0, -22, width - 24, height - 68, definitions.Count * RowHeight + 12).Content;
        for (var i = 0; i < definitions.Count; i++)
        {
            var row = Widgets.Box(content, definitions[i].id, 0, 0, 0, 0);
            // Rows hang from the top center of the list: row 0 at -6, row 2 at -6 - 2 * 64 = -134.
            row.Pin(new(0.5f, 1), new(0, -6 - i * RowHeight), new(width - 48, RowHeight));
            AddAchievement(row, definitions[i], width - 48);
        }
    }

    public override void Refresh()
    {
        foreach (var row in rows)
        {
            // Looked up again by id at each refresh, so a row keeps no achievement object that
            // could be outdated.
            var achievement = Game.GetAchievements().GetAchievement(row.Id)!;
            var definition = achievement.AchievementDefinition;
            var key = definition.GetLocalizationKey();
            row.Text.Text = $"{Localization.GetLocalizedString(key + "_NAME")}   {achievement.Current} of {definition.GetTotal()}";
            row.Complete.Interactable = !achievement.IsCompleted();
            // Claim is open only between completion and collection, so a reward can't be claimed
            // twice from here.
            row.Claim.Interactable = achievement.IsCompleted() && achievement.State.stateType != AchievementStateType.Collected;
        }
    }

    /// <summary>
    /// Keeps the order of the definitions, and expects an achievement for each of them.
    /// </summary>
    private static List<IAchievement> All() =>
        [.. Game.GetAchievements().GetDefinitions().Select(static definition => Game.GetAchievements().GetAchievement(definition.id)!)];

    private void AddAchievement(RectTransform row, AchievementDefinition definition, float width)
    {
        var (left, right) = (-width / 2, width / 2);
        Widgets.Image(row, NamedImage.Find(definition.iconName), left + 36, 0, 60, 60);
        var text = Widgets.Label(row, "", 16, left + 330, 0, 500, RowHeight);
        text.Style.Align = TextAlign.Left;
        var complete = AddButton(row, "Complete", Tone.Green, right - 290, 0, 130, 40, () => Game.GetAchievements().GetAchievement(definition.id)!.Complete());
        var claim = AddButton(row, "Claim", Tone.Gold, right - 140, 0, 130, 40, () => Claim(definition));
        rows.Add(new Row(definition.id, text, complete, claim));
    }

    /// <summary>
    /// Marks the achievement as collected, then pays its rewards one by one. Reward types other
    /// than credits and tech points pay nothing here. The button's wrapper saves afterwards.
    /// </summary>
    private void Claim(AchievementDefinition definition)
    {
        Game.GetAchievements().GetAchievement(definition.id)!.Collect();
        foreach (var reward in definition.rewards)
        {
            if (reward.rewardType == AchievementRewardType.Credits) Game.GetCurrency().AddCredits(reward.Count);
            else if (reward.rewardType == AchievementRewardType.TechPoints) Game.GetCurrency().AddTechpoints(reward.Count, gained: true);
        }
    }

    private sealed record Row(string Id, Label Text, Button Complete, Button Claim);
}
