using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.HeadPart;

namespace Quellmarch.Workshop.Figures;

/// <summary>
/// The heads of all heroes, each a list of parts from back to front. Outlines are written as in SVG files, around the center of a
/// head that is about 100 high and looks to the right.
/// </summary>
public static class HeroHeads
{
    private const string Helm = "M-46,0 C-46,-36 -26,-52 4,-52 C34,-52 48,-32 48,-2 C48,30 36,50 6,50 C-30,50 -46,32 -46,0Z";
    private const string Visor = "M4,-24 H42 C50,-24 53,-16 53,-4 C53,10 48,18 38,18 H12 C0,18 -4,10 -4,-4 C-4,-16 -2,-24 4,-24Z";
    private const string Face = "M-36,-14 C-38,28 -22,50 6,50 C34,50 44,26 42,-14 C40,-40 -34,-40 -36,-14Z";
    private const string Ear = "M-40,4 a12,12 0 1,0 24,0 a12,12 0 1,0 -24,0Z";
    private const string Eyes = "M10,-2 a5,6 0 1,0 10,0 a5,6 0 1,0 -10,0Z M28,-2 a5,6 0 1,0 10,0 a5,6 0 1,0 -10,0Z";

    private static readonly HeroHead marine = new("hero_marine", Gold, Aqua, Skin,
    [
        Suit("M-22,-46 C-16,-80 20,-82 36,-64 L24,-42Z"), // crest
        Suit(Helm),
        Lamp(Visor),
        Glint("M10,-16 h12 l-8,16 h-10Z"),
        Metal(Ear)
    ]) { Close = CloseHeads.Marine };

    private static readonly HeadPart[] peakedCap =
    [
        Third("M-52,-34 C-74,-72 -44,-92 4,-92 C52,-92 78,-74 56,-34 C30,-48 -24,-48 -52,-34Z"), // crown of the cap
        White("M-52,-34 C-24,-48 30,-48 56,-34 L54,-20 C28,-33 -24,-33 -50,-20Z"), // its band
        Ink("M0,-31 C22,-34 50,-32 76,-12 C50,-20 24,-21 4,-19Z"), // its peak
        Tint(0xffd45e, 1, "M18,-84 l5,10 l11,1 l-8,8 l2,11 l-10,-5 l-10,5 l2,-11 l-8,-8 l11,-1Z") // a star
    ];

    /// <summary>A marine with a cap on his helmet instead of the crest.</summary>
    private static readonly HeroHead officer = new("hero_officer", Gold, Aqua, Blue, [.. marine.Parts.Skip(1), .. peakedCap])
    {
        Close = [.. CloseHeads.Marine[2..], .. peakedCap]
    };

    private static readonly HeroHead gunslinger = new("hero_gunslinger", Leather, Crimson, Skin,
    [
        Third(Face).OnlyInFront(),
        Ink(Eyes),
        Accent("M-38,10 C-10,22 22,20 44,8 C44,40 32,62 8,66 C-20,62 -38,40 -38,10Z"), // scarf
        Suit("M-32,-22 C-38,-74 -12,-70 4,-60 C20,-72 44,-70 40,-24Z"), // crown of the hat
        Suit("M-76,-34 C-40,-26 44,-26 82,-40 C66,-10 34,-8 4,-8 C-28,-8 -60,-12 -76,-34Z") // brim
    ]) { Close = CloseHeads.Gunslinger };

    private static readonly HeroHead mercenary = new("hero_mercenary", Olive, Crimson, Skin,
    [
        Suit("M-52,56 C-66,-10 -40,-66 8,-66 C48,-62 62,-10 48,40 L32,58Z"), // hood
        Ink("M-16,44 C-24,2 -12,-36 16,-38 C42,-36 50,0 42,38 L18,54Z"), // shadow inside the hood
        Lamp("M10,-6 a15,15 0 1,0 30,0 a15,15 0 1,0 -30,0Z"), // scope
        Glint("M20,-11 a5,5 0 1,0 10,0 a5,5 0 1,0 -10,0Z"),
        Metal("M-12,22 H44 L38,42 L16,54 L-6,42Z").OnlyInFront() // breathing mask
    ]) { Close = CloseHeads.Mercenary };

    private static readonly HeroHead drDirad = new("hero_dr_dirad", Enamel, Mint, Skin,
    [
        White("M-30,-12 C-70,-4 -74,-50 -48,-50 C-46,-66 -24,-62 -20,-44Z"), // hair that sticks out
        Third(Face),
        Line("M8,32 C18,40 30,38 36,28"), // smile
        Metal("M-38,-12 H10 V2 H-38Z"), // strap
        Lamp("M-10,-6 a17,17 0 1,0 34,0 a17,17 0 1,0 -34,0Z"), // left glass
        Lamp("M22,-6 a15,15 0 1,0 30,0 a15,15 0 1,0 -30,0Z"), // right glass
        Glint("M-2,-12 h8 l-4,10 h-6Z"),
        Glint("M30,-12 h7 l-4,10 h-5Z")
    ]) { Close = CloseHeads.DrDirad };

