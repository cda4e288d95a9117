using static Quellmarch.Workshop.Icons.Grounds;

namespace Quellmarch.Workshop.Icons;

/// <summary>Every icon, in the notation of <see cref="IconArt"/>. Parts that several icons share come first.</summary>
internal static class IconBook
{
    public const string Padlock = "w arc 0 -6 9 180 180 5 + bar -9 -6 -9 0 5 + bar 9 -6 9 0 5|z box -16 -4 32 24 6|-k disc 0 6 3.6|-k bar 0 7 0 12 3";

    private const string Gun = "d box -8 3 7 9 2|d box 14 -3 14 5 1|s box -21 -5 36 10 3";
    private const string Drone = "c glow 16 13 15|w box 7 8 19 11 5";
    private const string Bomb = "w path M-11 -24L-4 -17L4 -17L11 -24L8 -8L-8 -8Z|s path M-8 -11L8 -11Q14 3 0 19Q-14 3 -8 -11Z|-z box -11 -6 22 4 0";
    private const string Tower = "d box -20 11 40 13 5|s box -14 1 28 13 5|-c disc -7 18 2.4|-c disc 0 18 2.4|-c disc 7 18 2.4";
    private const string Rocket = "w box -4 -8 8 16 1|r path M-4 -7Q-3 -14 0 -17Q3 -14 4 -7Z";
    private const string Cartridge = "w path M-6.5 -3Q-6.5 -17 0 -25Q6.5 -17 6.5 -3Z|y box -6.5 -4 13 22 1.5|y box -8.5 15 17 6 1.5";
    private const string Sword = "M-4.5 9L-4.5 -18L0 -26L4.5 -18L4.5 9Z";
    private const string Coin = "z disc 0 0 15|-y arc 0 0 10.5 0 360 2|-k arc 0 0 5 60 300 3.4|-k bar 2 2 6 6 3.4";

