namespace Quellmarch.Workshop.Figures;

/// <summary>Things that a figure wears or has grown, in addition to its rig. Each rig draws some of these and ignores the rest.</summary>
[Flags]
public enum Gear : ulong
{
    None = 0,
    Plates = 1UL << 0, // heavier armor of upgraded units

    // Soldiers: on the body
    Pack = 1UL << 1,
    Drum = 1UL << 2,
    Cape = 1UL << 3,
    Coat = 1UL << 4,
    Sash = 1UL << 5,
    Banner = 1UL << 6, // on an antenna
    Load = 1UL << 7, // a basket full of roots, taller than the head
    Shield = 1UL << 8,
    Drone = 1UL << 9,
    Fur = 1UL << 10,
    Stone = 1UL << 11,
    Jets = 1UL << 12,
    Tail = 1UL << 13,
    Scarf = 1UL << 14,
    Locks = 1UL << 15, // hair down to the hips
    Duster = 1UL << 23, // a long open coat
    Slung = 1UL << 24, // a long rifle over the shoulder
    Feeler = 1UL << 25, // a third arm that grows from the pack
    Star = 1UL << 26, // on the shoulder
    Bare = 1UL << 27, // skin instead of a suit, for figures seen up close

    // Soldiers: on the head
    Hood = 1UL << 16,
    Cap = 1UL << 17,
    Crest = 1UL << 18,
    Horns = 1UL << 21,
    Pot = 1UL << 19, // a steel helmet over a bare face
    Goggles = 1UL << 22,

    // Insects and floating creatures
    Sac = 1UL << 32,
    Scythes = 1UL << 33,
    Eggs = 1UL << 34,
    Crown = 1UL << 35,
    Brain = 1UL << 36,
    Screens = 1UL << 37,
    Floating = 1UL << 38,
    Hammer = 1UL << 39,
    Bomb = 1UL << 41,

    // Machines and giants
    Quad = 1UL << 48,
    Tall = 1UL << 49,
    Airborne = 1UL << 50,
    Growth = 1UL << 51,

    // Walking machines: their weapons on top
    Claw = 1UL << 42,
    Coils = 1UL << 43,
    Dish = 1UL << 44,
    Whips = 1UL << 45,
    Pods = 1UL << 46,
    Ram = 1UL << 47,
    Mortar = 1UL << 54,

    // Mechas: the suit's purpose
    Flamer = 1UL << 56,
    Missiles = 1UL << 57,
    Fists = 1UL << 58,
    Blades = 1UL << 59
}