    private static readonly HeroHead mecha = new("hero_mecha", Crimson, Gold, Skin,
    [
        Metal("M-30,-44 L-36,-82 L-26,-82 L-16,-46Z"), // antenna
        Suit("M-52,-38 L-38,-54 H42 L54,-40 V26 L40,46 H-38 L-52,28Z"), // armored head
        Lamp("M-12,-24 H54 V-2 H-12Z"), // eye slit
        Glint("M-4,-19 h14 l-4,10 h-10Z"),
        Metal("M-18,16 H54 V28 L42,46 H-6Z").OnlyInFront(), // jaw
        Line("M8,24 V38 M22,24 V38 M36,24 V38") // grille
    ]) { Close = CloseHeads.Mecha };

    private static readonly HeroHead duzevu = new("hero_duzevu", Orange, Olive, Skin,
    [
        Third("M-26,-40 C-44,-70 -12,-72 -14,-94 C6,-82 12,-72 14,-62 C24,-70 24,-78 22,-84 C42,-70 40,-50 30,-38Z"), // mane
        Suit(Helm),
        Accent("M-14,-26 C2,-38 50,-34 52,-4 C52,26 28,36 8,34 C-18,32 -26,-8 -14,-26Z").OnlyInFront(), // face plate
        Ink("M2,-8 l18,6 a9,9 0 0,1 -18,-6Z M46,-10 l-17,8 a9,9 0 0,0 17,-8Z"), // angry eyes
        Line("M10,18 H36") // mouth
    ]) { Close = CloseHeads.Duzevu };

    private static readonly HeroHead zudArud = new("hero_zudarud", Aqua, Gold, Skin,
    [
        White("M-34,-30 C-66,-44 -70,-78 -54,-94 C-52,-70 -34,-58 -12,-50Z"), // left horn
        White("M22,-48 C30,-66 50,-70 64,-88 C68,-58 54,-40 40,-30Z"), // right horn
        Suit("M-46,-4 C-46,-40 -24,-54 6,-54 C38,-54 50,-30 50,-6 L62,14 L40,44 L4,54 C-32,50 -46,30 -46,-4Z"), // skull
        Ink("M-2,-16 L26,-6 L22,8 C8,8 -2,0 -2,-16Z M58,-16 L38,-6 L40,8 C52,6 58,-2 58,-16Z"), // eyes
        Glint("M4,-7 l14,6 l-2,5 c-6,-1 -10,-5 -12,-11Z M54,-8 l-11,5 l1,5 c6,-1 9,-5 10,-10Z"),
        Line("M20,30 L34,26 L50,28") // mouth
    ]) { Close = CloseHeads.ZudArud };

    private static readonly HeroHead paragon = new("hero_paragon", Enamel, Blue, Gold,
    [
        Accent("M0,-48 C-8,-94 -70,-92 -74,-44 C-76,-20 -64,-8 -58,-2 C-56,-34 -34,-44 -4,-40Z"), // plume
        Suit(Helm),
        Third("M12,-54 H28 V52 H12Z"), // ridge
        Ink("M-6,-14 H54 V2 H28 V32 H14 V2 H-6Z"), // cross-shaped slit
        Glint("M0,-9 h12 v6 h-12Z M32,-9 h16 v6 h-16Z")
    ]) { Close = CloseHeads.Paragon };

    private static readonly HeroHead powerGirl = new("hero_power_girl", Pink, Aqua, Skin,
    [
        Suit("M-30,-30 C-84,-50 -104,0 -84,50 C-74,36 -58,30 -56,8 C-50,12 -36,8 -30,0Z"), // braid
        Third(Face).OnlyInFront(),
        Suit("M-42,4 C-50,-48 -20,-62 8,-60 C40,-60 54,-36 46,-12 C30,-14 18,-22 10,-32 C0,-18 -24,-14 -30,10Z"), // bangs
        Lamp("M0,-12 H46 V8 C36,14 10,14 0,8Z"), // visor
        Glint("M6,-7 h10 l-4,11 h-7Z"),
        Line("M14,32 C20,36 28,36 32,30"), // smile
        Metal(Ear)
    ]) { Close = CloseHeads.PowerGirl };