    public static IReadOnlyList<Icon> Powers { get; } =
    [
        new("orbital_strike", Strike, "c glow 0 12 30|d oval 0 17 22 7|-r oval 0 16.5 17 4.5|c path M-4 -18L4 -18L9 15Q0 21 -9 15Z|-w path M-1.5 -18L1.5 -18L4 15Q0 18 -4 15Z|z star 0 15 10 6 .45|b box -23 -24 13 8 1|b box 10 -24 13 8 1|w box -9 -26 18 11 4"),
        new("bombs", Strike, $"at 10 -2 20 .75|{Bomb}|at -8 3 20 .95|{Bomb}"),
        new("mines", Strike, "r glow 0 -10 24|d bar -14 8 -19 16 5|d bar 14 8 19 16 5|d box -20 0 40 14 6|s path M-15 1Q-13 -11 0 -11Q13 -11 15 1Z|r disc 0 -11 6|-w disc -2 -13 1.8"),
        new("mortar", Strike, $"a glow 12 -15 18|d oval -9 19 14 4.5|d bar 3 0 12 18 4|at -4 8 35 1|s box -7 -15 14 29 4|o box -8 -4 16 9 2|k oval 0 -15 7 3|at 12 -13 35 .65|{Rocket}"),
        new("turret_drop", Night, "w path M-22 -7Q-20 -25 0 -25Q20 -25 22 -7Q11 -12 0 -7Q-11 -12 -22 -7Z|-w bar -19 -6 -9 8 1.6|-w bar 19 -6 9 8 1.6|d box -14 13 28 10 4|b box -11 0 20 15 6|a box -1 4 9 6 2|d bar 9 6 19 4 5"),
        new("energy_surge", Wonder, "c glow 0 0 32|c arc 0 0 20 -60 110 4|c arc 0 0 20 120 110 4|z path M5 -25L-14 4L-3 4L-7 25L14 -5L4 -5L11 -25Z"),
        new("repair", Help, "at 1 1 40 1|w arc 0 -13 8 -45 270 7.5 + bar 0 -4 0 21 9|-k disc 0 19 2.2|at 0 0 0 1|z star -14 -12 7 4 .4|z star 16 14 6 4 .4"),
        new("heal", Help, "g glow 0 0 32|w box -7.5 -21 15 42 4 + box -21 -7.5 42 15 4"),
        new("shield", Build, "c glow 0 0 30|w path M0 -24Q11 -17 21 -17Q23 10 0 24Q-23 10 -21 -17Q-11 -17 0 -24Z|-b path M0 -18Q9 -13 16 -12Q17 8 0 18Q-17 8 -16 -12Q-9 -13 0 -18Z|-w star 0 0 9 5 .45"),
        new("taunt", Strike,
            "d bar -9 6 -6 18 7|w path M-12 -7L9 -19L9 16L-12 6Z|r box -21 -7 11 13 4|z bar 15 -10 20 -14 4|z bar 16 -1 23 -1 4|z bar 15 8 20 12 4"),
        new("mega_damage", Strike, $"a glow 0 0 32|at -13 4 -14 .8|{Cartridge}|at 13 4 14 .8|{Cartridge}|at 0 1 0 1|{Cartridge}"),
        new("stomp", Strike,
            "a glow 0 14 30|z star 0 18 25 9 .55|w path M-9 -25L6 -25L7 -4L18 2Q22 9 17 13L-12 13Z|-r box -9 -14 15 6 0|-d box -12 8 31 6 2|y bar -19 6 -26 0 3|y bar 22 6 27 0 3"),
        new("blender", Strike,
            "a glow 0 0 32|a arc 0 0 23 20 120 4 + arc 0 0 23 200 120 4|at 0 0 45 1|w path M-23 -3L-6 -5L-6 5L-17 5Z|w path M23 3L6 5L6 -5L17 -5Z|at 0 0 0 1|r disc 0 0 9|-z disc 0 0 4"),
        new("call_of_valor", Strike,
            "a glow 0 0 32|s bar -15 -24 -15 24 4|r path M-13 -22L20 -22L12 -12L20 -2L-13 -2Z|z star 0 -12 7 5 .45|z path M-5 15L6 5L17 15L17 22L6 12L-5 22Z"),
        new("invisibility", Wonder, "w path M-24 0Q0 -25 24 0Q0 25 -24 0Z|v disc 0 0 9|-k disc 0 0 4.5|-w disc -3 -4 2.4|r bar -17 18 17 -18 5"),
        new("frostbite", Frost, "i glow 0 0 30|i bar 0 -22 0 22 6 + bar -19 -11 19 11 6 + bar -19 11 19 -11 6|-w disc 0 0 5"),
        new("bollard", Strike, "c glow 0 -12 24|d oval 0 18 19 6|s box -8 -8 16 26 4|-c box -8 2 16 4 0|c disc 0 -13 8|-w disc -2 -15 2.6"),
        new("accumulator", Life, "s box -16 -16 32 37 5|d box -7 -23 14 8 2|-k box -11 -10 22 26 2|z path M4 -9L-8 5L-1 5L-4 15L8 0L1 0Z"),
    ];

