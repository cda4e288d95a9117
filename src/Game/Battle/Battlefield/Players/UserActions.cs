namespace Quellmarch.Battlefield;

/// <summary>The types of things that a stage can allow the player to use.</summary>
public static class UserActions
{
    public const string STRUCTURES_ADDON_RADAR = "structure_addon_radar";
    public const string STRUCTURES_ADDON_SHIELD = "structure_addon_shield";
    public const string STRUCTURES_TOWER_HOLDER = "structure_tower_holder";
    public const string UPGRADES_UPGRADE_SQUAD = "upgrades_upgrade_squad";
    public const string UPGRADES_UPGRADE_TOWER = "upgrades_upgrade_tower";
    public const string UPGRADES_TOWER_SPECIAL = "upgrades_tower_special";
    public const string PLAYER_SPAWN_SQUAD = "spawn_squad";
    public const string PLAYER_UPGRADE_REFINERY = "structure_upgrade_refinery";
}
