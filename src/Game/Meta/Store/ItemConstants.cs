namespace Quellmarch.Meta;

/// <summary>The keys of the powers that can be bought, and of the drop gun, which is free in every battle.</summary>
public static class ItemConstants
{
    public const string POWER_TURRET = "power_structure_minitower";
    public const string POWER_VOZOVADU_SURGE = "power_vozovadu_surge";
    public const string POWER_ORBITAL_STRIKE = "power_orbital_strike";
    public const string POWER_TITAN_DOOM = "power_titandoom";
    public const string POWER_MORTARBROS = "power_mortarbros";
    public const string POWER_PROXIMITY_BOLLARD = "power_proximity_bollard";
    public const string POWER_ACCUMULATOR = "power_accumulator";
    public const string POWER_REPLICANT_MINES = "power_replicant_mines";
    public const string POWER_FROSTBITE = "power_frostbite_bomb";
}
