using Quellmarch.Workshop.Icons;

namespace Quellmarch.Workshop.UpgradesRoom;

/// <summary>The sign of each upgrade, in the notation of <see cref="IconArt"/>. Signs for more health show whose it is.</summary>
internal static class UpgradeSigns
{
    private const string Heart = "r path M0 19L-18 0Q-23 -14 -11 -17Q-3 -17 0 -9Q3 -17 11 -17Q23 -14 18 0Z|-w disc -9 -9 3.4";
    private const string Bolt = "z path M5 -25L-14 4L-3 4L-7 25L14 -5L4 -5L11 -25Z";
    private const string Clock = "w disc 0 0 15|-k bar 0 0 0 -9 3|-k bar 0 0 6 4 3|-r disc 0 0 2.2";
    private const string Crosshair = "r arc 0 0 19 0 360 4.5|r bar 0 -27 0 -14 4.5 + bar 0 14 0 27 4.5 + bar -27 0 -14 0 4.5 + bar 14 0 27 0 4.5";
    private const string Grenade = "d box -6 -17 12 9 2|s path M-2 -19L14 -19L19 -4L14 -3L10 -13L-2 -13Z|o oval 0 6 14 16|-k bar -13 3 13 3 2|-k bar -12 11 12 11 2|-k bar -5 -8 -5 21 2|-k bar 5 -8 5 21 2|y arc -12 -15 5 0 360 3";
    private const string Crystal = "c path M0 -22L11 -3L0 21L-11 -3Z|-w path M0 -19L-8 -3L-3 -3Z";
    private const string Drone = "s bar 0 -8 0 -15 3|w oval -9 -16 9 3|w oval 9 -16 9 3|b path M-14 -3Q-12 -11 0 -11Q12 -11 14 -3L9 9L-9 9Z|a disc 0 0 5|-w disc -1.6 -1.8 1.6|d bar -6 10 -9 17 3|d bar 6 10 9 17 3";
    private const string Gear = "s star 0 0 25 8 .76|d disc 0 0 13";
    private const string Sword = "M-4.5 9L-4.5 -18L0 -26L4.5 -18L4.5 9Z";

