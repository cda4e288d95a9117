namespace Quellmarch.Squads;

/// <summary>
/// A type of squad that the player can deploy. Its template and its settings define its properties. Rangers are called marines in templates
/// and text keys.
/// </summary>
/// <param name="Name">The name in its template and in the action that deploys it: "ArmyMarine".</param>
/// <param name="Text">A part of its text keys: "ARMY_MARINE".</param>
/// <param name="Icon">The icon on the buttons that convert a different squad to this type.</param>
public sealed record SquadKind(SquadType Type, SquadFamily Family, string Name, string Text, string Icon)
{
    /// <summary>In the order of the buttons.</summary>
    public static readonly IReadOnlyList<SquadKind> All =
    [
        new(SquadType.ARMY_RANGER, SquadFamily.ARMY, "ArmyMarine", "ARMY_MARINE", "quickmenu_units_icons_0001"),
        new(SquadType.ARMY_SNIPER, SquadFamily.ARMY, "ArmySniper", "ARMY_SNIPER", "quickmenu_units_icons_0002"),
        new(SquadType.ARMY_GUNNER, SquadFamily.ARMY, "ArmyGunner", "ARMY_GUNNER", "quickmenu_units_icons_0003"),
        new(SquadType.MECHA_FLAMEWALKER, SquadFamily.MECHA, "MechaFlamewalker", "MECHA_FLAMETHROWER", "quickmenu_units_icons_0004"),
        new(SquadType.MECHA_SHELLSTORM, SquadFamily.MECHA, "MechaShellstorm", "MECHA_SHELLSTORM", "quickmenu_units_icons_0005"),
        new(SquadType.MECHA_BRAWLER, SquadFamily.MECHA, "MechaBrawler", "MECHA_BRAWLER", "quickmenu_units_icons_0006"),
        new(SquadType.MASTER_GUARDIAN, SquadFamily.PSY, "MasterGuardian", "MASTER_GUARDIAN", "quickmenu_units_icons_0007"),
        new(SquadType.MASTER_DIPLOMAT, SquadFamily.PSY, "MasterDiplomat", "MASTER_DIPLOMAT", "quickmenu_units_icons_0009"),
        new(SquadType.MASTER_CHANNELLER, SquadFamily.PSY, "MasterChanneller", "MASTER_CHANNELLER", "quickmenu_units_icons_0008"),
    ];

    public string Template => $"{Name}Squad";

    /// <summary>Null if the player can't deploy this type.</summary>
    public static SquadKind? Find(SquadType type) => All.FirstOrDefault(kind => kind.Type == type);

    public static SquadKind[] Of(SquadFamily family) => [.. All.Where(kind => kind.Family == family)];
}
