using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>A different way to play a stage: with a given hero or none, with given upgrades, or without some units.</summary>
public sealed class StageModeConfiguration : DataAsset
{
    [NameOf("stage")] public string stageId = "";
    public MultisceneAsset? stage;

    public Hero hero;

    /// <summary>The hero's key, for <see cref="Hero.Custom"/>.</summary>
    public string heroCustom = "";
    public bool fixedHeroLevelEnabled;
    public int fixedHeroLevel;

    public Upgrades upgrades;

    /// <summary>The highest level of each upgrade with <see cref="Upgrades.All"/>; 0 for no limit.</summary>
    public int fixedUpgradesLevel;

    /// <summary>These levels have priority over the other settings.</summary>
    public List<UpgradeCustom> upgradesCustom = [];

    public List<UnitBlock> blockedUnits = [];

    /// <summary>The difficulty that the briefing shows.</summary>
    public int threatLevel;

    public enum Hero
    {
        Selected,
        None,
        Custom,
    }

    public enum Upgrades
    {
        Selected,
        None,
        Custom,
        All,
    }

    public enum UnitBlockType
    {
        SpecificUnit,
        UnitKind,
    }

    public sealed class UpgradeCustom
    {
        public string upgrade = "";
        public int level;
    }

    /// <summary>A unit that the player can't have, or a whole kind of unit: "Towers", "ArmyUnits", "Mechas" or "Masters".</summary>
    public sealed class UnitBlock
    {
        public string unit = "";
        public UnitBlockType blockType;
    }
}