    public static IReadOnlyList<Icon> HeroPowers { get; } =
    [
        new("fire_bottle", Strike,
            "a glow 4 -14 28|at 2 3 20 1|r path M0 -31Q-10 -21 -5 -12L5 -12Q10 -21 0 -31Z|-z path M0 -25Q-5 -18 -3 -13L3 -13Q5 -18 0 -25Z|w box -4 -13 8 10 2|g path M-5 -5L5 -5Q12 1 12 8L12 18Q12 23 7 23L-7 23Q-12 23 -12 18L-12 8Q-12 1 -5 -5Z|-w box -7 6 14 10 1"),
        new("power_shots", Strike,
            "a glow 13 -13 26|a star 14 -14 15 9 .5|z star 14 -14 9 8 .45|at -6 6 -45 1|e path M-14 2L-5 2L-9 17L-18 15Z|s box -15 -6 29 9 3|d box -5 -8 12 13 4|-k disc 1 -4.5 1.6|-k disc 1 1.5 1.6"),
        new("planted_bomb", Strike,
            "r glow 0 -10 28|d bar -11 8 -19 19 5|d bar 11 8 19 19 5|s box -14 -8 28 24 5|-k box -10 0 20 10 2|-r bar -6 5 -1 5 4|-r bar 3 5 6 5 4|r disc 0 -11 8|-w disc -2.6 -13.6 2.4|z bar 6 -18 12 -24 3"),
        new("detonation", Strike,
            "a glow 0 0 32|a star 0 0 27 10 .55|z star 0 0 18 9 .6|-w disc 0 0 7|w bar -25 21 -18 14 4|w bar 25 21 18 14 4"),
        new("overcharge", Wonder, "c glow 0 4 32|s bar -17 -6 17 -6 4|w oval -17 -9 9 3|w oval 17 -9 9 3|w path M-13 0Q-12 -13 0 -13Q12 -13 13 0Q12 12 0 12Q-12 12 -13 0Z|-c box -7 -4 15 8 4|z path M5 6L-7 18L0 18L-4 28L9 14L2 14L7 6Z"),
        new("moods", Life, "g glow -14 8 20|r glow 14 8 20|w path M-6 -25L6 -25L6 -10Q21 -2 21 10Q21 23 0 23Q-21 23 -21 10Q-21 -2 -6 -10Z|-g path M0 1L-17 1Q-20 20 0 20Z|-r path M0 1L17 1Q20 20 0 20Z|d box -9 -28 18 6 2|-w disc -10 9 2.6|-w disc 9 12 2"),
        new("happy_mood", Life,
            "g glow 0 8 28|w path M-6 -25L6 -25L6 -10Q21 -2 21 10Q21 23 0 23Q-21 23 -21 10Q-21 -2 -6 -10Z|-g path M17 -1L-17 -1Q-20 20 0 20Q20 20 17 -1Z|d box -9 -28 18 6 2|-w disc -7 5 2.6|-w disc 7 5 2.6|-w bar -7 11 0 15 2.6|-w bar 0 15 7 11 2.6"),
        new("angry_mood", Strike,
            "r glow 0 8 28|w path M-6 -25L6 -25L6 -10Q21 -2 21 10Q21 23 0 23Q-21 23 -21 10Q-21 -2 -6 -10Z|-r path M17 -1L-17 -1Q-20 20 0 20Q20 20 17 -1Z|d box -9 -28 18 6 2|-w bar -11 2 -4 6 2.6|-w bar 11 2 4 6 2.6|-w bar -7 15 0 11 2.6|-w bar 0 11 7 15 2.6"),
        new("clones", Wonder,
            $"c glow 0 2 30|at -13 4 -8 .78|{Horned('i')}|at 13 4 8 .78|{Horned('i')}|at 0 1 0 1|{Horned('c')}|-k path M-10 -2L-1 4L-9 6Z|-k path M10 -2L1 4L9 6Z"),
        new("dragons", Wonder,
            "c glow 0 0 32|c arc -3 6 16 60 200 8|y bar -14 -8 -20 -16 4 + bar -18 2 -26 -2 4 + bar -16 14 -24 18 4|y path M0 -14L-9 -29L7 -19Z|c path M-10 -12Q-6 -21 8 -20L24 -12Q27 -8 22 -6L8 -3L20 4Q14 9 4 6Q-10 4 -10 -12Z|-k disc 6 -13 2.6|-w disc 7 -14 1"),
        new("burn", Strike, "a glow 0 10 32|d oval 0 20 21 5|s path M-13 -20Q-8 -28 -3 -20L-3 -3L-13 -3Z|s path M3 -20Q8 -28 13 -20L13 -3L3 -3Z|-w bar -10 -17 -10 -8 2|-w bar 6 -17 6 -8 2|a path M-15 -2L-1 -2Q-1 10 -8 21Q-15 10 -15 -2Z|a path M1 -2L15 -2Q15 10 8 21Q1 10 1 -2Z|-z path M-12 -2L-4 -2Q-4 7 -8 14Q-12 7 -12 -2Z|-z path M4 -2L12 -2Q12 7 8 14Q4 7 4 -2Z"),
        new("roar", Strike, "r glow -6 0 30|o path M-23 -16Q-12 -24 0 -17L2 -9L-6 -3L1 6L-2 16Q-13 23 -23 14Z|-k path M-6 -4L2 -8L3 5Z|-k bar -15 -10 -7 -8 3|z arc 0 0 12 -40 80 4|z arc 0 0 19 -42 84 4|z arc 0 0 26 -44 88 4"),
        new("holy_shield", Build,
            "y glow 0 0 32|w path M0 -25Q11 -18 21 -18Q23 9 0 25Q-23 9 -21 -18Q-11 -18 0 -25Z|-b path M0 -19Q9 -14 16 -13Q17 7 0 18Q-17 7 -16 -13Q-9 -14 0 -19Z|z bar 0 -13 0 12 6 + bar -9 -4 9 -4 6"),
        new("ghosts", Night,
            $"c glow 0 0 32|at -12 3 -32 .92|c path {Sword}|at 12 3 32 .92|c path {Sword}|at 0 0 0 1.06|w path {Sword}|z box -9 9 18 5 2|d box -2.5 14 5 9 1"),
        new("whirlwind", Strike,
            "a glow 0 0 32|a arc 0 0 21 200 130 6 + arc 0 0 21 20 130 6|z path M20 -16L26 -4L13 -5Z + path M-20 16L-26 4L-13 5Z|at 0 0 35 1|w box -5 -9 10 18 2|r path M-5 -8Q-4 -17 0 -20Q4 -17 5 -8Z|-k box -5 2 10 3 0|y path M-5 9L5 9L8 16L-8 16Z"),
        new("far_missiles", Build,
            "c glow 10 -10 26|-c arc 0 0 23 0 360 3|-w bar 0 -28 0 -19 3|-w bar 0 19 0 28 3|-w bar -28 0 -19 0 3|-w bar 19 0 28 0 3|at 0 0 45 1.25|w box -5 -9 10 18 2|r path M-5 -8Q-4 -17 0 -20Q4 -17 5 -8Z|-k box -5 2 10 3 0|y path M-5 9L5 9L8 16L-8 16Z"),
        new("mothership", Wonder,
            "v glow 0 10 28|z path M-7 -12L0 -27L7 -12Z|z path M-15 -10L-12 -21L-6 -11Z|z path M15 -10L12 -21L6 -11Z|v path M-27 8Q-24 -13 0 -14Q24 -13 27 8Q16 0 0 2Q-16 0 -27 8Z|-w path M-5 4L5 4L13 26L-13 26Z|-k disc 0 17 4|z oval 0 2 9 4"),
        new("drones", Wonder,
            "v glow 4 12 24|at -9 -14 0 .8|v path M-15 -9Q8 -13 22 -4Q6 -3 2 0Q6 3 22 4Q8 13 -15 9Q-9 0 -15 -9Z|z disc -3 0 4.5|at 8 -2 0 .8|v path M-15 -9Q8 -13 22 -4Q6 -3 2 0Q6 3 22 4Q8 13 -15 9Q-9 0 -15 -9Z|z disc -3 0 4.5|at 0 0 0 1|z star 12 18 10 7 .45|z star -10 18 8 7 .45"),
        new("pets", Wonder,
            "a glow 0 0 30|e path M-20 -4L-21 -24L-7 -15L8 -15L21 -24L20 -4Q24 6 15 13L-13 13Q-24 6 -20 -4Z|-g disc -8 -3 4.4|-g disc 8 -3 4.4|-g disc 0 -9 3.2|d path M-15 10L15 10L11 22L-11 22Z|-w path M-11 10L-8 17L-5 10Z + path M-3 10L0 17L3 10Z + path M5 10L8 17L11 10Z"),
        new("acid_rat", Wonder,
            "g glow 0 0 30|s disc -14 -12 9|s disc 14 -12 9|-t disc -14 -12 5|-t disc 14 -12 5|s path M-18 -4Q0 -22 18 -4Q14 12 0 22Q-14 12 -18 -4Z|-g disc -7 -1 3.6|-g disc 7 -1 3.6|t disc 0 20 4.4|-w bar -6 14 -20 11 2 + bar -6 16 -20 18 2 + bar 6 14 20 11 2 + bar 6 16 20 18 2"),
        new("sheep", Strike,
            "a glow 0 0 30|w disc -12 -12 9 + disc 0 -16 10 + disc 12 -12 9 + disc 16 0 9 + disc -16 0 9 + disc -10 11 9 + disc 10 11 9 + disc 0 0 14|d path M-9 -8Q0 -14 9 -8L7 10Q0 19 -7 10Z|d path M-9 -5L-19 -1L-10 3Z + path M9 -5L19 -1L10 3Z|-z disc -4 -2 2.8|-z disc 4 -2 2.8"),
        new("infantry", Night,
            "g glow 0 8 30|at -9 3 0 .8|e path M-12 25Q-12 6 0 6Q12 6 12 25Z|o disc 0 -3 11|-a box 3 -3 12 7 3|at 10 6 0 .8|e path M-12 25Q-12 6 0 6Q12 6 12 25Z|o disc 0 -3 11|-a box 3 -3 12 7 3|at 0 0 0 1|z star 0 -19 8 5 .45"),
        new("gas_cloud", Life,
            "g glow 0 0 32|g disc -12 5 10|g disc 11 6 11|g disc 0 -7 13|g disc 0 11 9|-k disc -5 -6 3.6|-k disc 6 -6 3.6|-k bar -5 6 6 6 3|-k bar 0 3 0 9 3"),
        new("repair_robot", Help,
            "c glow 0 0 30|s bar 0 -12 0 -20 3|b oval -8 -21 8 3|b oval 8 -21 8 3|s bar -12 5 -18 15 4|s bar 12 5 18 15 4|w disc 0 0 14|y box -9 6 18 5 2|c disc 3 -2 6|-w disc 1 -4 2"),
        new("big_gun", Strike,
            "a glow 9 9 26|z bar -17 -17 12 12 9|-w bar -17 -17 12 12 3.4|r arc 10 10 13 0 360 4|r bar 10 -8 10 0 4 + bar 10 20 10 27 4 + bar -8 10 0 10 4 + bar 20 10 27 10 4|z star 10 10 8 6 .45|b path M-27 -13L-13 -27L-9 -17L-17 -9Z"),
        new("meal", Night,
            $"c glow 17 6 26|at -1 2 0 .88|{DragonHead('g', 'a')}|c path M11 9L16 0L25 -1L30 7L25 16L15 16Z|-w path M17 3L24 2L19 9L14 9Z"),
        new("quills", Strike,
            "a glow 0 4 30|at -12 18 -24 1|a path M-6 4L-4 -22L0 -33L4 -22L6 4Z|-w path M-2 -20L0 -32L2 -20Z|at 12 18 24 1|a path M-6 4L-4 -22L0 -33L4 -22L6 4Z|-w path M-2 -20L0 -32L2 -20Z|at 0 18 0 1.15|a path M-6 4L-4 -26L0 -38L4 -26L6 4Z|-w path M-2 -24L0 -37L2 -24Z"),
        new("energy_breath", Wonder,
            $"c glow 17 6 30|at -1 2 0 .88|{DragonHead('b', 'c')}|w star 21 7 13 8 .5|-c disc 21 7 4.5"),
    ];

