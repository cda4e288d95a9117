using Quellmarch.Workshop.Drawing;

namespace Quellmarch.Workshop.Ground;

/// <summary>The lands of the first planet. Their floors are light, so that soldiers and insects stand out.</summary>
internal static class EarthLooks
{
    public static IReadOnlyDictionary<string, Func<Landscape>> All { get; } = new Dictionary<string, Func<Landscape>>
    {
        [""] = static () => new EarthLandscape(),

        ["canyon"] = static () => new EarthLandscape
        {
            Floor = new Tone(0xdfb578, 0xecc88f, 0xcc9e62),
            Road = new Tone(0xf0d3a0, 0xf7e0b6, 0xb98a52),
            Wall = new Tone(0xbf6c3d, 0xeaa365, 0x83432f),
            High = new Tone(0xb06a45, 0xc78257, 0x8f5039),
            Edge = 0xffe0ac,
            Leaf = new Tone(0x93984a, 0xc6c877, 0x6a6c33),
            Rock = new Rock(78, .2f, .06f, 4, 0xdfa468, 7),
            Growth = new Growth("grass", 0xb9a355, 5),
            Soil = Soils.Shelves,
            Landmark = Landmarks.Arch,
            LandmarkSpot = new Spot(.6931f, .145f, .67f)
        },

        ["dust"] = static () => new EarthLandscape
        {
            Floor = new Tone(0xde9e7c, 0xecb393, 0xcb8868),
            Road = new Tone(0xecb898, 0xf5cbb0, 0xa8624b),
            Wall = new Tone(0x8c4440, 0xc5746a, 0x592c34),
            High = new Tone(0x87473f, 0x9f5a4d, 0x6a3637),
            Edge = 0xffd0b4,
            Leaf = new Tone(0x9c7a4c, 0xcfa970, 0x6d5236),
            Rock = new Rock(40, .3f, .22f, 2, 0xb4685a),
            Fringe = ["rock", "rocks", "rock", "deadtree", "rock"],
            Growth = null,
            Soil = Soils.Ripples,
            Landmark = Landmarks.Needles
        },

        ["moss"] = static () => new EarthLandscape
        {
            Floor = new Tone(0xc9c58c, 0xd8d5a2, 0xb2b377),
            Road = new Tone(0xd8cda0, 0xe5dcb6, 0x8f8a5a),
            Wall = new Tone(0x74826f, 0xa9b795, 0x4b5a50),
            High = new Tone(0x5b7544, 0x739055, 0x465d3b),
            Edge = 0xe6ecb4,
            Leaf = new Tone(0x6f9a3f, 0xb2d169, 0x466a33),
            Rock = new Rock(56, .2f, .18f, 0, 0x7fa348, 15),
            Fringe = ["shrub", "rock", "shrub", "rocks", "shrub", "rock"],
            Scatter = [("pebble", 90), ("moss", 46), ("stone", 9)],
            Growth = new Growth("grass", 0x86a04c, 16),
            Landmark = Landmarks.GreatTree
        },

        ["salt"] = static () => new EarthLandscape
        {
            Floor = new Tone(0xe8d8bb, 0xf5ead4, 0xd3bf9f),
            Road = new Tone(0xd8be95, 0xe4cfab, 0xab8a61),
            Wall = new Tone(0xa67a56, 0xe3c096, 0x704c39),
            High = new Tone(0xa5815f, 0xbd9a76, 0x86664b),
            Edge = 0xfff0d6,
            Leaf = new Tone(0xa9a578, 0xd6d2a6, 0x7b7854),
            Rock = new Rock(58, .1f, 0, 3, 0xeed3a6),
            Fringe = ["rock", "rocks", "rock"],
            Scatter = [("pebble", 60), ("stone", 5)],
            Growth = null,
            Soil = Soils.Crust,
            Landmark = Landmarks.Bones
        },

        ["ash"] = static () => new EarthLandscape
        {
            Floor = new Tone(0xb7b0ac, 0xc9c3be, 0x9f9894),
            Road = new Tone(0xd0c9c2, 0xdcd6d0, 0x7d7674),
            Wall = new Tone(0x4d4a58, 0x858296, 0x2f2d3b),
            High = new Tone(0x4a4650, 0x5d5963, 0x38353f),
            Edge = 0xe8e2dc,
            Leaf = new Tone(0x77705f, 0xa39b86, 0x524d44),
            Rock = new Rock(19, .3f, .05f, 0, 0x6d6a7a),
            Fringe = ["rock", "deadtree", "rock", "deadtree", "rocks"],
            Growth = null,
            Soil = Soils.Soot,
            Landmark = Landmarks.Volcano
        },

        ["crystal"] = static () => new EarthLandscape
        {
            Floor = new Tone(0xb2d0cb, 0xcde4de, 0x98b8b6),
            Road = new Tone(0xdbe2d6, 0xe8ede3, 0x85a0a2),
            Wall = new Tone(0x4a86a0, 0xa5e6ee, 0x2d5672),
            High = new Tone(0x3f6a80, 0x528297, 0x315469),
            Edge = 0xeaffff,
            Leaf = new Tone(0x4fa79c, 0xa4e6d2, 0x2f7072),
            Rock = new Rock(38, .36f, .42f, 0, 0, 2),
            Fringe = ["gems", "rock", "gems", "rocks"],
            Scatter = [("pebble", 70), ("gem", 16), ("stone", 5)],
            Growth = new Growth("grass", 0x8fc4c8, 5),
            Soil = Soils.Shelves,
            Landmark = Landmarks.GreatCrystal
        },

        ["hive"] = static () => new EarthLandscape
        {
            Floor = new Tone(0xdfbda8, 0xeccfbd, 0xcaa491),
            Road = new Tone(0xe8cdb8, 0xf1dccb, 0x9c7068),
            Wall = new Tone(0x8a4a6c, 0xcf8aa4, 0x56304e),
            High = new Tone(0x6a3d5c, 0x824f6f, 0x523049),
            Edge = 0xffdccc,
            Leaf = new Tone(0xb0567c, 0xee9cb4, 0x733a5c),
            Rock = new Rock(48, .24f, .3f, 2, 0xb0607f, 18),
            Fringe = ["spore", "thorn", "rock", "spore", "thorn"],
            Growth = new Growth("grass", 0xb47c86, 6),
            Soil = Soils.Veins,
            Landmark = Landmarks.Spire
        },

        ["dusk"] = static () => new EarthLandscape
        {
            Floor = new Tone(0xcfa79f, 0xf0c6a6, 0xae8b98),
            Road = new Tone(0xe9c3ab, 0xf8d9ba, 0x8c6a80),
            Wall = new Tone(0x6b5884, 0xf0a283, 0x42375f),
            High = new Tone(0x5b4c76, 0x78618a, 0x473c60),
            Edge = 0xffd9a8,
            Leaf = new Tone(0xa08f8c, 0xe0b890, 0x7d6f80),
            Rock = new Rock(70, .2f, .08f, 1, 0xc98a8a),
            Growth = new Growth("grass", 0x9a8a90, 6),
            Soil = Soils.Shelves,
            Landmark = Landmarks.Monoliths
        }
    };
}
