using System.Collections.Concurrent;
using System.Threading.Tasks;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class FigureTests
{
    /// <summary>Where the game starts shots and rays: from the ground point, x to the right, y up (height added).</summary>
    public static TheoryData<string, float, float> Muzzles { get; } = new()
    {
        { "army_marine_shoot_down", 3, -1 },
        { "army_marine_shoot_down_angle", 18, 2 },
        { "army_marine_shoot", 20, 12 },
        { "army_marine_shoot_up_angle", 21, 21 },
        { "army_marine_shoot_up", 11, 28 },
        { "army_marine_shoot_upgraded", 20, 12 },
        { "army_marine_basic_shoot_down", 5, -6 },
        { "army_marine_basic_shoot", 15, 14 },
        { "army_marine_basic_shoot_up", 11, 27 },
        { "army_gunner_shoot_down", 0, -4 },
        { "army_gunner_shoot_down_angle", 17, -4 },
        { "army_gunner_shoot", 27, 17 },
        { "army_gunner_shoot_up_angle", 20, 29 },
        { "army_gunner_shoot_up", 10, 36 },
        { "army_gunner_rayattack_down", 5, 9 },
        { "army_gunner_rayattack", 13, 17 },
        { "army_gunner_rayattack_up", 18, 20 },
        { "army_gunner_cannon_bomb_launch", 0, 40 },
        { "mecha_flamewalker_shoot", 40, 20 },
        { "mecha_shellstorm_toxic_barrel_special", 0, 55 },
        { "mecha_shellstorm_drone_attack", 3, 20 },
        { "mecha_pilot_shoot_down", 12, 0 },
        { "mecha_pilot_shoot", 29, 18 },
        { "mecha_pilot_shoot_up", 15, 34 },
        { "master_channeller_energy_ray", 5, 32 },
        { "master_channeller_energy_shoot", 0, 46 },
        { "heroMarine_shoot_down", 4, 7 },
        { "heroMarine_shoot_down_angle", 15, 13 },
        { "heroMarine_shoot", 23, 19 },
        { "heroMarine_shoot_up_angle", 23, 32 },
        { "heroMarine_shoot_up", 12, 39 },
        { "heroMarine_reload_down", 4, 7 },
        { "heroMarine_reload_down_angle", 15, 13 },
        { "heroMarine_idle", 23, 19 },
        { "heroMarine_reload_up_angle", 23, 32 },
        { "heroMarine_reload_up", 12, 39 },
        { "hero_mercenary_shoot_down", 8.03f, -7 },
        { "hero_mercenary_shoot", 27, 12 },
        { "hero_mercenary_shoot_up", 17.5f, 34 },
        { "hero_sparas_fire_down", 11, -16 },
        { "hero_sparas_fire_down_angle", 30, 3 },
        { "hero_sparas_fire", 36, 17 },
        { "hero_sparas_fire_up_angle", 18, 36 },
        { "hero_sparas_fire_up", 4, 40 },
        { "fellwright_fellplague_shoot_down", 14, 20 },
        { "fellwright_fellplague_shoot", 23, 23 },
        { "fellwright_fellplague_shoot_up", 10, 35 },
        { "fellwright_spitterbug_shoot_down", 15, 21 },
        { "fellwright_spitterbug_shoot", 16, 28 },
        { "fellwright_spitterbug_shoot_up", 9, 35 },
        { "fellwright_larva_shoot", 38, 75 },
        { "fellwright_fellwing_attack", 8, 65 },
        { "fellwright_direbomber_shoot", 9, 60 },
        { "fellwright_hammergrub_attack", 20, 3 },
        { "fellwright_hammergrub_attack_up", 22, 20 },
        { "peripherals_slavebot_attack_shoot", 6, 34 },
        { "peripherals_surgeprotector_shoot_anticipation", 29, 60 },
        { "peripherals_spammer_attack", 0, 50 },
        { "peripherals_supressor_shoot_side", 28, 22 },
        { "peripherals_supressor_shoot_45", 19, 2 },
        { "peripherals_supressor_shoot_back", 19, 36 },
        { "peripherals_supressor_aim_1", 0, 6 },
        { "peripherals_supressor_aim_8", 28, 23 },
        { "peripherals_supressor_aim_15", 0, 44 },
        { "raad_ion_trooper_attackSide", 20, 13 },
        { "raad_ion_trooper_attack_back", -3, 23 },
        { "raad_ion_trooper_attack_down", 17, 13 },
        { "raad_unit_pyron_guard_shoot", 3, 45 },
        { "raad_gravity_vehicle_idle", 6, 70 },
        { "raad_quantum_vehicle_idle", 6, 70 },
        { "gaar_king_attack_ranged", 0, 42 }
    };

    [Theory, MemberData(nameof(Muzzles))]
    public void Shots_leave_the_drawn_muzzle(string clip, float x, float y)
    {
        var (figure, motion) = Find(clip);
        var acting = motion.Events.Count > 0 ? motion.Events[0].Frame : 0;
        Near(new SKPoint(x, y), Pin(figure, motion.At(acting), "muzzle"), 1.5f);
    }

    [Theory, InlineData("army_sniper_gun"), InlineData("army_sniper_gun_upgraded")]
    public void The_sniper_has_a_frame_for_each_aim_angle(string clip)
    {
        SKPoint[] shots =
        [
            new(-6.35f, -5.3f), new(-3.6f, -4.3f), new(-1.1f, -4.05f), new(4.15f, -4.15f), new(9.35f, -.97f), new(12.75f, 4.25f),
            new(22.85f, 5.85f), new(30.2f, 12.85f), new(28.55f, 19.75f), new(21.85f, 22.1f), new(18.7f, 25.5f), new(15.45f, 28.7f),
            new(11.95f, 30.05f), new(8.2f, 31.6f), new(4.65f, 32.4f)
        ];
        SKPoint[] lasers =
        [
            new(-5.25f, 3.2f), new(-3.8f, 2.65f), new(-1.75f, 2.65f), new(3.6f, 4.7f), new(7.6f, 6.1f), new(10.25f, 8.95f),
            new(16.05f, 11.95f), new(16.6f, 16.8f), new(16.2f, 20.2f), new(16.3f, 23.55f), new(12.85f, 25.55f), new(9.55f, 26.7f),
            new(9.35f, 27.65f), new(5.9f, 28.3f), new(2.85f, 27.8f)
        ];
        var (figure, motion) = Find(clip);
        Assert.Equal(shots.Length, motion.Drawings);
        for (var i = 0; i < shots.Length; i++)
        {
            Near(shots[i], Pin(figure, motion.At(i), "muzzle"), 1.5f);
            Near(lasers[i], Pin(figure, motion.At(i), "lamp"), 6);
        }
    }

    [Fact]
    public void Clips_name_pictures_that_exist_and_the_clips_that_the_game_asks_for_are_there()
    {
        var names = new HashSet<string>();
        var clips = new HashSet<string>();
        foreach (var source in FigureBook.Sources)
        {
            var pictures = source.Pictures().ToDictionary(static picture => picture.Name);
            foreach (var picture in pictures.Values)
            {
                Assert.True(names.Add(picture.Name), $"{picture.Name} is drawn twice");
                Assert.True(picture.SameAs is null || pictures[picture.SameAs].SameAs is null, $"{picture.Name} stands for a name without a drawing");
            }
            foreach (var clip in source.Clips())
            {
                Assert.True(clips.Add(clip.Name), $"{clip.Name} exists twice");
                Assert.All(clip.Frames, frame => Assert.Contains(frame, pictures));
                Assert.All(clip.Events, action => Assert.InRange(action.Frame, 0, clip.Frames.Count - 1));
            }
        }

        string[] wanted =
        [
            "army_marine_walk", "army_marine_soft_death", "army_marine_soft_death_upgraded", "army_sniper_soft_death",
            "army_sniper_soft_death_upgraded", "army_gunner_soft_death", "army_marine_basic_soft_death", "mecha_pilot_soft_death",
            "army_technician_soft_death", "convoy_soldier_man_soft_death", "convoy_soldier_male_soft_death", "convoy_soldier_woman_soft_death",
            "mecha_shellstorm_shoot_left", "mecha_shellstorm_shoot_right", "mecha_brawler_drone_on",
            "mecha_brawler_drone_off", "fellwright_fellplague_walk", "fellwright_drifter_attack", "fellwright_unit_larva_death_middle",
            "fellwright_unit_larva_death_end", "fellwright_etherleech_steal_energy_attack_start",
            "fellwright_etherleech_steal_energy_attack_loop", "fellwright_etherleech_steal_energy_attack_end"
        ];
        Assert.All(wanted, name => Assert.Contains(name, clips));
        Assert.All(["army_marine_idle_0001", "fellwright_grimcrusher_0001", "fellwright_grimcrusher_rocks_0003"], name => Assert.Contains(name, names));
    }

    [Fact]
    public void No_drawing_is_cut_off_by_its_frame()
    {
        var cut = new ConcurrentBag<string>();
        var drawings = FigureBook.Sources.SelectMany(static source => source.Pictures()).Where(static picture => picture.SameAs is null);
        Parallel.ForEach(drawings, picture =>
        {
            var reach = ContactSheet.Reach(picture);
            if (reach.Left <= -picture.Width / 2f || reach.Top <= -picture.Height / 2f
                || reach.Right >= picture.Width / 2f || reach.Bottom >= picture.Height / 2f)
                cut.Add(picture.Name);
        });
        Assert.True(cut.IsEmpty, string.Join(", ", cut.Order()));
    }

    private static (Figure Figure, Motion Motion) Find(string clip) => (
        from source in FigureBook.Sources
        from figure in source.Figures
        from motion in figure.Motions
        where FigurePictures.ClipName(figure, motion) == clip
        select (figure, motion)).Single();

    private static SKPoint Pin(Figure figure, Pose pose, string name)
    {
        var pins = new Dictionary<string, SKPoint>();
        using var bitmap = new SKBitmap(8, 8);
        using var canvas = new SKCanvas(bitmap);
        figure.Draw(canvas, pose, (pin, place) => pins[pin] = new SKPoint(place.X, -place.Y));
        return pins[name];
    }

    private static void Near(SKPoint expected, SKPoint actual, float distance) =>
        Assert.True(SKPoint.Distance(expected, actual) <= distance, $"expected {expected}, drawn at {actual}");
}