    public static IReadOnlyList<Icon> Orders { get; } =
    [
        new("stop", Order, "r path M-9 -22L9 -22L22 -9L22 9L9 22L-9 22L-22 9L-22 -9Z|w box -9 -9 18 18 3"),
        new("deploy", Night, "o glow 0 -14 28|r path M-8 -11Q-10 -21 0 -28Q10 -21 8 -11Z|-z path M-4 -11Q-5 -17 0 -22Q5 -17 4 -11Z|d bar -13 -3 -18 11 5|d bar 13 -3 18 11 5|w path M-11 -12L11 -12L14 5Q10 18 0 22Q-10 18 -14 5Z|-b box -8 -8 16 8 2|-c disc 0 7 4.6"),
        new("cancel", Strike, "w bar -11 -11 11 11 8 + bar -11 11 11 -11 8"),
        new("recall", Order, "c glow -10 16 16|c oval -10 17 12 5|w arc 1 -7 11 180 180 7 + bar 12 -7 12 14 7 + path M-20 -4L0 -4L-10 10Z"),
        new("swap", Order, "c path M-21 -14L3 -14L3 -22L21 -9L3 4L3 -4L-21 -4Z|z path M21 4L-3 4L-3 -4L-21 9L-3 22L-3 14L21 14Z"),
        new("sell", Trade, $"at 1 0 0 .88|g path M-3 -22L18 -22Q22 -22 22 -18L22 3L2 23L-22 -2Z|-k disc 15 -15 3.4|at -6 6 0 .85|{Coin}"),
        new("upgrade", Trade, "at 0 -1 0 .85|w path M0 -3L21 17L21 29L0 10L-21 29L-21 17Z|z path M0 -24L21 -4L21 8L0 -11L-21 8L-21 -4Z"),
        new("locked", Order, Padlock),
        new("rally", Order, "w bar -12 23 -12 -22 4|b path M-10 -22L20 -18L11 -9L20 1L-10 3Z|-w star 1 -10 5.5 5 .45"),
        new("attack", Order, "r arc 0 0 15 0 360 5|w bar 0 -25 0 -9 5 + bar 0 9 0 25 5|w bar -25 0 -9 0 5 + bar 9 0 25 0 5|z disc 0 0 3.6"),
        new("follow", Order, "g path M-20 -16L-5 0L-20 16L-9 16L6 0L-9 -16Z|w path M-2 -16L13 0L-2 16L9 16L24 0L9 -16Z"),
    ];

