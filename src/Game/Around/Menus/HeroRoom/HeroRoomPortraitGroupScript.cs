using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>Displays a large picture of one hero.</summary>
public abstract class HeroRoomPortraitGroupScript : Component
{
    protected HeroesManager heroesManager = null!; // both are set in Init
    protected string heroKey = "";

    public virtual void Init(HeroRoomControllerScript controller)
    {
        heroesManager = controller.HeroesManager;
        UpdatePortrait(controller.GetSelectedHeroKey());
    }

    public virtual void LoadPortraitData() { }

    public virtual void ShowPortrait() { }

    /// <summary>Called when he is selected.</summary>
    public virtual void SelectHero() { }

    public virtual void UpdatePortrait(string key)
    {
        heroKey = key;
        LoadPortraitData();
        ShowPortrait();
    }
}