    private static readonly HeroHead shatra = new("hero_shatra", Violet, Gold, Violet,
    [
        Suit("M-28,-30 C-76,-30 -80,30 -92,70 C-60,60 -40,40 -30,14Z"), // left lock
        Suit("M26,-30 C64,-40 70,20 84,58 C58,52 44,36 40,12Z"), // right lock
        Suit("M-38,-12 C-38,28 -22,52 8,54 C36,52 44,26 42,-12 C40,-44 -36,-44 -38,-12Z"), // face
        Ink("M2,-8 L24,0 L20,12 C8,12 0,4 2,-8Z M46,-8 L32,0 L34,12 C44,10 48,2 46,-8Z"), // eyes
        Glint("M8,-1 l11,5 l-2,5 c-5,0 -9,-4 -9,-10Z M42,-1 l-7,5 l1,5 c4,-1 6,-5 6,-10Z"),
        Accent("M-36,-18 L-40,-58 L-14,-38 L6,-70 L24,-38 L46,-56 L42,-18 C20,-30 -12,-30 -36,-18Z"), // crown
        Line("M16,34 H32") // mouth
    ]) { Close = CloseHeads.Shatra };

    private static readonly HeroHead sparas = new("hero_sparas", Leather, Olive, Skin,
    [
        Suit("M-46,-28 L-56,-78 L-14,-52Z"), // left ear
        Suit("M20,-52 L56,-80 L50,-26Z"), // right ear
        Suit("M-50,50 L-58,20 L-50,-6 C-48,-44 -22,-58 6,-58 C38,-58 54,-40 54,-4 L60,20 L50,50 L28,58 H-26Z"), // fur
        Third("M-22,-10 C-22,-30 44,-32 46,-8 C48,30 32,44 12,44 C-10,44 -22,24 -22,-10Z").OnlyInFront(), // muzzle
        Lamp("M-12,-6 a14,14 0 1,0 28,0 a14,14 0 1,0 -28,0Z"), // left eye
        Lamp("M20,-6 a13,13 0 1,0 26,0 a13,13 0 1,0 -26,0Z"), // right eye
        Line("M8,28 L16,24 L24,28 L32,24") // mouth
    ]) { Close = CloseHeads.Sparas };

    private static readonly HeroHead tank = new("hero_tank", Olive, Gold, Skin,
    [
        Metal("M-78,56 C-84,30 -70,22 -56,22 H58 C74,22 82,34 76,56 C70,74 -70,74 -78,56Z"), // tracks
        Suit("M-66,30 L-50,4 H52 L66,30 L58,44 H-58Z"), // hull
        Metal("M28,-30 H92 V-16 H28Z"), // barrel
        Metal("M82,-36 H98 V-10 H82Z"), // muzzle brake
        Suit("M-46,6 L-40,-34 C-34,-46 30,-48 36,-36 L44,6Z"), // turret
        Metal("M-22,-42 H10 V-56 H-22Z"), // hatch
        Accent("M14,-26 H38 V-10 H14Z"), // lamp
        Glint("M-24,-27 l4,8 l9,1 l-7,6 l2,9 l-8,-4 l-8,4 l2,-9 l-7,-6 l9,-1Z"), // star
        Line("M-50,52 H-46 M-24,54 H-20 M2,54 H6 M28,54 H32 M52,52 H56") // wheels
    ]) { HasShoulders = false };

    private static readonly HeroHead spaceship = new("hero_spaceship", Blue, Gold, Skin,
    [
        Metal("M-60,-4 H-34 V44 H-60Z"), // left engine
        Metal("M36,-4 H62 V44 H36Z"), // right engine
        Suit("M-24,4 L-96,40 L-92,16 L-52,-26Z"), // left wing
        Suit("M24,4 L98,40 L94,16 L54,-26Z"), // right wing
        White("M0,-74 C28,-50 36,0 30,44 L14,60 H-14 L-30,44 C-36,0 -28,-50 0,-74Z"), // fuselage
        Accent("M0,-44 C14,-34 18,-14 16,2 H-16 C-18,-14 -14,-34 0,-44Z"), // cockpit
        Glint("M-8,-22 l8,-10 v20 h-9Z"),
        Line("M-14,22 H14 M-12,32 H12") // panels
    ]) { HasShoulders = false };

    private static readonly HeroHead rizerar = new("hero_rizerar", Mint, Orange, Skin,
    [
        Accent("M-44,-8 L-78,-30 L-46,-34 L-60,-66 L-24,-50 L-18,-84 L6,-54Z"), // comb
        Suit("M-48,8 C-48,-34 -24,-56 8,-54 C34,-52 44,-34 52,-18 C74,-16 86,-4 84,12 C80,26 60,24 46,22 C30,50 -44,60 -48,8Z"), // skull
        White("M22,18 l6,16 l7,-15Z M40,18 l6,15 l7,-14Z M58,17 l6,13 l7,-13Z"), // teeth
        Suit("M0,24 C24,42 58,40 78,28 C72,52 40,64 10,58Z"), // jaw
        Glint("M10,-20 a10,10 0 1,0 20,0 a10,10 0 1,0 -20,0Z"), // eye
        Ink("M18,-28 h6 v16 h-6Z") // pupil
    ]) { HasShoulders = false, Close = CloseHeads.Rizerar };