    public static IReadOnlyList<Icon> Squads { get; } =
    [
        new("soldiers", Night, "z star 0 -14 10 5 .45|y path M-19 8L0 -5L19 8L19 16L0 3L-19 16Z|y path M-19 21L0 8L19 21L19 29L0 16L-19 29Z"),
        new("mechas", Night, "s star 0 0 25 8 .76|d disc 0 0 13|a disc 0 0 6"),
        new("masters", Night, "c glow 0 0 28|v path M-25 0Q0 -25 25 0Q0 25 -25 0Z|w disc 0 0 10|-v disc 0 0 6.5|-k disc 0 0 3"),
        new("ranger", Night, $"{Bust('b', 'a')}|at 2 19 -24 .85|{Gun}"),
        new("sniper", Night, $"{Bust('b', 'r')}|o path M-31 40Q-28 8 -21 0Q-24 -25 0 -25Q12 -24 15 -13Q-6 -18 -8 2Q-8 14 4 16L8 40Z|at 3 17 -38 .9|d box 8 -2.5 30 4 1|{Gun}|s box -12 -10 15 5 2"),
        new("gunner", Night,
            $"{Bust('b', 'a')}|-z bar -20 18 -18 20 4|-z bar -14 21 -12 23 4|s bar 6 11 21 11 4|s bar 6 16 21 16 4|s bar 6 21 21 21 4|d box -8 7 15 18 4"),
        new("flamewalker", Night, $"{Mecha('b', 'a')}|a glow 15 8 22|r path M6 21Q2 12 8 6Q9 -2 17 -9Q16 0 22 5Q28 14 21 21Z|-z path M10 20Q7 12 15 3Q21 12 18 20Z|d bar -9 16 5 16 9"),
        new("shellstorm", Night, $"{Mecha('b', 'a')}|d box -26 -20 19 18 4|-r disc -21 -15 3|-r disc -13 -15 3|-r disc -21 -7 3|-r disc -13 -7 3|d box 4 6 19 16 4|-r disc 9 11 3|-r disc 17 11 3|-r disc 9 18 3|-r disc 17 18 3"),
        new("brawler", Night, $"{Mecha('b', 'a')}|d bar -14 14 0 16 9|s box -5 2 28 23 8|-d bar 4 9 4 19 2|-d bar 11 9 11 19 2|-d bar 18 9 18 19 2"),
        new("guardian", Night, $"w path M-10 -14L-21 -24L-2 -19Z|{Bust('b', 'c')}|c glow 15 2 20|c path M6 22L19 -17L23 -20L22 -15L11 24Z|d bar 2 17 16 22 5"),
        new("channeller", Night, "v path M-28 40L-22 0Q-20 -23 -2 -23Q14 -21 14 -3L20 40Z|-k path M-6 7Q-10 -13 2 -14Q12 -11 11 5Z|-c disc 1 -3 2.8|-c disc 8 -3 2.8|c glow 14 14 22|c disc 14 14 7.5|-w disc 12 12 2.6"),
        new("diplomat", Night, $"{Bust('b', 'a')}|w path M-20 -7Q-19 -23 -2 -23Q13 -23 15 -10L21 -7Z|-z star -2 -15 4.5 5 .45|{Drone}|-r disc 19 13.5 3"),
    ];

