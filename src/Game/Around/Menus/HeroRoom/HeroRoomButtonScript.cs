using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The button on the map that opens the hero room. It shows the face of the selected hero.</summary>
public sealed class HeroRoomButtonScript : Component
{
    public NamedImage portrait = null!;

    private HeroesManager heroesManager = null!;
    private string? selectedHeroKey;

    protected override void OnCreate() => heroesManager = GameManager.GetInstance().GetHeroesManager();

    protected override void OnLateFrame()
    {
        if (heroesManager.GetSelectedHeroKey() is var selected && selected == selectedHeroKey) return;
        selectedHeroKey = selected;
        if (SharedViewDataScript.GetViewData(selected) is { } look) portrait.Show(look.heroButtonPortrait);
    }
}
