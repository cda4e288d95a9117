using Quellmarch.Meta;
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The briefing pictures of the special missions. Each is on the sheet of its planet's map.</summary>
internal static class MissionBriefings
{
    public static IEnumerable<Picture> Sienna { get; } =
    [
        New(1, "dust", AllAtOnce), New(2, "canyon", SleepingStones), New(3, "dust", NoEntry), New(4, "dusk", ThreeTimesHome), New(5, "hive", VisitingHours),
        New(6, "ash", SlowTraffic), New(13, "moss", TheyHaveGrown), New(14, "hive", Omelette)
    ];

    public static IEnumerable<Picture> Tessera { get; } =
    [
        New(7, "circuit", DoNotDisturb), New(8, "press", BetweenThePresses), New(9, "counter", OneSquadWillDo), New(10, "circuit", MyTurretAndI),
        New(11, "iris", RemoteControl), New(12, "sanctum", HandleWithCare), New(15, "office", PilotsOnFoot), New(16, "office", Overtime)
    ];

    public static IEnumerable<Picture> Borealis { get; } =
    [
        New(17, "village", GoodNeighbours), New(18, "springs", ColdEngines), New(19, "yard", SpareKey), New(20, "bones", GoodDog),
        New(21, "village", AHelpingHand)
    ];

    private static Picture New(int mission, string look, Action<SKCanvas> draw)
    {
        var (sheet, planet) = mission switch
        {
            <= 6 or 13 or 14 => ("map", Planet.Fellwright), <= 16 => (TesseraPictures.Sheet, Planet.Peripheral), _ => (BorealisPictures.Sheet, Planet.Raads)
        };
        return new(sheet, $"map_briefing_minigame{mission}", 360, 160, canvas => BriefingPictures.Framed(canvas, draw, floor => Floor(floor, planet, look)));
    }

    private static void Floor(SKCanvas canvas, Planet planet, string look)
    {
        const float size = .6f, width = 620, height = 290;
        using var strokes = GroundPainter.Record(new GroundPlan(planet, default, new(width, height))
        {
            Look = look, Seed = 7, Walkable = [[new(-90, -90), new(width + 90, -90), new(width + 90, 268), new(-90, 226)]],
            Chasms = planet == Planet.Peripheral ? [[new(-90, 200), new(width + 90, 200), new(width + 90, height + 90), new(-90, height + 90)]] : []
        });
        canvas.Save();
        canvas.Scale(size);
        canvas.Translate(-width / 2, -height / 2);
        canvas.DrawPicture(strokes);
        canvas.Restore();
    }

    /// <summary>From both sides, and from two more.</summary>
    private static void AllAtOnce(SKCanvas canvas)
    {
        Swarm(canvas, -160, 3, looksLeft: false);
        Cast.Structure(canvas, "army_structure_satcom", new Moment { Act = 1 }, 0, 34, .72f);
        foreach (var (x, y, left) in (ReadOnlySpan<(float, float, bool)>)[(-64, 36, true), (-44, 62, true), (52, 36, false), (70, 62, false)])
            Cast.Figure(canvas, "army_marine", "shoot", 1, x, y, .86f, looksLeft: left);
        Swarm(canvas, 120, 3, looksLeft: true);
    }

    private static void SleepingStones(SKCanvas canvas)
    {
        foreach (var x in (ReadOnlySpan<float>)[-24, 42]) Cast.Structure(canvas, "army_reactor", new Moment(), x, 34, .62f);
        Marines(canvas, -96, 44);
        Cast.Figure(canvas, "fellwright_grimcrusher", "idle", 0, 118, 42, 1.05f, looksLeft: true);
        foreach (var (x, y, seed) in (ReadOnlySpan<(float, float, int)>)[(-150, 8, 1), (88, -12, 2), (158, 64, 3)])
            Cast.Scenery(canvas, "rock", x, y, .8f, seed);
    }

    /// <summary>That makes five. The sixth is one too many.</summary>
    private static void NoEntry(SKCanvas canvas)
    {
        Cast.Structure(canvas, "army_barrier_post", new Moment(), -132, 26, .8f);
        Cast.Structure(canvas, "army_barrier_post", new Moment(), -104, 72, .8f);
        Cast.Structure(canvas, "army_tower_minigun", new Moment { Aim = 12 }, -20, 30, .66f);
        Cast.Figure(canvas, "heroMarine", "shoot", 1, -62, 60, 1.1f);
        Swarm(canvas, 66, 6, looksLeft: true);
    }

