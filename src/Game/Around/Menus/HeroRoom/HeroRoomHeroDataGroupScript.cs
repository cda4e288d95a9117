using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>Displays the progress of one hero.</summary>
public abstract class HeroRoomHeroDataGroupScript : Component
{
    protected HeroesManager heroesManager = null!; // both are set in Init
    protected string heroKey = "";

    public virtual void Init(HeroRoomControllerScript controller)
    {
        heroesManager = controller.HeroesManager;
        UpdateData(controller.GetSelectedHeroKey());
    }

    public virtual void LoadData() { }

    public virtual void ShowData() { }

    public virtual void UpdateData(string key)
    {
        heroKey = key;
        LoadData();
        ShowData();
    }
}
