using Quellmarch.Workshop.Drawing;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.HeadPart;

namespace Quellmarch.Workshop.Figures;

/// <summary>The heads of the crews in the heroes' machines, in the same units as <see cref="HeroHeads"/>.</summary>
internal static class CrewHeads
{
    private const uint Black = Colour.Ink, White = Colour.White, Blood = 0xc23a4a;
    private const string Face = "M-36,-14 C-38,28 -22,52 8,54 C34,52 45,26 43,-14 C40,-44 -34,-44 -36,-14Z";

    private static readonly HeadPart[] eyes =
    [
        Tint(White, 1, "M2,-1 C4,-14 20,-14 23,-1 C20,9 6,9 2,-1Z M30,-1 C32,-13 43,-13 45,-2 C43,8 33,8 30,-1Z"),
        Tint(0x4a6a3a, 1, "M11,-2 a5,6 0 1,0 10,0 a5,6 0 1,0 -10,0Z M34,-2 a4.6,6 0 1,0 9.2,0 a4.6,6 0 1,0 -9.2,0Z"),
        Tint(Black, 1, "M14,-2 a2.6,3.4 0 1,0 5.2,0 a2.6,3.4 0 1,0 -5.2,0Z M37,-2 a2.4,3.4 0 1,0 4.8,0 a2.4,3.4 0 1,0 -4.8,0Z")
    ];

    private static readonly HeadPart[] cap =
    [
        Suit("M-46,28 C-60,-46 -22,-66 8,-64 C42,-64 56,-40 46,-18 C26,-28 0,-26 -14,-16 C-22,0 -20,20 -22,38 C-32,42 -42,38 -46,28Z"), // padded cap
        Stroke(Black, 2.4f, "M-20,-58 C-32,-36 -34,-8 -32,30 M-2,-63 C-10,-48 -14,-36 -14,-20 M18,-62 C18,-48 16,-38 14,-25", .5f),
        Metal("M-44,8 a12,14 0 1,0 24,0 a12,14 0 1,0 -24,0Z"),
        Stroke(Black, 2.2f, "M-37,8 H-27 M-32,2 V14", .7f)
    ];

    /// <summary>Sure of himself, and loud.</summary>
    public static readonly HeroHead Driver = new("", Leather, Gold, Skin,
    [
        Third(Face), .. eyes,
        Stroke(0x4a2c22, 5.5f, "M0,-20 L24,-12 M31,-11 L47,-18"),
        Third("M24,2 C36,4 42,16 34,21 C28,23 22,19 22,13Z"),
        Tint(0x5c1c28, 1, "M8,30 C16,24 34,24 40,30 C38,48 14,50 8,30Z"),
        Tint(White, 1, "M11,29 C18,25 32,25 38,29 L36,33 C28,31 20,31 13,34Z"),
        .. cap,
        Accent("M-12,-36 a15,13 0 1,0 30,0 a15,13 0 1,0 -30,0Z M18,-36 a14,13 0 1,0 28,0 a14,13 0 1,0 -28,0Z"), // goggles, pushed up
        Tint(White, .7f, "M-5,-42 h8 l-5,9 h-6Z M25,-42 h7 l-5,9 h-5Z")
    ]);

    /// <summary>Has heard that before.</summary>
    public static readonly HeroHead Gunner = new("", Olive, Steel, Skin,
    [
        Third(Face), .. eyes,
        Tint(0xd89a70, 1, "M0,-16 H25 V-4 H0Z M29,-16 H47 V-4 H29Z"), // tired lids
        Stroke(Black, 3, "M0,-4 H25 M29,-4 H47"),
        Stroke(0x3a2a22, 6, "M-1,-14 L24,-20 M31,-19 L47,-13"),
        Third("M24,2 C36,4 42,16 34,21 C28,23 22,19 22,13Z"),
        Tint(0x3a2a22, 1, "M2,28 C8,18 20,20 27,23 C34,20 46,20 49,30 C42,34 34,30 27,28 C20,32 10,34 2,28Z"),
        Stroke(Black, 3, "M14,40 C22,36 32,36 38,40"), .. cap
    ]);

    public static readonly HeroHead Pilot = new("", Blue, Gold, Skin,
    [
        Suit("M-30,-20 C-72,-16 -78,20 -64,44 C-54,34 -44,26 -38,10Z"), // a wisp of hair
        Third(Face),
        Tint(Blood, .22f, "M-8,18 a9,6 0 1,0 18,0 a9,6 0 1,0 -18,0Z M32,17 a6,5 0 1,0 12,0 a6,5 0 1,0 -12,0Z"), .. eyes,
        Stroke(Black, 3.4f, "M-1,-2 C4,-15 19,-16 24,-4 M29,-4 C32,-14 42,-15 47,-4 M-1,-2 l-5,-3"),
        Stroke(0x8a4a38, 2.4f, "M29,9 C32,13 31,16 27,16"),
        Tint(Blood, 1, "M12,28 C20,34 32,34 40,26 C38,42 18,44 12,28Z"),
        Tint(White, 1, "M15,30 C22,34 32,33 38,29 L36,33 C30,36 22,37 17,34Z"),
        .. cap,
        Accent("M-14,-36 C4,-48 36,-48 50,-34 L48,-20 C30,-32 4,-30 -10,-20Z"),
        Tint(White, .6f, "M4,-39 C12,-43 20,-43 26,-42 L22,-34 C16,-34 10,-33 7,-31Z")
    ]);
}
