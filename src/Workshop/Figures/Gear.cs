namespace Quellmarch.Workshop.Figures;

/// <summary>What a figure wears or has grown on top of its rig. Each rig knows some of these and ignores the rest.</summary>
[Flags]
public enum Gear : ulong
{
    None = 0,
    Plates = 1UL << 0, // heavier armour of upgraded units

    // Soldiers: on the body
    Pack = 1UL << 1,
    Drum = 1UL << 2,
    Cape = 1UL << 3,
    Coat = 1UL << 4,
    Sash = 1UL << 5,
    Aerial = 1UL << 6,
    Cross = 1UL << 7,
    Shield = 1UL << 8,
    Drone = 1UL << 9,
    Fur = 1UL << 10,
    Stone = 1UL << 11,

    // Soldiers: on the head
    Hood = 1UL << 16,
    Cap = 1UL << 17,
    Crest = 1UL << 18,
    Hat = 1UL << 19,
    Mohawk = 1UL << 20,
    Horns = 1UL << 21,
    Goggles = 1UL << 22,

    // Insects and what floats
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
    Orbs = 1UL << 53,

    // Walking machines: what they carry on top
    Claw = 1UL << 42,
    Coils = 1UL << 43,
    Dish = 1UL << 44,
    Whips = 1UL << 45,
    Pods = 1UL << 46,
    Ram = 1UL << 47,
    Mortar = 1UL << 54,

    // Mechas: what the suit is built for
    Flamer = 1UL << 56,
    Missiles = 1UL << 57,
    Fists = 1UL << 58
}
