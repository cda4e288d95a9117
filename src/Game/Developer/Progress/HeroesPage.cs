using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Every hero with his level and his skills.</summary>
internal sealed class HeroesPage : ProgressPage
{
    private const float RowHeight = 46;

    private readonly List<Row> rows = [];

    public override string Title => "Heroes";

    public override void Build(RectTransform area)
    {
        var (width, height) = (area.SizeDelta.X, area.SizeDelta.Y);
        var heroes = Game.GetHeroesManager().GetHeroes();
        var content = Widgets.List(Widgets.Panel(area, "Heroes, and the levels of their first power, second power and body", 0, 0, width, height),
            0, -22, width - 24, height - 68, heroes.Count * RowHeight + 12).Content;
        for (var i = 0; i < heroes.Count; i++)
        {
            var row = Widgets.Box(content, heroes[i], 0, 0, 0, 0);
            row.Pin(new(0.5f, 1), new(0, -6 - i * RowHeight), new(width - 48, RowHeight));
            AddHero(row, heroes[i], width - 48);
        }
    }

    public override void Refresh()
    {
        var heroes = Game.GetHeroesManager();
        heroes.CheckUnlockedHeroes();
        var selected = heroes.GetSelectedHeroKey();
        foreach (var row in rows)
        {
            var hero = heroes.GetHeroRoomData(row.Key);
            row.Text.Text = hero.lockedByStage
                ? $"{hero.name}: joins at stage {hero.unlockedAtStage}"
                : $"{hero.name}: level {hero.level}, {hero.xp} experience, {hero.skillpoints} skill points";
            row.Text.Color = hero.lockedByStage ? Color.FromHex(0x8a96c0) : Color.White;
            row.Bar.Rect.AnchorMax = new(Math.Clamp(hero.xpBarValue, 0, 1), 1);
            row.Select.Object.SetActive(!hero.lockedByStage);
            row.Select.Interactable = row.Key != selected;
            row.Reset.Interactable = heroes.CanResetSkillPoints(row.Key);
            for (var skill = 0; skill < row.Skills.Length; skill++)
            {
                row.Skills[skill].Interactable = heroes.CanLevelUpSkill(row.Key, skill);
                row.Skills[skill].Object.GetInChildren<Label>()!.Text = $"{hero.skillLevels[skill]} +";
            }
        }
    }

    private void AddHero(RectTransform row, string key, float width)
    {
        var heroes = Game.GetHeroesManager();
        var (left, right) = (-width / 2, width / 2);
        var text = Widgets.Label(row, "", 16, left + 230, 0, 440, RowHeight);
        text.Style.Align = TextAlign.Left;
        var bar = Widgets.Bar(row, Tone.Blue, 0, left + 530, 0, 140, 20);
        var skills = new Button[HeroData.SkillsCount];
        for (var i = 0; i < skills.Length; i++)
        {
            var skill = i;
            skills[i] = AddButton(row, "+", Tone.Green, right - 500 + i * 82, 0, 76, 40, () => heroes.LevelUpSkill(key, skill));
        }
        var reset = AddButton(row, "Reset", Tone.Red, right - 220, 0, 110, 40, () => heroes.ResetSkillPoints(key));
        var select = AddButton(row, "Take", Tone.Blue, right - 80, 0, 130, 40, () => Game.GetCurrentSavegame().SetSelectedHero(key));
        select.Disabled.Sprite = Skin.Button(Tone.Gold);
        rows.Add(new Row(key, text, bar, skills, reset, select));
    }

    private sealed record Row(string Key, Label Text, Image Bar, Button[] Skills, Button Reset, Button Select);
}
