namespace Quellmarch.Presentation;

/// <summary>
/// The positions of the muzzle and of the aim's origin on the pictures of a clip. The figures are drawn to match these points. For
/// the left side, callers mirror x; to get a screen position, they add z to y.
/// </summary>
public sealed class AnimationsMetadataProvider
{
    public static readonly string OFFSET_ATTACK = "attack";
    public static readonly string OFFSET_AIM = "aim";

    // These guns are drawn in 15 frames from down to up.

    private static readonly Vector2[] sniperAims =
    [
        new(-5.25f, -13.8f), new(-3.8f, -14.35f), new(-1.75f, -14.35f), new(3.6f, -12.3f), new(7.6f, -10.9f),
        new(10.25f, -8.05f), new(16.05f, -5.05f), new(16.6f, -0.2f), new(16.2f, 3.2f), new(16.3f, 6.55f),
        new(12.85f, 8.55f), new(9.55f, 9.7f), new(9.35f, 10.65f), new(5.9f, 11.3f), new(2.85f, 10.8f)
    ];

    private static readonly Vector2[] sniperMuzzles =
    [
        new(-5.25f, -13.8f), new(-3.8f, -14.35f), new(-1.75f, -14.35f), new(3.6f, -12.3f), new(7.6f, -10.9f),
        new(10.25f, -8.05f), new(16.05f, -5), new(16.6f, 0), new(16.2f, 3.2f), new(16.3f, 6.7f),
        new(12.85f, 8.55f), new(9.55f, 9.7f), new(9.35f, 10.7f), new(5.9f, 11.3f), new(2.85f, 10.8f)
    ];

    private static readonly Vector2[] mercenaryAims =
    [
        new(-5.35f, -21.9f), new(-2.6f, -21.55f), new(0.8f, -21.5f), new(7.7f, -19.45f), new(13.35f, -16.7f),
        new(19.55f, -12.6f), new(22.9f, -7.2f), new(26.7f, -0.3f), new(25.5f, 6.6f), new(25.7f, 14),
        new(21.35f, 18.15f), new(17.5f, 21.55f), new(13.7f, 23.25f), new(9.05f, 24.25f), new(4.25f, 24.6f)
    ];

    private static readonly Vector2[] suppressorMuzzles =
    [
        new(0, -17), new(6, -16), new(11, -15), new(14, -15), new(18, -12),
        new(22, -9), new(24, -4), new(28, 0), new(27, 5), new(24, 8),
        new(21, 12), new(19, 15), new(11, 18), new(5, 20), new(0, 21)
    ];

    private const string Upgraded = "_upgraded"; // drawn to match the same points

    private const string Marine = "heroMarine_", Officer = "heroOfficer_"; // they only differ in what they wear

    private static AnimationsMetadataProvider? instance;

    private readonly Dictionary<string, AnimationMetadata?> animationsMetadata = MakeTable();

    private AnimationsMetadataProvider() { }

    public static AnimationsMetadataProvider Instance => instance ??= new AnimationsMetadataProvider();

    /// <summary>Null if the clip has no such points.</summary>
    public AnimationMetadata? GetMetadata(string animationName)
    {
        if (animationsMetadata.TryGetValue(animationName, out var known)) return known;
        if (animationName.StartsWith(Officer)) return GetMetadata(Marine + animationName[Officer.Length..]);
        if (!animationName.EndsWith(Upgraded)) return null;
        return animationsMetadata[animationName] = animationsMetadata.GetValueOrDefault(animationName[..^Upgraded.Length]);
    }

    private static AnimationMetadata At(float x, float y, float z) => new AnimationMetadataSingle(new Vector3(x, y, z));

    private static AnimationMetadata Frames(Vector2[] points, float height) =>
        new AnimationMetadataPerFrame(Array.ConvertAll(points, p => new Vector3(p, height)));

    /// <summary>The suppressor has one aiming clip for each direction, and all of them are requested through one entry.</summary>
    private static AnimationMetadataDict MakeSuppressorAim()
    {
        var clips = new Dictionary<string, AnimationMetadata>();
        foreach (var muzzle in suppressorMuzzles) clips.Add($"peripherals_supressor_aim_{clips.Count + 1}", At(muzzle.X, muzzle.Y, 23));
        return new AnimationMetadataDict(clips);
    }