    public static IReadOnlyList<Icon> Towers { get; } =
    [
        new("minigun_tower", Night, $"{Tower}|d bar 2 -13 20 -16 5|d bar 2 -5 20 -8 5|b box -15 -20 23 22 8|a box -2 -14 11 7 3"),
        new("laser_tower", Night, $"r glow 0 -14 28|{Tower}|b path M-10 2L-6 -12L6 -12L10 2Z|r disc 0 -14 8.5|-w disc -3 -17 2.8"),
        new("rocket_tower", Night,
            $"{Tower}|at -10 -10 12 .85|{Rocket}|at 0 -12 12 .85|{Rocket}|at 10 -10 12 .85|{Rocket}|at 0 0 0 1|b box -17 -10 34 13 5|-c box -11 -6 22 3 1"),
        new("barracks", Night, "b path M-23 20L-21 -4Q-19 -20 0 -20Q19 -20 21 -4L23 20Z|a glow 0 8 16|a path M-10 20L-10 2Q-10 -6 0 -6Q10 -6 10 2L10 20Z|-k disc 0 4 4|-k path M-7 20Q-7 9 0 9Q7 9 7 20Z|d box -25 18 50 7 3|w star 0 -13 5 5 .45"),
        new("portal", Stone, "v glow 0 0 32|s oval 0 -1 22 26|k oval 0 -1 15 19|-v oval 0 -1 13 17|-c arc 0 -1 9 200 200 3|-w arc 0 -1 5 20 230 3|d path M-14 -24L-17 -31L-6 -26Z|d path M14 -24L17 -31L6 -26Z|s box -24 18 48 8 3"),
        new("charge", Stone, "a glow 0 0 32|z arc 0 0 23 -90 260 5|s path M-14 9L-11 -10L3 -15L15 -5L12 12L-5 15Z|-a path M-6 -1L2 -8L8 2L0 7Z|-w disc -5 -7 2.2"),
        new("psy_tower", Night, $"v glow 0 -12 30|{Tower}|v path M0 -27L10 -12L0 4L-10 -12Z|-w path M0 -23L-6 -12L-2 -12Z|v disc -17 -4 3.4|v disc 17 -4 3.4"),
        new("radar", Night, "d box -15 15 30 9 3|s bar 0 15 2 2 7|w path M-19 -20L17 9Q0 18 -13 6Q-23 -6 -19 -20Z|s bar -1 -5 9 -15 3.4|r disc 10 -16 4.4"),
        new("refinery", Night, "s box -22 -2 44 25 4|b path M-22 -2L-22 -13L-8 -2Z + path M-8 -2L-8 -13L6 -2Z|d box 8 -24 10 24 3|c disc -11 11 4|c disc 2 11 4|-a box 10 7 8 9 1"),
    ];