    public static IReadOnlyList<(string Name, string Art)> All { get; } =
    [
        ("hoorah", "c glow 0 0 32|b path M-17 -23L-8 -26Q0 -16 8 -26L17 -23L25 -6L15 1L16 23L-16 23L-15 1L-25 -6Z|-w path M-10 -12L10 -12L8 12L0 18L-8 12Z|-b path M-7 -9L7 -9L5 10L0 14L-5 10Z|-z star 0 1 6 5 .45"),
        ("high_tech", $"a glow 6 4 30|at -2 1 14 1.05|{Grenade}"),
        ("marine_suit", With("ranger", Heart)),
        ("sense_of_duty", $"{IconBook.Find("command_point").Art}|at 15 14 0 .85|g path M-4 -13L4 -13L4 -4L13 -4L13 4L4 4L4 13L-4 13L-4 4L-13 4L-13 -4L-4 -4Z"),
        ("last_man", $"a glow 0 0 34|{IconBook.Find("ranger").Art}|at 0 0 0 1|-z arc 0 2 25 150 240 4"),
        ("boot_camp", $"at -4 1 0 1.05|e path M-13 -22L5 -22L5 -3L19 3Q24 10 19 15L-13 15Z|-y box -13 -17 18 5 0|-k bar -3 -8 4 -8 2.4|-k bar -2 -2 5 -2 2.4|d box -14 14 35 7 2|at 14 -12 0 .72|{Clock}"),
        ("sniper_bullets", "a glow 10 -10 26|s path M-3 -28L27 2L20 9L-10 -21Z|at -1 1 45 1.1|y box -6 -3 12 25 2|-a box -6 14 12 4 0|r path M-6 -3Q-5 -18 0 -24Q5 -18 6 -3Z|-w path M-3 -5Q-2 -14 0 -19L0 -5Z"),
        ("xenobiology", $"g glow 0 0 28|v path M-17 -6Q-19 -20 0 -21Q19 -20 17 -6Q14 14 0 21Q-14 14 -17 -6Z|-g path M-13 -7L-2 1L-5 7Q-13 4 -13 -7Z|-g path M13 -7L2 1L5 7Q13 4 13 -7Z|at 0 0 0 1.05|{Crosshair}"),
        ("sniper_instakill", $"r glow 0 0 32|at -2 1 0 .95|{IconBook.Find("skull").Art}|at 9 -6 0 .7|{Crosshair}"),
        ("gunner_bomb", $"c glow 0 0 32|d disc -3 5 18|-w disc -10 -2 3.4|s box 3 -18 11 9 2|e bar 11 -17 17 -24 3|z star 19 -25 7 6 .45|at -3 6 0 .62|{Bolt}"),
        ("gunner_repair", IconBook.Find("repair").Art),
        ("mutagenesis", "g glow 0 6 30|w path M-7 -26L7 -26L7 -9Q21 -1 21 11Q21 24 0 24Q-21 24 -21 11Q-21 -1 -7 -9Z|-g path M-17 4L17 4Q20 20 0 20Q-20 20 -17 4Z|d box -10 -29 20 6 2|-w disc -8 12 3|-w disc 3 9 2.2|-w disc 8 15 2.6"),

        ("flamewalker_flashbangs", "z glow 0 0 34|z star 0 0 29 10 .55|-w star 0 0 20 10 .6|at -1 1 20 .9|s box -8 -15 16 33 4|-a box -8 -4 16 8 0|d box -6 -23 12 9 2|s path M0 -25L13 -24L16 -8L11 -8L9 -19L0 -19Z"),
        ("shellstorm_hazardous", "g glow 0 8 30|o oval 0 21 25 6|-g oval 3 21 17 3|y box -15 -23 30 43 4|-k box -15 -15 30 3 0|-k box -15 10 30 3 0|-k path M0 -11L12 8L-12 8Z|-z path M0 -6L8 6L-8 6Z|-k bar 0 -2 0 2 2.4|-k disc 0 4.4 1.3"),
        ("mecha_armor", With("brawler", Heart)),
        ("handroid", "r glow 0 -8 28|d path M-11 9L-21 4L-25 21L-20 22L-17 11L-9 15Z + path M11 9L21 4L25 21L20 22L17 11L9 15Z + path M-5 12L-8 25L-3 25L0 14L3 25L8 25L5 12Z|o disc 0 0 16|-k bar -15 5 15 5 2.4|r disc 0 -3 7|-w disc -2.4 -5.4 2.2|s box -4 -21 8 6 2|z star 0 -24 6 6 .45"),
        ("shellstorm_drone", $"a glow 0 14 24|at 0 -5 0 1.2|{Drone}|at 0 16 0 .85|r path M-5 -4L5 -4L4 8L0 13L-4 8Z"),
        ("brawler_drone", $"c glow 0 0 30|at -10 -7 -8 .82|{Drone}|at 11 9 8 .82|{Drone}"),
        ("harvester", $"c glow 0 14 28|at 13 12 12 .62|{Crystal}|at -14 15 -12 .5|{Crystal}|at -1 -3 0 1|d box -12 -24 24 11 3|s path M-11 -13L11 -13L5 7L0 19L-5 7Z|-w path M-9 -8L9 -11L8 -7L-7 -3Z|-w path M-6 1L6 -2L5 3L-4 6Z|a box -5 -21 10 5 1"),
        ("mecha_pilot", $"a glow 0 22 24|a path M-9 17L0 31L9 17Z|at 0 4 0 .8|{IconBook.Find("ranger").Art}|at 0 0 0 1|w path M-24 -9Q-21 -28 0 -28Q21 -28 24 -9Q16 -14 8 -9Q0 -14 -8 -9Q-16 -14 -24 -9Z|-r path M-8 -10Q-8 -24 0 -27Q8 -24 8 -10Q0 -14 -8 -10Z"),

        ("alien_alliance", $"v glow 0 0 32|{IconBook.Find("masters").Art}|at 15 13 0 .72|{Crystal}"),
        ("guardian_dash", $"c glow 4 -4 30|-c bar -27 -6 -9 -6 4|-c bar -25 5 -5 5 4|-c bar -22 16 -10 16 4|at 5 2 40 1.15|w path {Sword}|z box -9 9 18 5 2|d box -2.5 14 5 9 1"),
        ("master_arete", With("guardian", Heart)),
        ("guardian_celerity", "c glow 0 0 30|at -5 3 0 1|b path M-13 -22L5 -22L5 -3L19 3Q24 10 19 15L-13 15Z|-c box -13 -16 18 5 0|d box -14 14 35 6 2|w path M-9 -1Q-24 -4 -27 -19Q-18 -14 -8 -12Z|w path M-8 6Q-19 6 -24 -4Q-17 -2 -7 -2Z"),
        ("transcendence", "c glow 0 0 34|i path M-19 25L-18 -4Q-17 -25 0 -25Q17 -25 18 -4L19 25L11 18L6 25L0 18L-6 25L-11 18Z|-k path M-11 -6Q-6 -12 -1 -4L-3 2L-9 2Z|-k path M11 -6Q6 -12 1 -4L3 2L9 2Z|-c disc -6 -2 2.2|-c disc 6 -2 2.2|at 0 1 0 1|z oval 0 -29 12 3.4"),
        ("diplomat_focus", "v glow 0 0 32|v path M0 -25Q11 -18 21 -18Q23 10 0 25Q-23 10 -21 -18Q-11 -18 0 -25Z|-w path M0 -19Q9 -13 16 -12Q17 8 0 19Q-17 8 -16 -12Q-9 -13 0 -19Z|-v path M-11 0Q0 -11 11 0Q0 11 -11 0Z|-k disc 0 0 3.6"),
        ("mass_surge", "v glow 0 0 32|s arc 0 -14 8 0 360 5|d path M-13 -10L13 -10L22 21L-22 21Z|-v path M-11 -5L0 4L11 -5L11 2L0 11L-11 2Z|-v path M-11 5L0 14L11 5L11 12L0 21L-11 12Z"),
        ("diplomat_turret", $"e path M-27 24Q-22 10 -10 13L0 17L10 13Q22 10 27 24Z|at 0 -2 0 .95|{IconBook.Find("psy_tower").Art}"),
        ("singularity", "v glow 0 0 34|v arc 0 0 22 190 150 6 + arc 0 0 22 10 150 6|-c arc 0 0 16 60 130 3.4|-c arc 0 0 16 240 130 3.4|k disc 0 0 11|-w disc 20 -17 2|-w disc -22 14 2|-w disc -14 -22 1.6"),

        ("heavy_minigun", IconBook.Find("minigun_tower").Art),
        ("ballistic_research", IconBook.Find("rocket_tower").Art),
        ("efficient_buildup", $"at -3 3 -40 1|e bar 0 -6 0 26 7|s box -16 -21 32 15 3|-d box -16 -11 32 5 1|at 13 13 0 .78|{Clock}"),
        ("recycling_facility", "g glow 0 0 30|at 0 1 0 1|g arc 0 0 17 -80 80 7 + path M11 -3L27 -3L19 9Z|g arc 0 0 17 40 80 7 + path M-3 7L-9 23L-17 12Z|g arc 0 0 17 160 80 7 + path M-15 -6L-8 -24L1 -13Z|at 0 0 0 .5|" + Crystal),
        ("robotics", $"at -4 -2 0 1|{Gear}|-a disc 0 0 7.5|-w disc -2 -2 2.4|at 11 11 0 .66|z path M0 -17L21 3L21 17L0 -2L-21 17L-21 3Z"),
        ("self_destruct", $"a glow 0 0 34|r star 0 0 30 11 .6|z star 0 0 22 11 .6|at 0 2 0 .74|{IconBook.Find("minigun_tower").Art}"),
        ("hybrid_materials", With("minigun_tower", Heart)),
        ("scalable_systems", $"at -4 -2 0 1|{Gear}|-c disc 0 0 7.5|-w disc -2 -2 2.4|at 11 6 0 .66|w path M0 1L21 21L21 35L0 16L-21 35L-21 21Z|z path M0 -24L21 -4L21 10L0 -9L-21 10L-21 -4Z"),

        ("power_converter", $"{IconBook.Find("energy").Art}|at 9 8 0 .8|{Bolt}"),
        ("dropgun", IconBook.Find("turret_drop").Art),
        ("spacecraft", "c glow -18 8 18|c path M-27 2L-14 -2L-14 10Z|b path M-17 -10Q4 -20 28 0Q24 12 -15 14Z|-w path M-14 6L24 3Q20 10 -14 11Z|a path M8 -8Q18 -6 22 -1L8 0Z|b path M-18 -10L-21 -25L-11 -25L-2 -13Z|d path M-8 13L8 12L4 22L-10 22Z"),
        ("trade_agreement", IconBook.Find("credits").Art),
        ("vozovadu", $"{IconBook.Find("refinery").Art}|at 15 14 0 .7|{Crystal}"),
        ("research_treaty", $"at -3 -1 0 1|w path M-20 -24L14 -24L14 22Q4 16 -3 22Q-12 27 -20 22Z|-s bar -14 -15 6 -15 2.6|-s bar -14 -8 8 -8 2.6|-s bar -14 -1 2 -1 2.6|at 10 10 0 .72|{IconBook.Find("tech_point").Art}"),
        ("bombgun", $"{IconBook.Find("turret_drop").Art}|at 12 12 0 .62|a glow 0 0 30|r star 0 0 27 9 .6|z star 0 0 18 9 .6|-w disc 0 0 7"),
    ];

    /// <summary>Somebody with a badge at his lower right.</summary>
    private static string With(string icon, string badge) => $"{IconBook.Find(icon).Art}|at 14 13 0 .66|{badge}";
}
