using System.Collections.Concurrent;
using System.Threading.Tasks;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class StructureTests
{
    [Theory]
    [InlineData("units_shadow_0001 units_shadow_0003 units_shadow_0005 units_shadow_0007 stage10_timer_0001 stage10_timer_0006 ether_crystals_0001 ether_crystals_0003 ether_crystals_depleted_0003")]
    public void Sprites_that_the_game_asks_for_are_drawn(string names)
    {
        var drawn = StructureBook.Sources.SelectMany(static source => source.Pictures()).Select(static picture => picture.Name).ToHashSet();
        Assert.All(names.Split(' '), name => Assert.Contains(name, drawn));
    }

    [Theory]
    [InlineData("army_switch_idle army_switch_on army_switch_on_loop army_detonator_idle army_detonator_start_capturing army_detonator_active_loop army_detonator_ready")]
    [InlineData("army_reactor_top army_structure_satcom_broken army_structure_satcom_repair army_structure_satcom_uploading army_structure_satcom_signal army_structure_satcom_waiting")]
    [InlineData("ship_battery_idle ship_battery_capture ship_battery_captured_idle ship_battery_complete_one ship_battery_complete_two ship_battery_complete_three ship_battery_complete")]
    [InlineData("fellwright_spawner_spawn_loop fellwright_lab_extension_idle fellwright_tower_cannon_idle fellwright_tower_cannon_shoot larva_egg_dead")]
    [InlineData("peripheral_structures_switch_idle peripheral_structures_switch_opening peripheral_structures_switch_blue_idle peripheral_structures_switch_red_idle peripheral_structures_switch_transition peripheral_structures_switch_closing")]
    [InlineData("peripherals_structures_door_open peripherals_structures_door_close peripherals_structures_door_opened peripherals_structures_door_closed peripherals_structures_door_incoming_wave")]
    [InlineData("peripherals_special_eye_red_idle peripherals_special_eye_blue_idle peripherals_special_eye_switch peripherals_special_eye_switch_2 peripherals_special_eye_attack peripherals_special_eye_dead")]
    [InlineData("peripheral_structures_floor_turret_shoot peripheral_structures_floor_turret_shoot_down peripheral_structures_floor_turret_shoot_down_angle peripheral_structures_floor_turret_shoot_up peripheral_structures_floor_turret_shoot_up_angle")]
    [InlineData("stage_11_processor_idle_closed stage_11_processor_open_doors stage_11_processor_opened stage_11_processor_light_one stage_11_processor_light_two stage_11_processor_light_three stage_11_processor_processor_activate stage_11_processor_activated stage_11_processor_processor_deactivate")]
    [InlineData("stage_12_cinematic_processor_activated stage_12_cinematic_processor_Idle stage_12_cinematic_hacker_hackerDone stage_12_cinematic_hacker_pc_done stage_12_cinematic_processor_speech_baloon_1 stage_12_cinematic_processor_speech_baloon_4 stage_12_cinematic_hacker_hackerLoop stage_12_cinematic_hacker_hackerThinking1 stage_12_cinematic_hacker_hackerThinking2 stage_12_cinematic_hacker_hackerRage")]
    [InlineData("stage_13_tentacle_main_tentacle_out stage_13_tentacle_main_tentacle_idle_loop stage_13_tentacle_main_tentacle_sink stage_13_tentacle_main_tentacle_shot stage_13_tentacle_small_tentacle_out stage_13_tentacle_small_tentacle_idle stage_13_tentacle_small_tentacle_sink")]
    [InlineData("captured_smart_aliens_idle_professor captured_smart_aliens_down_supreme_thinker captured_smart_aliens_hidden_singer captured_smart_aliens_up_visitor captured_smart_aliens_free_professor captured_smart_aliens_dance_singer captured_smart_aliens_abduct_visitor")]
    [InlineData("reinforcement_tower_spawn_hit reinforcement_tower_walk army_deploy_structure_closed_loop peripherals_special_trap_press_open peripherals_special_trap_press_idle peripherals_special_trap_press_close peripherals_special_trap_press_active")]
    public void Clips_that_the_game_asks_for_are_drawn(string names)
    {
        var clips = StructureBook.Sources.SelectMany(static source => source.Clips()).Select(static clip => clip.Name).ToHashSet();
        Assert.All(names.Split(' '), name => Assert.Contains(name, clips));
    }

    /// <summary>The game moves the laser's source on a circle of 17 around the pivot, in steps from straight down to straight up.</summary>
    [Fact]
    public void The_laser_gun_has_its_muzzle_where_the_ray_starts()
    {
        var gun = Assert.Single(StructureBook.Sources.SelectMany(static source => source.Structures),
            static structure => structure.Name == "army_tower_laser_gun");
        var turn = Assert.Single(gun.Motions);
        for (var frame = 0; frame < turn.Drawings; frame++)
        {
            var pins = new Dictionary<string, SKPoint>();
            using var bitmap = new SKBitmap(8, 8);
            using var canvas = new SKCanvas(bitmap);
            gun.Draw(canvas, turn.Drawing(frame), (name, place) => pins[name] = place);
            var angle = (frame * 180f / (turn.Drawings - 1) - 90) * MathF.PI / 180;
            var expected = new SKPoint(17 * MathF.Cos(angle), -17 * MathF.Sin(angle));
            Assert.True(SKPoint.Distance(expected, pins["muzzle"]) < .5f, $"frame {frame}: expected {expected}, drawn at {pins["muzzle"]}");
        }
    }

    [Fact]
    public void No_drawing_is_cut_off_by_its_frame()
    {
        var cut = new ConcurrentBag<string>();
        var drawings = StructureBook.Sources.Concat<IPictureSource>(DecorationPictures.Sources)
            .SelectMany(static source => source.Pictures()).Where(static picture => picture.SameAs is null);
        Parallel.ForEach(drawings, picture =>
        {
            var reach = ContactSheet.Reach(picture);
            if (reach.Left <= -picture.Width / 2f || reach.Top <= -picture.Height / 2f
                || reach.Right >= picture.Width / 2f || reach.Bottom >= picture.Height / 2f)
                cut.Add(picture.Name);
        });
        Assert.True(cut.IsEmpty, string.Join(", ", cut.Order()));
    }
}