    /// <summary>The additional abilities of towers.</summary>
    public static IReadOnlyList<Icon> Specials { get; } =
    [
        new("inferno", Strike, "a glow 0 4 30|d bar -23 9 -6 4 5|d bar -23 16 -6 11 5|r path M-8 20Q-18 6 -6 -5Q-5 -16 6 -24Q6 -12 14 -5Q23 8 11 20Z|-z path M-3 19Q-8 9 2 -3Q12 9 7 19Z"),
        new("cluster", Night, $"a glow 8 8 22|at -9 -9 135 1.15|{Rocket}|at 0 0 0 1|z star -1 0 9 6 .4|o disc 12 -4 4.6|o disc 17 8 4.6|o disc 8 16 4.6|o disc -4 16 4.6"),
        new("napalm", Strike, "a glow 0 8 30|d oval 0 18 23 6|r path M-21 17Q-21 4 -13 -2Q-11 5 -8 6Q-8 -14 3 -23Q3 -10 9 -2Q14 0 14 -8Q23 4 21 17Z|-z path M-9 17Q-8 6 1 -3Q9 6 9 17Z"),
        new("three_beams", Night, "r glow 0 15 26|r bar 0 15 -18 -20 5|r bar 0 15 0 -23 5|r bar 0 15 18 -20 5|b path M-11 23L-7 9L7 9L11 23Z|w disc 0 11 5"),
        new("deadly_ray", Strike, "r glow 8 -8 30|r bar -19 19 9 -9 8|w bar -19 19 9 -9 2.6|z star 11 -11 13 8 .4|d path M-25 25L-21 11L-11 21Z"),
    ];