    /// <summary>One of the same people as the thinkers whom the machines keep under glass.</summary>
    private static readonly HeroHead ambassadress = new("hero_special_ambassadress", Aqua, Gold, new(0xf0d9c8, 0xffffff, 0xcaa6a8),
    [
        Accent("M-58,-20 C-86,-64 -46,-104 4,-104 C54,-104 88,-64 60,-20 L44,-34 C58,-62 36,-82 4,-82 C-28,-82 -52,-62 -40,-34Z"), // a golden halo
        Third("M-40,-24 C-48,-72 54,-72 46,-24 C50,20 30,52 6,52 C-22,52 -42,20 -40,-24Z"), // a high forehead
        Ink("M0,-4 C6,-16 20,-14 22,-2 C16,6 4,6 0,-4Z M30,-4 C34,-14 44,-14 46,-3 C42,5 34,5 30,-4Z"), // eyes
        Glint("M8,-9 h5 v5 h-5Z M36,-9 h4 v5 h-4Z"),
        Accent("M6,-46 l10,12 l-10,12 l-10,-12Z").OnlyInFront(), // a jewel
        Line("M12,28 C18,32 28,32 32,26") // smile
    ]) { Close = CloseHeads.Ambassadress };

    /// <summary>Tinka, who has her own way with other people's switches. She only comes along on one mission.</summary>
    private static readonly HeroHead technician = new("hero_special_technician", Orange, new(0x9a4430, 0xd8785a, 0x5c2620), Skin,
    [
        Accent("M-40,-30 C-84,-62 -108,-14 -88,30 C-80,46 -62,42 -66,24 C-74,2 -58,-12 -38,-8Z"), // ponytail
        Accent("M-48,10 C-64,-44 -36,-74 6,-72 C46,-70 58,-38 48,-8 L-14,-26 L-22,42 C-40,46 -48,30 -48,10Z"),
        Third(Face).OnlyInFront(),
        Tint(0xb8603c, .5f, "M2,19 a2,2 0 1,0 4,0 a2,2 0 1,0 -4,0Z M10,22 a2,2 0 1,0 4,0 a2,2 0 1,0 -4,0Z M-6,23 a2,2 0 1,0 4,0 a2,2 0 1,0 -4,0Z"), // freckles
        Accent("M-38,2 C-48,-50 -20,-64 8,-62 C38,-60 52,-40 46,-16 C30,-20 16,-30 8,-42 C2,-26 -14,-8 -38,2Z"),
        Metal("M-8,-2 a16,15 0 1,0 32,0 a16,15 0 1,0 -32,0Z M22,-2 a14,14 0 1,0 28,0 a14,14 0 1,0 -28,0Z").OnlyInFront(),
        Tint(0x8fe2ee, 1, "M-3,-2 a11,10.5 0 1,0 22,0 a11,10.5 0 1,0 -22,0Z M27,-2 a9.5,10 0 1,0 19,0 a9.5,10 0 1,0 -19,0Z"), // a screen in her glasses
        Ink("M7,-1 a4.4,5.4 0 1,0 8.8,0 a4.4,5.4 0 1,0 -8.8,0Z M33,-1 a4.2,5.4 0 1,0 8.4,0 a4.2,5.4 0 1,0 -8.4,0Z"),
        Tint(0xffffff, .95f, "M0,-9 h9 l-5,7 h-5Z M30,-9 h7 l-4,7 h-4Z"),
        Tint(0x8c3040, 1, "M10,26 C20,30 32,29 38,24 C36,38 16,42 10,26Z"), // she has had an idea
        Tint(0xffffff, 1, "M14,28.5 C22,30.5 30,30 35,27.5 L34,31 C28,33.5 21,33.5 16,32Z"),
        Suit("M-32,0 C-42,-76 26,-96 36,-56 L26,-52 C16,-78 -26,-64 -18,0Z"), // headphones
        Suit("M-46,4 a18,20 0 1,0 36,0 a18,20 0 1,0 -36,0Z"),
        Metal("M-37,4 a9,11 0 1,0 18,0 a9,11 0 1,0 -18,0Z")
    ]);

    public static IReadOnlyList<HeroHead> All { get; } =
    [
        marine, officer, gunslinger, mercenary, drDirad, mecha, duzevu, zudArud,
        paragon, powerGirl, shatra, sparas, tank, spaceship, rizerar, ambassadress, technician
    ];
}
