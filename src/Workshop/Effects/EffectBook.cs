using Quellmarch.Workshop.Effects.Kinds;

namespace Quellmarch.Workshop.Effects;

/// <summary>Every effect of the game, by sheet. What lies on the ground has a sheet of its own; above it a battle shows some of the others.</summary>
public static class EffectBook
{
    private static readonly Effect[] Enemies = [.. Deaths.Enemies, .. EnemyEffects.All, .. FellwrightEffects.All, .. Rays.Enemies];

    private static readonly Effect[] Raads = [.. RaadInfantryEffects.All, .. RaadWeaponEffects.All, .. RaadTravel.All];

    public static IReadOnlyList<EffectPictures> Sources { get; } =
    [
        new("marks", [.. Marks.All, .. AimMarks.All, .. GoalMarks.All, .. Decals.All]),
        new("effects", [.. Explosions.All, .. Shots.All, .. Rays.Army, .. Elements.All, .. Deaths.Army]),
        new("effects_army", [.. Aids.All, .. Travel.All, .. HeroEffects.All, .. HeroTraces.All]),
        new("effects_squads", [.. Capsules.All, .. SquadEffects.All, .. MechaEffects.All, .. MasterEffects.All, .. Meteorites.All, .. Lights.All]),
        new("effects_fellwright", [.. Enemies.Where(IsInsects)]),
        new("effects_others", [.. Enemies.Where(static effect => !IsInsects(effect))]),
        new("effects_powers", [.. Devices.All, .. Drops.All, .. PowerDevices.All]),

        // As a hero's, with the figures that need them.
        new("figures_peripheral", PeripheralEffects.All),
        new("structures_peripheral", PeripheralWorks.All),
        new("figures_peripheral", ShockerEffects.All),
        new("figures_peripheral", OculusEffects.All),
        new("figures_peripheral", SupressorEffects.All),
        new("figures_peripheral", ClerkZeroFire.All),
        new("figures_peripheral", OverseerEffects.All),
        new("figures_peripheral", ClerkZeroStaff.All),
        new("structures_peripheral", ClerkZeroStation.All),

        // Few stages have all kinds of Raad: each loads only what its own can do.
        .. Raads.GroupBy(SheetOfRaad).Select(static sheet => new EffectPictures(sheet.Key, [.. sheet])),
        new("karst_raad", [.. KarstCharges.All, .. KarstBombs.All, .. KarstEmitters.All, .. KarstMissiles.All]),
        new("parking_raad", SeismicEffects.All),

        // Apart from the boss himself: a puppet's parts must lie on one texture.
        new("old_grumble_fellwright", GrumbleEffects.All),
        new("old_grumble_fellwright", GrumbleCrystals.All),
        new("old_grumble_fellwright", GrumbleHands.All),

        new("barriers", BarrierBeams.All),
        new("traps_peripheral", TrapEffects.All),
        new("tentacles_peripheral", TentacleEffects.All),
        new("hacker_peripheral", HackedLight.All),
        new("monk_peripheral", TesseraFloors.Sanctuary),
        new("rails_peripheral", TesseraFloors.Lines),
        new("plants_raad", PlantBursts.All),
        new("ice_raad", IceBlocks.All),
        new("snowballs_raad", Snowballs.All),
        new("storm_raad", StormEffects.All),

        // A hero's own lie on his sheet, which only battles with him load.
        new("figures_hero_gunslinger", GunslingerEffects.All),
        new("figures_hero_mercenary", MercenaryEffects.All),
        new("figures_hero_drdirad", DrDiradEffects.All),
        new("figures_hero_zudarud", ZudArudEffects.All),
        new("figures_hero_duzevu", DuzevuEffects.All),
        new("figures_hero_paragon", ParagonEffects.All),
        new("figures_hero_power_girl", PowerGirlEffects.All),
        new("figures_hero_shatra", ShatraEffects.All),
        new("figures_hero_sparas", SparasEffects.All),
        new("figures_hero_tank", TankEffects.All),
        new("figures_hero_spaceship", SpaceshipEffects.All),
        new("figures_hero_rizerar", RizerarEffects.All),
    ];

    private static bool IsInsects(Effect effect) => effect.Name.Contains("fellwright");

    private static string SheetOfRaad(Effect effect) => effect.Name.Split('_')[1] switch
    {
        "dome" => "gyrodrome_raad",
        "stones" or "tremor" or "spikes" or "shell" or "vortex" or "gravity" => "geon_enforcer_raad",
        "quantum" or "blink" or "tear" => "tachyon_elite_raad",
        _ => "figures_raad",
    };
}
