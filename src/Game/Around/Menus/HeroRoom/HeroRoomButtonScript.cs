using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The button on the map that opens the hero room. It shows the face of the selected hero and his number of skill points.</summary>
public sealed class HeroRoomButtonScript : Component, LevelSelectHudElement
{
    private const int Unknown = -1;

    /// <summary>In the badge, which appears as long as he has any.</summary>
    public LocalizedUITextScript levelText = null!;
    public NamedImage portrait = null!;

    private HeroesManager heroesManager = null!;
    private HeroRoomData hero;
    private string? selectedHeroKey;
    private int currentSkillpoints = Unknown;

    /// <summary>The hero may have gained skill points in a stage.</summary>
    public void OnShowStarted()
    {
        if (selectedHeroKey != null) hero = heroesManager.GetHeroRoomData(selectedHeroKey);
    }

    protected override void OnCreate() => heroesManager = GameManager.GetInstance().GetHeroesManager();

    protected override void OnLateFrame()
    {
        if (heroesManager.GetSelectedHeroKey() is var selected && selected != selectedHeroKey) ShowHero(selected);
        if (hero.skillpoints == currentSkillpoints) return;
        currentSkillpoints = hero.skillpoints;
        levelText.SetText($"{currentSkillpoints}");
        levelText.Object.SetActive(currentSkillpoints > 0);
    }

    private void ShowHero(string heroKey)
    {
        selectedHeroKey = heroKey;
        hero = heroesManager.GetHeroRoomData(heroKey);
        if (SharedViewDataScript.GetViewData(heroKey) is { } look) portrait.Show(look.heroButtonPortrait);
    }
}