    private static Dictionary<string, AnimationMetadata?> MakeTable()
    {
        var sniper = new AnimationMetadataDict(new() { [OFFSET_AIM] = Frames(sniperAims, 17), [OFFSET_ATTACK] = Frames(sniperMuzzles, 15) });
        return new()
        {
            ["army_gunner_rayattack_down"] = At(5, 9, 0),
            ["army_gunner_rayattack"] = At(13, 17, 0),
            ["army_gunner_rayattack_up"] = At(18, 20, 0),
            ["master_channeller_energy_ray"] = At(5, 32, 0),
            ["master_channeller_energy_shoot"] = At(0, 0, 46),
            ["army_gunner_shoot_down"] = At(0, -21, 17),
            ["army_gunner_shoot_down_angle"] = At(17, -21, 17),
            ["army_gunner_shoot"] = At(27, 0, 17),
            ["army_gunner_shoot_up_angle"] = At(20, 12, 17),
            ["army_gunner_shoot_up"] = At(10, 19, 17),
            ["army_gunner_cannon_bomb_launch"] = At(0, 40, 0),
            ["army_marine_basic_shoot_down"] = At(5, -6, 0),
            ["army_marine_basic_shoot"] = At(15, 14, 0),
            ["army_marine_basic_shoot_up"] = At(11, 27, 0),
            ["lost_soldier_shoot_down"] = At(5, -6, 0),
            ["lost_soldier_shoot"] = At(15, 14, 0),
            ["lost_soldier_shoot_up"] = At(11, 27, 0),
            ["army_marine_shoot_down"] = At(3, -1, 0),
            ["army_marine_shoot_down_angle"] = At(18, 2, 0),
            ["army_marine_shoot"] = At(20, 12, 0),
            ["army_marine_shoot_up_angle"] = At(21, 21, 0),
            ["army_marine_shoot_up"] = At(11, 28, 0),
            ["fellwright_fellplague_shoot"] = At(23, 23, 0),
            ["fellwright_fellplague_shoot_down"] = At(14, 20, 0),
            ["fellwright_fellplague_shoot_up"] = At(10, 35, 0),
            ["fellwright_larva_shoot"] = At(38, 0, 75),
            ["peripherals_slavebot_attack_shoot"] = At(6, 34, 0),
            ["peripherals_slavebot_attack"] = At(6, 34, 0),
            ["mecha_shellstorm_drone_attack"] = At(3, 20, 0),
            ["army_sniper_gun_upgraded"] = sniper,
            ["army_sniper_gun"] = sniper,
            ["hero_mercenary_gun"] = new AnimationMetadataDict(new() { [OFFSET_AIM] = Frames(mercenaryAims, 12) }),
            ["hero_mercenary_shoot"] = At(27, 0, 12),
            ["hero_mercenary_shoot_down"] = At(8.03f, -19, 12),
            ["hero_mercenary_shoot_up"] = At(17.5f, 22, 12),
            ["fellwright_fellwing_attack"] = At(8, 0, 65),
            ["fellwright_direbomber_shoot"] = At(9, 0, 60),
            ["heroMarine_shoot_down"] = At(4, -12, 19),
            ["heroMarine_shoot_down_angle"] = At(15, -6, 19),
            ["heroMarine_shoot"] = At(23, 0, 19),
            ["heroMarine_shoot_up_angle"] = At(23, 13, 19),
            ["heroMarine_shoot_up"] = At(12, 20, 19),
            ["heroMarine_reload_down"] = At(4, -12, 19),
            ["heroMarine_reload_down_angle"] = At(15, -6, 19),
            ["heroMarine_idle"] = At(23, 0, 19),
            ["heroMarine_reload_up_angle"] = At(23, 13, 19),
            ["heroMarine_reload_up"] = At(12, 20, 19),
            ["mecha_shellstorm_toxic_barrel_special"] = At(0, 0, 55),
            ["mecha_shellstorm_toxic_barrel_special_upgraded"] = At(0, 0, 55),
            ["fellwright_spitterbug_shoot"] = At(16, -2, 30),
            ["fellwright_spitterbug_shoot_up"] = At(9, 2, 33),
            ["fellwright_spitterbug_shoot_down"] = At(15, 2, 19),
            ["fellwright_hammergrub_attack"] = At(20, -15, 18),
            ["fellwright_hammergrub_attack_up"] = At(22, 0, 20),
            ["peripherals_system_monitor_attack"] = At(17, 9, 0),
            ["peripherals_surgeprotector_shoot_anticipation"] = At(29, 0, 60),
            ["peripheral_structures_floor_turret_shoot"] = At(17, 0, 10),
            ["stage_13_tentacle_main_tentacle_shot"] = At(72, 0, 49),
            ["peripheral_structures_floor_turret_shoot_down_angle"] = At(15, 0, 1.2f),
            ["peripheral_structures_floor_turret_shoot_down"] = At(0.2f, 0, -2.7f),
            ["peripheral_structures_floor_turret_shoot_up"] = At(0.3f, 0, 34),
            ["peripheral_structures_floor_turret_shoot_up_angle"] = At(14.7f, 0, 30.6f),
            ["peripherals_supressor_shoot_side"] = At(28, 0, 22),
            ["peripherals_supressor_shoot_45"] = At(19, -20, 22),
            ["peripherals_supressor_shoot_back"] = At(19, 14, 22),
            ["hero_drdirad_attack_angry_side"] = At(34, 0, 35),
            ["hero_drdirad_attack_angry_front"] = At(3, 0, 15),
            ["hero_drdirad_attack_angry_back"] = At(11, 0, 53),
            ["peripherals_supressor_aim_"] = MakeSuppressorAim(),
            ["peripherals_spammer_attack"] = At(0, 50, 0),
            ["peripheral_crawler_attack"] = At(0, 0, 52),
            ["hero_tank_infantry_shoot_side"] = At(21, 14, 0),
            ["hero_tank_infantry_shoot_up"] = At(13, 27, 0),
            ["hero_tank_infantry_shoot_down"] = At(4, 5, 0),
            ["mecha_pilot_shoot"] = At(29, 18, 0),
            ["mecha_pilot_shoot_up"] = At(15, 34, 0),
            ["mecha_pilot_shoot_down"] = At(12, 0, 0),
            ["hero_zudarud_dodge_clone_range_attack"] = At(13, 0, 15),
            ["hero_rizerar_Energy_Shot_Down"] = At(0, 0, 0),
            ["hero_rizerar_Energy_Shot_Side"] = At(37, 0, 16),
            ["hero_rizerar_Energy_Shot_Up"] = At(28, 0, 40),
            ["hero_rizerar_Spit"] = At(20, 0, 48),
            ["hero_sparas_acidrat_attack"] = At(6, 0, 20),
            ["raad_ion_trooper_attackSide"] = At(20, 0, 13),
            ["raad_ion_trooper_attack_back"] = At(-3, 10, 13),
            ["raad_ion_trooper_attack_down"] = At(17, 0, 13),
            ["raad_unit_pyron_guard_shoot"] = At(3, 0, 45),
            ["raad_gravity_vehicle_idle"] = At(6, 0, 70),
            ["raad_gravity_vehicle_walk"] = At(6, 0, 70),
            ["raad_gravity_vehicle_attack"] = At(6, 0, 70),
            ["raad_quantum_vehicle_idle"] = At(6, 0, 70),
            ["gaar_king_attack_ranged"] = At(0, 0, 42),
            ["hero_sparas_fire"] = At(36, 0, 17),
            ["hero_sparas_fire_up"] = At(4, 0, 40),
            ["hero_sparas_fire_up_angle"] = At(18, 0, 36),
            ["hero_sparas_fire_down_angle"] = At(30, 0, 3),
            ["hero_sparas_fire_down"] = At(11, 0, -16)
        };
    }
}
