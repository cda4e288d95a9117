using System.Collections.Concurrent;
using System.Threading.Tasks;
using Quellmarch.Workshop.Curios;
using Quellmarch.Workshop.Effects;
using Quellmarch.Workshop.Effects.Kinds;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Sheets;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class EffectTests
{
    private static readonly IPictureSource[] sources = [.. EffectBook.Sources, .. CurioPictures.Sources];
    private static readonly Dictionary<string,
        Clip> clips = sources.SelectMany(static source => source.Clips()).ToDictionary(static clip => clip.Name);
    private static readonly Dictionary<string,
        Picture> pictures = sources.SelectMany(static source => source.Pictures()).ToDictionary(static picture => picture.Name);

    [Theory]
    [InlineData("unit_selected_0001 unit_selected_0002 ui_attack_target_big ui_attack_target_small ui_multiple_selection_area units_range_indicator gui_fillcircle_0036")]
    [InlineData("army_tower_particles_01 army_tower_particles_10 fellwright_boss_claw_attack_arm_decal special_army_cannon_flash")]
    public void Sprites_that_the_game_asks_for_are_drawn(string names) => Assert.All(names.Split(' '), static name => Assert.Contains(name, pictures.Keys));

    /// <summary>The game waits for the end of these before it continues or removes the effect.</summary>
    [Theory]
    [InlineData("power_floor_tap resist_impact_feedback_icon effects_fx_smoke fellwright_spitterbug_ray ui_selector_show bomb_warning_start")]
    [InlineData("army_structure_explosion_medium army_structure_explosion_big army_cannon_tower_explosion army_teleport_rays_in army_tower_swap army_tower_swap_effect")]
    [InlineData("army_unit_swap_cone_start army_unit_swap_cone_end mecha_swap_animation_out mecha_swap_animation_in mecha_shadow_swap_out mecha_shadow_swap_in")]
    [InlineData("hero_marine_power_enemy_hit hero_marine_power_shot_light hero_marine_power_shot_body_flash hero_marine_power_hit_floor hero_mercenary_instakill_death hero_mercenary_ray_impact_invisible")]
    [InlineData("hero_mercenary_bomb_1_arming hero_mercenary_bomb_3_ready power_proximity_bollard_attack power_proximity_bollard_on power_proximity_bollard_off hero_drdirad_drones_deploy_green")]
    [InlineData("peripherals_taskmaster_lightning_lightning peripherals_taskmaster_hit_hit peripherals_special_trap_fire_string_start peripherals_special_trap_fire_string_end")]
    public void Clips_whose_end_matters_play_once(string names) => Assert.All(names.Split(' '), static name => Assert.Equal(ClipWrap.Once, clips[name].Wrap));

    [Theory]
    [InlineData("army_unit_swap_cone_loop army_unit_swap_decal_idle army_marine_stun_fx bomb_warning_idle peripherals_special_trap_fire_string_loop")]
    [InlineData("hero_mercenary_bomb_2_ready_armed power_proximity_bollard_idle_on power_proximity_bollard_idle_off hero_drdirad_drones_idle_green hero_drdirad_drones_charge")]
    [InlineData("peripherals_walk_electricity_small peripherals_walk_electricity_medium peripherals_walk_electricity_big peripherals_speedline_boost_little_under peripherals_speedline_boost_big_under")]
    public void Clips_that_last_are_loops(string names) => Assert.All(names.Split(' '), static name => Assert.Equal(ClipWrap.Loop, clips[name].Wrap));

    [Fact]
    public void Changes_of_armor_and_towers_say_when_the_old_one_may_vanish()
    {
        Assert.All((string[])["army_unit_swap_cone_start", "army_unit_swap_cone_end", "mecha_swap_animation_in"],
            static name => Assert.Equal(1, Assert.Single(clips[name].Events).Number));
        Assert.Equal(["start", "end"], clips["army_tower_swap"].Events.Select(static action => action.Text));
    }

    /// <summary>The game stretches a beam by its distance divided by this length.</summary>
    [Fact]
    public void Rays_go_from_their_place_to_the_right()
    {
        var reach = ContactSheet.Reach(pictures["fellwright_spitterbug_ray_0001"]);
        Assert.Equal((0, Rays.Length), (reach.Left, reach.Right));
    }

    [Fact]
    public void Light_has_more_color_than_alpha_so_that_it_brightens_the_ground()
    {
        var glow = new Picture("", "glow", 40, 40, static canvas => new Brush(canvas).Glow(0, 0, 20, Light.White));
        var middle = DrawnPicture.Of(glow).Pixels;
        var pixel = middle.Rgba.AsSpan((middle.Height / 2 * middle.Width + middle.Width / 2) * 4, 4);
        Assert.True(pixel[3] < 180 && pixel[0] > 240, string.Join(" ", pixel.ToArray()));
    }

    [Fact]
    public void No_drawing_is_cut_off_by_its_frame()
    {
        var cut = new ConcurrentBag<string>();
        var drawings = pictures.Values.Where(static picture => picture.SameAs is null
            && !picture.Name.Contains("_ray") && !picture.Name.Contains("_laser") && !picture.Name.Contains("_arc") && picture.Name is not "ui_selection_fill");
        Parallel.ForEach(drawings, picture =>
        {
            var reach = ContactSheet.Reach(picture);
            if (reach.Left <= -picture.Width / 2f || reach.Top <= -picture.Height / 2f
                || reach.Right >= picture.Width / 2f || reach.Bottom >= picture.Height / 2f)
                cut.Add(picture.Name);
        });
        Assert.True(cut.IsEmpty, string.Join(", ", cut.Order()));
    }

    [Fact]
    public void No_sheet_of_effects_needs_a_second_texture()
    {
        var sheets = pictures.Values.Select(static picture => picture.Sheet).Distinct()
            .Where(static sheet => sheet.StartsWith("effects", StringComparison.Ordinal)); // the others are on the sheets of the ground, a figure or a building
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            Assert.Equal(sheets.Count(),
                sheets.Sum(sheet => SheetMaker.Make(sheet, pictures.Values.Where(picture => picture.Sheet == sheet).ToList(),
                    file => System.IO.Path.Combine(folder.FullName, file)).Count));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
