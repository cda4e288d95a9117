using Quellmarch.Workshop.Effects.Kinds;

namespace Quellmarch.Workshop.Effects;

/// <summary>Every effect of the game, by sheet. Marks on the ground have their own sheet; a battle only shows some of the other sheets.</summary>
public static class EffectBook
{
    private static readonly Effect[] enemies = [.. Deaths.Enemies, .. EnemyEffects.All, .. FellwrightEffects.All, .. Rays.Enemies];

    private static readonly Effect[] raads = [.. RaadInfantryEffects.All, .. RaadWeaponEffects.All, .. RaadTravel.All];

    public static IReadOnlyList<EffectPictures> Sources { get; } =
    [
        new("marks", [.. Marks.All, .. AimMarks.All, .. GoalMarks.All, .. Decals.All]),
        new("effects", [.. Explosions.All, .. Shots.All, .. Rays.Army, .. Elements.All, .. Deaths.Army]),
        new("effects_army", [.. Aids.All, .. Travel.All, .. HeroEffects.All, .. HeroTraces.All]),
        new("effects_squads", [.. Capsules.All, .. SquadEffects.All, .. MechaEffects.All, .. MasterEffects.All, .. Meteorites.All, .. Lights.All]),
        new("effects_fellwright", [.. enemies.Where(IsInsects)]),
        new("effects_others", [.. enemies.Where(static effect => !IsInsects(effect))]),
        new("effects_powers", [.. Devices.All, .. Drops.All, .. PowerDevices.All]),

        // Like a hero's effects, these are with the figures that need them.
        new("figures_peripheral", PeripheralEffects.All),
        new("structures_peripheral", PeripheralWorks.All),
        new("figures_peripheral", ShockerEffects.All),
        new("figures_peripheral", OculusEffects.All),
        new("figures_peripheral", SupressorEffects.All),
        new("figures_peripheral", ClerkZeroFire.All),
        new("figures_peripheral", OverseerEffects.All),
        new("figures_peripheral", ClerkZeroStaff.All),
        new("structures_peripheral", ClerkZeroStation.All),

        // Few stages have every kind of Raad, so what only one kind can do is on a separate sheet.
        .. raads.GroupBy(SheetOfRaad).Select(static sheet => new EffectPictures(sheet.Key, [.. sheet])),
        new("karst_raad", [.. KarstCharges.All, .. KarstBombs.All, .. KarstEmitters.All, .. KarstMissiles.All, .. KarstWarnings.All]),
        new("parking_raad", [.. SeismicEffects.All, Marks.StrikeWarning]), // only falls on that yard

        // Separate from the boss himself, because all parts of a puppet must be on one texture.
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

        // A hero's own effects are on his sheet, which only battles with him load.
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
