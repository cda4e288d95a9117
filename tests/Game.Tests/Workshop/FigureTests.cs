using System.Collections.Concurrent;
using System.Threading.Tasks;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.HeroRoom;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class FigureTests
{
    [Fact]
    public void Shots_leave_the_drawn_muzzle()
    {
        var (misses, checkedClips) = (new List<string>(), 0);
        foreach (var figure in FigureBook.Sources.SelectMany(static source => source.Figures))
            foreach (var motion in figure.Motions)
                for (var drawing = 0; drawing < motion.Drawings; drawing++)
                {
                    // A clip shoots at its events; a gun that is turned does so in every drawing.
                    if (motion.Events.Count > 0 ? motion.Events[0].Frame != drawing : motion.Name != "gun") continue;
                    if (Muzzles.Find($"{figure.Name}_{motion.Name}", drawing) is not { } muzzle) continue;
                    var pose = Muzzles.PoseOf(figure, motion, drawing);
                    if (pose.Muzzle == null) continue;
                    var drawn = Pin(figure, pose, "muzzle");
                    checkedClips++;
                    if (SKPoint.Distance(muzzle, drawn) > 2)
                        misses.Add($"{FigurePictures.ClipName(figure, motion)} {drawing}: expected {muzzle}, drawn at {drawn}");
                }
        Assert.True(misses.Count == 0, string.Join("\n", misses));
        Assert.True(checkedClips > 80, $"{checkedClips} muzzles");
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
            "lost_soldier_soft_death",
            "mecha_shellstorm_shoot_left", "mecha_shellstorm_shoot_right", "mecha_brawler_drone_on",
            "mecha_brawler_drone_off", "fellwright_fellplague_walk", "fellwright_drifter_attack", "fellwright_unit_larva_death_middle",
            "fellwright_unit_larva_death_end", "fellwright_etherleech_steal_energy_attack_start",
            "fellwright_etherleech_steal_energy_attack_loop", "fellwright_etherleech_steal_energy_attack_end"
        ];
        Assert.All(wanted, name => Assert.Contains(name, clips));
        Assert.All(["army_marine_idle_0001", "fellwright_grimcrusher_0001", "fellwright_grimcrusher_rocks_0003"], name => Assert.Contains(name, names));
    }

    /// <summary>While a foot is on the ground, it must move back as fast as the body moves forward.</summary>
    [Fact]
    public void Feet_stand_firm_at_the_speed_of_the_settings()
    {
        var speeds = SettingsSpeeds();
        var sliding = new List<string>();
        foreach (var figure in FigureBook.Sources.SelectMany(static source => source.Figures).DistinctBy(static figure => figure.Name))
        {
            if (figure.Motions.FirstOrDefault(static motion => motion.Name == "walk") is not { } walk || walk.At(0).Ground == 0) continue;
            if (figure.Name.StartsWith("convoy_", StringComparison.Ordinal)) continue; // they walk with a convoy, at its speed
            Assert.True(speeds.TryGetValue(Key(figure.Name), out var speed), $"{figure.Name} has no speed in the settings");
            var covered = Backwards(figure, walk) / walk.Hold / speed;
            if (covered is < .85f or > 1.15f)
                sliding.Add($"{figure.Name} {covered:P0}");
        }
        Assert.Empty(sliding);
    }

    /// <summary>How far a foot on the ground moves back from one drawing to the next, in game units.</summary>
    private static float Backwards(Figure figure, Motion walk)
    {
        var feet = Enumerable.Range(0, walk.Drawings).Select(drawing => Pin(figure, walk.At(drawing), "foot")).ToList();
        var low = feet.Min(static foot => foot.Y) + .05f;
        return feet.Zip(feet.Skip(1)).Where(pair => pair.First.Y <= low && pair.Second.Y <= low)
            .Select(static pair => pair.First.X - pair.Second.X).DefaultIfEmpty().Average();
    }

    private static Dictionary<string, float> SettingsSpeeds()
    {
        var speeds = new Dictionary<string, float>();
        var settings = ConfigurationFactory.createConfiguration();
        foreach (var table in (string[])["general", "army", "fellwright", "peripheral", "raad"])
        {
            SettingsTable.Get(table).LoadInto(settings);
            foreach (var unit in SettingsTable.Get(table).Keys)
                if (settings.GetConfigurationFromPath(unit + ".movement", null) is { } movement && movement.HasValue("speed"))
                    speeds[Key(unit)] = movement.GetFloat("speed");
        }
        return speeds;
    }

    /// <summary>Pictures and settings spell some units differently.</summary>
    private static string Key(string unit) => unit switch
    {
        "army_technician" => "minigame7technician",
        "lost_soldier" => "armymarinebasic",
        "gaar_king" => "fengarking",
        "stage_14_cinematic_ascendii" => "specialambassadress", // they walk the same way
        _ => unit.Replace("_unit", "").Replace("peripherals", "peripheral").Replace("_", "").ToLowerInvariant()
    };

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

    /// <summary>Glows may be cut off, because nobody sees where they end.</summary>
    [Fact]
    public void No_hero_is_cut_off_by_his_large_picture() => Assert.All(HeroRoomPackMaker.Heroes, static hero =>
    {
        var reach = ContactSheet.Reach(hero, alpha: 250);
        Assert.True(reach.Left > -hero.Width / 2f && reach.Top > -hero.Height / 2f && reach.Right < hero.Width / 2f, $"{hero.Name}: {reach}");
    });

    private static SKPoint Pin(Figure figure, Pose pose, string name)
    {
        var pins = new Dictionary<string, SKPoint>();
        using var bitmap = new SKBitmap(8, 8);
        using var canvas = new SKCanvas(bitmap);
        figure.Draw(canvas, pose, (pin, place) => pins[pin] = new SKPoint(place.X, -place.Y));
        return pins[name];
    }
}
