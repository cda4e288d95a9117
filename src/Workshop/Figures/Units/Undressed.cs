using Quellmarch.Workshop.Drawing;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.HeadPart;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>
/// The people inside the armor: three of the player's soldiers, seen when they change
/// it, and two who were held captive without it.
/// </summary>
internal static class Undressed
{
    private const string Face = "M-36,-14 C-38,28 -22,50 6,50 C34,50 44,26 42,-14 C40,-40 -34,-40 -36,-14Z";
    private const string Eyes = "M10,-2 a5,6 0 1,0 10,0 a5,6 0 1,0 -10,0Z M28,-2 a5,6 0 1,0 10,0 a5,6 0 1,0 -10,0Z";
    private const string Crop = "M-42,6 C-50,-48 -20,-60 8,-58 C40,-58 52,-34 44,-14 C26,-24 0,-26 -18,-20 L-26,8Z";
    private const string Tail = "M-30,-30 C-74,-40 -84,0 -70,44 C-58,30 -50,20 -46,4Z";
    private const string Curls = "M-44,8 C-62,-10 -58,-46 -34,-52 C-26,-72 14,-74 24,-58 C46,-56 54,-34 44,-16 C24,-26 -8,-28 -24,-14Z";

    public static IReadOnlyList<Figure> All { get; } =
    [
        Soldier(1, Skin, Suit(Crop)),
        Soldier(2, Skin, Suit(Tail), Suit(Crop)) with { Bulk = .84f },
        Soldier(3, Leather, Suit(Curls)),
        Rescued("man", Soldier(3, Leather, Suit(Curls))),
        Rescued("woman", Soldier(2, Skin, Suit(Tail), Suit(Crop)))
    ];

    private static Figure Rescued(string who, Figure soldier) => soldier with
    {
        Name = "marine_liberated_" + who, ClipPrefix = "army_", Motions = [GetUp("")]
    };

    private static Figure Soldier(int number, Tone skin, params HeadPart[] hair) =>
        new($"army_undressed_{number:D4}", Rigs.Soldier.Draw, Drill, skin, Colour.White)
    {
        Face = new HeroHead("", number == 2 ? Orange : Iron, skin, skin, [Third(Face).OnlyInFront(), Ink(Eyes), .. hair]),
        Motions = [Idle("")]
    };
}
