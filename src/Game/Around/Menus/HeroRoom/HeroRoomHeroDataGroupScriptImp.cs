using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Shows the hero's name, level, experience and unspent skill points.</summary>
public sealed class HeroRoomHeroDataGroupScriptImp : HeroRoomHeroDataGroupScript
{
    [NameOf("sprite")] private const string PointsToSpend = "kit_badge_red", NoPoints = "kit_badge_grey";

    public Label levelText = null!, xpText = null!, skillpointText = null!;

    /// <summary>A quote about himself.</summary>
    public Label quoteText = null!;

    /// <summary>The background of the skill points; red if there are any.</summary>
    public NamedImage skillpointBadge = null!;

    public Image xpBar = null!;
    public LocalizedUITextScript heroNameText = null!;

    private HeroRoomData hero;

    public override void LoadData() => hero = heroesManager.GetHeroRoomData(heroKey);

    public override void ShowData()
    {
        skillpointText.Text = $"{hero.skillpoints}";
        skillpointBadge.Show(hero.skillpoints > 0 ? PointsToSpend : NoPoints);
        heroNameText.SetText(hero.name);
        levelText.Text = $"{hero.level}";
        quoteText.Text = hero.heroTexts[1];
        xpBar.FillAmount = hero.xpBarValue;
        xpText.Text = ExperienceText.Of(hero.level, hero.xp, hero.xpOfNextLevel);
    }
}