    private static void ThreeTimesHome(SKCanvas canvas)
    {
        Light(canvas, 30, 50, 0x6ff0ff, .55f);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(10, 46), (34, 54), (54, 42)]) Cast.Figure(canvas, "lost_soldier", "idle", 0, x, y, 1);
        Marines(canvas, -80, 42);
        Swarm(canvas, 118, 4, looksLeft: true);
    }

    private static void VisitingHours(SKCanvas canvas)
    {
        Cast.Structure(canvas, "fellwright_prison", new Moment(), -22, 40, .66f);
        Cast.Structure(canvas, "fellwright_great_egg", new Moment(), 112, 64, .62f);
        Cast.Figure(canvas, "master_guardian", "idle", 0, -126, 50, .95f);
        Cast.Figure(canvas, "heroMarine", "shoot", 1, -84, 62, 1.05f);
    }

    private static void SlowTraffic(SKCanvas canvas)
    {
        Cast.Structure(canvas, "ship_wreck", new Moment(), -104, 20, .5f);
        foreach (var (name, x, y) in (ReadOnlySpan<(string, float, float)>)[("convoy_soldier_man", -38, 52), ("convoy_soldier_woman", -4, 56),
            ("convoy_soldier_male", 28, 50)])
            Cast.Figure(canvas, name, "walk", (int)x % 3 + 3, x, y, 1);
        Cast.Figure(canvas, "heroMarine", "walk", 2, 72, 60, 1.1f);
        Pencil.Draw(canvas, static pencil =>
        {
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(112, -14), (150, 24)])
            {
                pencil.Mark(0xffb04a, 10, x + 28, y - 38, x, y);
                pencil.Mark(0xffe98a, 4, x + 20, y - 26, x, y);
                pencil.Ball(x, y, 10, 10, Tones.Basalt);
            }
        });
    }

    private static void TheyHaveGrown(SKCanvas canvas)
    {
        Cast.Figure(canvas, "fellwright_vilerunner", "walk", 2, 84, 54, 2.5f, looksLeft: true);
        Cast.Figure(canvas, "army_marine", "shoot", 1, -96, 40, .86f);
        Cast.Figure(canvas, "army_marine", "idle", 1, -128, 58, .86f);
        Cast.Figure(canvas, "heroMarine", "idle", 1, -62, 60, 1.05f);
    }

    private static void Omelette(SKCanvas canvas)
    {
        foreach (var (x, y, size, cracked) in (ReadOnlySpan<(float, float, float, float)>)[(20, 14, .38f, 0), (132, 30, .46f, .4f), (68, 66, .56f, 1)])
            Cast.Structure(canvas, "fellwright_great_egg", new Moment { Act = cracked }, x, y, size);
        Marines(canvas, -92, 44);
    }

    /// <summary>Only she knows how it works.</summary>
    private static void DoNotDisturb(SKCanvas canvas)
    {
        Cast.Structure(canvas, "peripheral_structures_switch", new Moment(), 24, 44, .9f);
        Cast.Figure(canvas, "army_technician", "work", 1, -18, 54, 1.25f);
        Cast.Figure(canvas, "army_marine", "shoot", 1, -126, 46, .9f, looksLeft: true);
        Cast.Figure(canvas, "army_marine", "shoot", 2, -92, 30, .9f, looksLeft: true);
        Drudges(canvas, 4, 108, 8);
    }

    private static void BetweenThePresses(SKCanvas canvas)
    {
        foreach (var x in (ReadOnlySpan<float>)[-96, 4, 104])
            foreach (var flip in (ReadOnlySpan<bool>)[false, true])
            {
                canvas.Save();
                canvas.Translate(x, 22);
                if (flip) canvas.Scale(-1, 1);
                Cast.Structure(canvas, "peripherals_special_trap_press", new Moment { Open = x == 4 ? 0 : .6f }, 0, 0, .46f);
                canvas.Restore();
            }
        Cast.Figure(canvas, "army_marine", "walk", 2, -46, 58, .9f);
        Cast.Figure(canvas, "heroMarine", "walk", 1, -84, 64, 1.05f);
        Drudges(canvas, 2, 148, 34);
    }

    private static void OneSquadWillDo(SKCanvas canvas)
    {
        for (var i = 0; i < 4; i++) Cast.Figure(canvas, "army_marine", "shoot", i, -72 + i % 2 * 30, 18 + i / 2 * 30 + i % 2 * 6, .95f);
        Cast.Structure(canvas, "peripheral_structures_switch", new Moment(), 60, 44, .9f);
        Drudges(canvas, 3, 124, 12);
    }

    private static void MyTurretAndI(SKCanvas canvas)
    {
        Cast.Figure(canvas, "heroMarine", "walk", 2, -104, 58, 1.25f);
        Cast.Structure(canvas, "army_tower_minigun", new Moment { Aim = 8 }, -38, 52, .6f);
        Cast.Figure(canvas, "peripherals_supressor", "idle", 0, 132, 44, 1, looksLeft: true);
        Pencil.Draw(canvas, static pencil =>
        {
            pencil.Glow(-30, 22, 16, Tones.Lens, .8f);
            pencil.Mark(Tones.Lens, 1.6f, 112, 24, -30, 22); // he has seen it
        });
    }

    private static void RemoteControl(SKCanvas canvas)
    {
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-128, 34), (-86, 60)]) Cast.Figure(canvas, "mecha_shellstorm", "shoot_left", 2, x, y, 1);
        Pencil.Draw(canvas, static pencil =>
        {
            foreach (var (x, y, toX, toY) in (ReadOnlySpan<(float, float, float, float)>)[(-48, -24, 18, -46), (-12, 2, 52, -28)])
            {
                pencil.Mark(0x9aa4bc, 5, x, y, (x + toX) / 2, (y + toY) / 2 - 4, toX, toY);
                pencil.Ball(toX, toY, 6, 4, Tones.Crimson);
            }
        });
        Cast.Structure(canvas, "peripheral_spawner", new Moment(), 112, 30, .46f);
        Drudges(canvas, 2, 66, 48);
    }

    private static void HandleWithCare(SKCanvas canvas)
    {
        foreach (var (name, frame) in (ReadOnlySpan<(string, float)>)[("old_thinker_jar", 0), ("old_thinker_idle", .2f), ("old_thinker_glass", .2f)])
            Cast.Structure(canvas, name, new Moment { Time = frame }, 62, 56, 1.05f);
        Cast.Figure(canvas, "army_marine", "idle", 1, -112, 40, .95f);
        Cast.Figure(canvas, "master_guardian", "idle", 0, -70, 56, .95f);
        Cast.Figure(canvas, "mecha_flamewalker", "idle", 1, -18, 50, .95f);
        Drudges(canvas, 1, 146, 52);
    }

    private static void PilotsOnFoot(SKCanvas canvas)
    {
        foreach (var (kind, x) in (ReadOnlySpan<(string, float)>)[("brawler", -78), ("flamewalker", -6), ("shellstorm", 62)])
        {
            Cast.Figure(canvas, "mecha_" + kind, "wreck", 0, x, 30, 1.05f);
            Smoke(canvas, x - 8, -16);
        }
        Cast.Figure(canvas, "mecha_pilot", "idle", 0, -124, 60, 1.05f, looksLeft: true);
        Cast.Figure(canvas, "mecha_pilot", "idle", 1, -42, 66, 1.05f);
        Cast.Figure(canvas, "mecha_pilot", "shoot", 1, 34, 66, 1.05f);
        Drudges(canvas, 2, 138, 34);
    }

    private static void Overtime(SKCanvas canvas)
    {
        foreach (var (x, open) in (ReadOnlySpan<(float, float)>)[(-14, 1), (62, 1), (138, 0)])
            Cast.Structure(canvas, "watching_eye", new Moment { Open = open, Time = .2f }, x, 50, .8f);
        Cast.Structure(canvas, "peripheral_structures_switch", new Moment(), 100, 62, .7f);
        Marines(canvas, -96, 42);
    }

    private static void GoodNeighbours(SKCanvas canvas)
    {
        foreach (var x in (ReadOnlySpan<float>)[-116, 124]) Cast.Structure(canvas, "gaar_structure_house", new Moment { Time = .2f }, x, 34, .66f);
        Cast.Figure(canvas, "gaar_warrior", "idle", 0, -70, 56, 1, looksLeft: true);
        Cast.Figure(canvas, "gaar_warrior", "idle", 1, 76, 56, 1);
        Cast.Figure(canvas, "heroMarine", "idle", 1, 2, 62, 1.15f);
        Cast.Figure(canvas, "army_marine", "idle", 0, -28, 50, .9f);
        Cast.Figure(canvas, "army_marine", "idle", 2, 32, 48, .9f);
    }

    private static void ColdEngines(SKCanvas canvas)
    {
        Cast.Structure(canvas, "warm_spring", new Moment { Time = .3f }, -6, 42, .9f);
        Cast.Structure(canvas, "warm_spring_steam", new Moment { Time = .3f }, -6, 42, .9f);
        Cast.Figure(canvas, "mecha_brawler", "idle", 0, -124, 40, 1);
        Cast.Figure(canvas, "mecha_flamewalker", "idle", 1, -84, 62, 1);
        Cast.Figure(canvas, "mecha_flamewalker", "idle", 2, 72, 58, 1, looksLeft: true);
        Cast.Figure(canvas, "gaar_icethrower", "idle", 0, 142, 32, 1, looksLeft: true);
    }

    private static void SpareKey(SKCanvas canvas)
    {
        Cast.Structure(canvas, "raad_structure_gyrodrome", new Moment { Time = .1f }, 62, 54, .68f);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-122, 38), (-90, 56)]) Cast.Figure(canvas, "master_channeller", "idle", 0, x, y, 1);
        Cast.Figure(canvas, "raad_ion_trooper", "walk", 2, 146, 44, .95f, looksLeft: true);
    }

    private static void GoodDog(SKCanvas canvas)
    {
        Cast.Structure(canvas, "wolves_cave", new Moment(), 84, 24, .84f);
        foreach (var (x, y, frame) in (ReadOnlySpan<(float, float, int)>)[(56, 40, 1), (10, 54, 3), (-38, 48, 5)])
            Cast.Figure(canvas, x == 10 ? "fenrir_wolf_alpha" : "fenrir_wolf", "walk", frame, x, y, 1.05f, looksLeft: true);
        Cast.Figure(canvas, "heroMarine", "idle", 1, -106, 62, 1.1f);
        Cast.Figure(canvas, "army_marine", "idle", 1, -138, 42, .9f);
    }

    /// <summary>The other hand is at home.</summary>
    private static void AHelpingHand(SKCanvas canvas)
    {
        Cast.Structure(canvas, "stone_hand_wave", new Moment { Time = .2f }, 8, 66, .74f);
        Marines(canvas, -92, 48);
        for (var i = 0; i < 3; i++) Cast.Figure(canvas, "raad_ion_trooper", "walk", i * 2, 108 + i % 2 * 26, 22 + i * 18, .9f, looksLeft: true);
    }

    private static void Marines(SKCanvas canvas, float x, float y)
    {
        for (var i = 0; i < 3; i++) Cast.Figure(canvas, "army_marine", "shoot", i, x - 34 + i % 2 * 28, y - 18 + i * 12, .86f);
        Cast.Figure(canvas, "heroMarine", "shoot", 1, x + 24, y + 18, 1.05f);
    }

    private static void Swarm(SKCanvas canvas, float x, int count, bool looksLeft)
    {
        for (var i = 0; i < count; i++)
            Cast.Figure(canvas, "fellwright_vilerunner", "walk", i, x + i % 2 * 34, 6 + i / 2 * 27 - i % 2 * 8, .76f, looksLeft);
    }

    private static void Drudges(SKCanvas canvas, int count, float x, float y)
    {
        for (var i = 0; i < count; i++) Cast.Figure(canvas, "peripherals_slavebot", "walk", i * 3, x + i % 2 * 26, y + i * 16, .88f, looksLeft: true);
    }

    private static void Smoke(SKCanvas canvas, float x, float y)
    {
        for (var puff = 0; puff < 5; puff++)
        {
            using var grey = Colour.Fill(0x4a4a58, .75f - puff * .12f);
            canvas.DrawCircle(x + 5 * MathF.Sin(puff * 1.4f), y - puff * 12, 6 + puff * 2.2f, grey);
        }
    }

    /// <summary>A beam from above that reaches the ground at this point.</summary>
    private static void Light(SKCanvas canvas, float x, float y, uint colour, float strength)
    {
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, -90), new SKPoint(0, y), [Colour.Of(colour, 0), Colour.Of(colour, strength)],
            SKShaderTileMode.Clamp);
        using var beam = new SKPaint { Blender = Additive.Blender, Shader = shader, IsAntialias = true };
        canvas.DrawRect(x - 46, -90, 92, 90 + y, beam);
        canvas.DrawOval(x, y, 46, 14, beam);
    }
}
