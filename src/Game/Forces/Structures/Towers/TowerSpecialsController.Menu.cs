using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Structures;

// The information for the tower's menu.
public partial class TowerSpecialsController
{
    /// <summary>The icons of the specials, in their order.</summary>
    [NameOf("sprite")] public List<string> quickMenuSpriteNames = [];

    /// <summary>The specials that are only used against enemies on the ground.</summary>
    public List<int> groundSpecials = [];

    private TowerType towerType = TowerType.OTHER;

    public bool IsLocked(int special) =>
        specials[special].locked || Player is { Exists: true } owner && !owner.IsUserActionEnabled(UserActions.UPGRADES_TOWER_SPECIAL);

    public bool IsDisabled(int special) =>
        GetLevel(special) >= GetMaxLevels(special) || Player is { Exists: true } owner && !owner.HasEnergy(GetPrice(special));

    public int GetPrice(int special) => specials[special].GetPrice();

    public virtual int GetLevel(int special) => specials[special].currentLevel;

    public int GetMaxLevels(int special) => specials[special].maxLevels;

    public bool CanHitFlyers(int special) => !groundSpecials.Contains(special);

    public string GetQuickMenuSprite(int special) => quickMenuSpriteNames[special];

    public string GetTooltipTitle(int special) => Localization.GetLocalizedString(GetTextKey(towerType, special, "TITLE"));

    /// <summary>For a bought special, describes the next level.</summary>
    public string GetTooltipDescription(int special) =>
        Localization.GetLocalizedString(GetTextKey(towerType, special, "DESCRIPTION", GetLevel(special) > 0 ? "UPGRADE_" : ""));

    public string GetTooltipFlavour(int special) => Localization.GetLocalizedString(GetTextKey(towerType, special, "FLAVOUR"));

    /// <summary>The keys of all texts that a special needs.</summary>
    public static string[] GetTextKeys(TowerType towerType, int special) =>
    [
        GetTextKey(towerType, special, "TITLE"), GetTextKey(towerType, special, "DESCRIPTION"),
        GetTextKey(towerType, special, "DESCRIPTION", "UPGRADE_"), GetTextKey(towerType, special, "FLAVOUR"),
    ];

    private static string GetTextKey(TowerType towerType, int special, string part, string upgrade = "") =>
        $"TOOLTIP_ARMY_TOWER_SPECIAL_{upgrade}{towerType}_{special}_{part}";
}
