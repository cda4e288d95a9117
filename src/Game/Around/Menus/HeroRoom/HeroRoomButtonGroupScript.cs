using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The faces of all heroes.</summary>
public interface HeroRoomButtonGroupScript
{
    void LoadDataAndCreate();
    void LoadHeroButtonsData(List<HeroRoomData> heroes);
    void CreateHeroButtons(List<HeroRoomData> heroes);
    void UpdateButtons(bool flashHighlighted, bool snapToSelected);
}