    public static IReadOnlyList<Icon> Resources { get; } =
    [
        new("credits", Trade, $"at -6 -5 0 1|{Coin}|at 7 6 0 1|{Coin}"),
        new("tech_point", Wonder, "v glow 0 0 30|v star 0 0 23 3 1|-w star 0 0 15 3 1|-v star 0 0 11 3 1|w disc 0 0 5"),
        new("energy", Life,
            "c glow 0 0 32|c path M-14 -6L-6 6L-14 21L-21 7Z|c path M14 -6L21 7L14 21L6 6Z|c path M0 -25L12 -3L0 23L-12 -3Z|-w path M0 -22L-9 -3L-3 -3Z"),
        new("command_point", Night, "y path M-18 -22L18 -22L18 8L0 24L-18 8Z|-b path M-13 -17L13 -17L13 6L0 17L-13 6Z|z star 0 -3 12 5 .45"),
        new("experience", Trade, "z star 0 1 24 5 .5"),
        new("trophy", Trade, "z arc -12 -10 8 60 240 4 + arc 12 -10 8 240 240 4|z path M-14 -22L14 -22L13 -4Q10 6 0 8Q-10 6 -13 -4Z|y box -3 6 6 9 1|y box -11 14 22 7 2|-r star 0 -9 6.5 5 .45"),
        new("skull", Strike, "w path M-19 -5Q-19 -24 0 -24Q19 -24 19 -5Q19 6 11 9L11 20L-11 20L-11 9Q-19 6 -19 -5Z|-k disc -7 -4 5.4|-k disc 8 -4 5.4|-k path M0 3L4 10L-4 10Z|-k bar -4 14 -4 20 2|-k bar 4 14 4 20 2"),
        new("time", Order, "w disc 0 0 21|-k bar 0 0 0 -13 4|-k bar 0 0 9 5 4|-r disc 0 0 2.6"),
    ];

    public static IReadOnlyList<Icon> All { get; } = [.. Powers, .. HeroPowers, .. Orders, .. Squads, .. Towers, .. Specials, .. Resources];

    public static Icon Find(string name) => All.First(icon => icon.Name == name);

    private static string Bust(char suit, char visor) =>
        $"{suit} path M-30 44Q-30 12 -4 12Q19 12 21 44Z|{suit} box -18 -18 31 30 14|{visor} box -2 -11 18 13 6";

    private static string Horned(char suit) =>
        $"w path M-12 -7L-21 -26L-3 -15Z + path M12 -7L21 -26L3 -15Z|{suit} path M-16 12Q-20 -15 0 -17Q20 -15 16 12Q0 24 -16 12Z";

    /// <summary>A dragon's head with open jaws.</summary>
    private static string DragonHead(char skin, char comb) =>
        $"{comb} path M-20 -10L-31 -17L-19 -19L-21 -30L-9 -22L-3 -31L2 -17Z|"
        + $"{skin} path M-25 6Q-28 -19 -8 -20Q4 -20 8 -13L22 -12Q28 -8 25 -2L7 0L2 7L7 13L20 15Q19 22 6 24Q-23 26 -25 6Z|"
        + "w path M10 -2L13 5L16 -3Z + path M19 -3L21 3L24 -3Z + path M9 14L12 8L15 15Z|-w disc -7 -9 5.4|-k disc -5 -9 2.8";

    private static string Mecha(char suit, char visor) =>
        $"s path M-24 40L-20 4L16 4L22 40Z|{suit} box -12 -20 28 25 8|{visor} box 2 -14 16 9 3|{suit} disc -17 7 10.5";
}
