using Quellmarch.Workshop.Drawing;

namespace Quellmarch.Workshop.Ground;

/// <summary>The lands of the ice planet, from the last warm morning to the place where nothing is warm.</summary>
internal static class FrostLooks
{
    public static IReadOnlyDictionary<string, Func<Landscape>> All { get; } = new Dictionary<string, Func<Landscape>>
    {
        [""] = static () => new FrostLandscape(),

        ["village"] = static () => new FrostLandscape
        {
            Floor = new Tone(0xf3ddd0, 0xfff0e0, 0xdcbfbc),
            Road = new Tone(0xe6c4a4, 0xf0d5b8, 0xb08a7c),
            Wall = new Tone(0xb5808a, 0xf2c4b4, 0x7a5068),
            High = new Tone(0xc09a9c, 0xdab6ae, 0x9c7888),
            Ice = new Tone(0xa9bfe6, 0xfff2ea, 0x7484b8),
            Needle = new Tone(0x7f9150, 0xc8c070, 0x56663f),
            Rock = new Rock(54, .16f, .05f, 0, 0xfff6ec, 16),
            Fringe = ["pine", "icerock", "pine", "stump", "pine", "icerock"],
            Landmark = FrostLandmarks.Mill
        },

        ["springs"] = static () => new FrostLandscape
        {
            Floor = new Tone(0xe9ebe0, 0xfbfaee, 0xc6d6d2),
            Road = new Tone(0xe6d3ae, 0xf0e2c4, 0xa98a62),
            Wall = new Tone(0xc49a66, 0xf3d8a4, 0x87634a),
            High = new Tone(0x7d9a78, 0xa0b890, 0x5f7d66),
            Ice = new Tone(0x6fc6c6, 0xe6fff8, 0x3f8f98),
            Needle = new Tone(0x6c9150, 0xb6cc74, 0x466a42),
            Rock = new Rock(50, .14f, 0, 3, 0xf7f3e4, 14),
            Fringe = ["icerock", "fern", "pine", "fern", "icerock"],
            Soil = Snows.Sinter,
            Depth = Depths.Abyss(0x5fd8d0),
            Landmark = FrostLandmarks.Terraces
        },

        ["horn"] = static () => new FrostLandscape
        {
            Floor = new Tone(0xc6d3ec, 0xe0e9f8, 0xacbcdd),
            Road = new Tone(0xb3c0de, 0xc4cfe8, 0x7c8cb6),
            Wall = new Tone(0x56608a, 0x96a4d0, 0x353d62),
            High = new Tone(0x4c5a88, 0x6374a4, 0x3a466e),
            Needle = new Tone(0x3b6a70, 0x6fa4a0, 0x254a54),
            Rock = new Rock(42, .28f, .3f, 0, 0xeef4ff, 4),
            Fringe = ["icerock", "pine", "icerock", "pine", "icerock", "pine", "icerock", "totem"],
            Depth = Depths.Abyss(0x6f9cff),
            Landmark = FrostLandmarks.Horn
        },

        ["bones"] = static () => new FrostLandscape
        {
            Floor = new Tone(0xe4dccb, 0xf5efe1, 0xcac0b2),
            Road = new Tone(0xd6cab4, 0xe2d7c4, 0xa08f7e),
            Wall = new Tone(0x806c64, 0xbfa898, 0x524441),
            High = new Tone(0x6e605e, 0x877672, 0x584c4c),
            Ice = new Tone(0xb4c0c4, 0xf8fbf6, 0x7f8e98),
            Needle = new Tone(0x76795c, 0xaeac82, 0x505644),
            Rock = new Rock(60, .22f, .12f, 1, 0xf8f3e8, 10),
            Fringe = ["icerock", "icerock", "pine", "icerock", "stump", "icerock", "bone"],
            Landmark = FrostLandmarks.Tusks
        },

        ["floes"] = static () => new FrostLandscape
        {
            Floor = new Tone(0xbfe4ea, 0xdcf6f8, 0x9fd0de),
            Road = new Tone(0xd4eef2, 0xe4f6f8, 0x7fb8cc),
            Wall = new Tone(0x68bcd8, 0xdcfaff, 0x347ca6),
            High = new Tone(0x3f7896, 0x5795b2, 0x2c5c7a),
            Ice = new Tone(0x86d6ec, 0xf4ffff, 0x3f94bc),
            Rock = new Rock(40, .2f, .06f, 0, 0xf4feff, 7),
            Soil = Snows.Ice,
            Scatter = [],
            Water = 0x12405c,
            Depth = Depths.Water
        },

        ["yard"] = static () => new FrostLandscape
        {
            Floor = new Tone(0xd3d6d6, 0xe7e9e6, 0xb9bec1),
            Road = new Tone(0xbfc4c6, 0xced2d2, 0x82898f),
            Wall = new Tone(0x4a515c, 0x929daa, 0x2c313a),
            High = new Tone(0x444b56, 0x5a6370, 0x333943),
            Ice = new Tone(0x9a86d8, 0xf0e4ff, 0x5c489c),
            Needle = new Tone(0x4a5470, 0x7f8aa8, 0x323a54),
            Rock = new Rock(64, .06f, 0, 1, 0xeef0ee, 3),
            Fringe = ["icerock", "shard", "icerock"],
            Depth = Depths.Abyss(0x8a5cff),
            Landmark = FrostLandmarks.Hand
        },

        ["void"] = static () => new FrostLandscape
        {
            Floor = new Tone(0xd2bce2, 0xe9d8f3, 0xb59ecf),
            Road = new Tone(0xc2a9d8, 0xd0b9e2, 0x8466ac),
            Wall = new Tone(0x553a84, 0xb690ee, 0x321f54),
            High = new Tone(0x412e6a, 0x57408a, 0x302152),
            Ice = new Tone(0xb48ae0, 0xf4e0ff, 0x744aa4),
            Needle = new Tone(0x5a4a86, 0x8e78c0, 0x3c2f60),
            Rock = new Rock(36, .32f, .42f, 0, 0, 2),
            Fringe = ["shard", "icerock", "shard"],
            Soil = Snows.Rifts,
            Depth = Depths.Abyss(0xd060ff),
            Landmark = FrostLandmarks.Ring
        },

        // The same planet when its warmth is back: the ice has melted into a lake, and everything is in bloom.
        ["meadow"] = static () => new EarthLandscape
        {
            Floor = new Tone(0xaacd66, 0xc6e07f, 0x86b055),
            Road = new Tone(0xd9c993, 0xe6d9ac, 0x9c8a5c),
            Wall = new Tone(0xa98f78, 0xf0cf9c, 0x6a5658),
            High = new Tone(0x6f9a4c, 0x90b85a, 0x567f48),
            Edge = 0xe9f2a2,
            Leaf = new Tone(0x6da03f, 0xb9dc62, 0x46783a),
            Rock = new Rock(46, .22f, .14f, 1, 0x93c04e, 14),
            HangingWalls = true,
            Special = MeadowDecorations.All,
            Fringe = ["shrub", "tree", "rock", "tree", "shrub", "rocks", "tree"],
            Scatter = [("moss", 30), ("grass", 60), ("flower", 210), ("stone", 4)],
            Growth = new Growth("grass", 0x7fb04c, 16),
            Water = 0x2f7f9c,
            Depth = Depths.Water
        }
    };
}
