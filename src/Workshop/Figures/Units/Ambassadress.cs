using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>She walks slowly, knows why the swarm came, and strikes with her case.</summary>
internal static class Ambassadress
{
    private static readonly Figure she = new("special_ambassadress", Soldier.Draw, Aqua, Gold, Cyan)
    {
        Face = HeroHead.Of("hero_special_ambassadress"), Weapon = Weapons.Case, Gear = Gear.Coat | Gear.Sash | Gear.Cape,
        Size = 1.2f, Bulk = .86f, Head = 1.2f, Reach = 240,
        Motions = [Idle(), Walk(1.3f, 5), Death(), Strike(drawings: 8), Raise("shield")]
    };

    /// <summary>The last of her people whom the machines haven't filed. He is very old, and very polite about it.</summary>
    private static readonly Figure last = new("stage_14_cinematic_ascendii", Soldier.Draw, Violet, Gold, Cyan)
    {
        Face = HeroHead.Of("hero_special_ambassadress") with
        {
            Close = null, Parts =
            [
                .. HeroHead.Of("hero_special_ambassadress").Parts,
                HeadPart.White("M-22,22 C-10,34 0,30 10,30 C22,30 34,30 42,18 C48,50 34,92 14,112 C-8,92 -24,56 -22,22Z").OnlyInFront(),
                HeadPart.Line("M4,44 C2,64 6,84 12,98 M22,44 C24,60 22,74 18,88")
            ]
        },
        Gear = Gear.Coat | Gear.Sash | Gear.Cape, Size = 1.24f, Bulk = .86f, Head = 1.2f, Reach = 240,
        Motions =
        [
            Idle(), Walk(1.3f, 5), new Motion("back", 4, 6, ClipWrap.Loop, static time => new Pose { Heading = 90, Breath = MathF.Sin(time * MathF.Tau) })
        ]
    };

    public static IReadOnlyList<Figure> All { get; } = [she];

    public static IReadOnlyList<Figure> Others { get; } = [last];
}
