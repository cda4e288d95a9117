using Quellmarch.Workshop.Drawing;

namespace Quellmarch.Workshop.Ground;

/// <summary>The lands of the machines. Each is an office of some kind, and its look tells a visitor what it is for.</summary>
internal static class WorksLooks
{
    public static IReadOnlyDictionary<string, Func<Landscape>> All { get; } = new Dictionary<string, Func<Landscape>>
    {
        [""] = static () => new WorksLandscape(),

        ["iris"] = static () => new WorksLandscape
        {
            Floor = new Tone(0xd3dce6, 0xe7edf3, 0xc0cbd9),
            Road = new Tone(0xe9eef3, 0xf4f7f9, 0x7c8ca6),
            Wall = new Tone(0x566b92, 0xa4bbdc, 0x33425f),
            High = new Tone(0x394866, 0x4d5f82, 0x2a3650),
            Edge = 0xdfeaf8,
            Lamp = 0xff6a58,
            Paving = Pavings.Rings,
            Depth = Depths.Engines(0xff6a58),
            Landmark = WorksLandmarks.Eye,
            LandmarkSpot = new Spot(.095f, .95f, 1) // it looks at whoever lands
        },

        ["press"] = static () => new WorksLandscape
        {
            Floor = new Tone(0xe4dabf, 0xf2ead6, 0xd4c8a8),
            Road = new Tone(0xf2e2ac, 0xf8edc6, 0x9a7c44),
            Wall = new Tone(0x8b6f45, 0xd8b573, 0x57432f),
            High = new Tone(0x4d4340, 0x665954, 0x383030),
            Edge = 0xffe9b0,
            Lamp = 0xffb340,
            Paving = Pavings.Tread,
            Panel = Panels.Stripes,
            Depth = Depths.Engines(0xffa040),
            Landmark = WorksLandmarks.Press
        },

        ["counter"] = static () => new WorksLandscape
        {
            Floor = new Tone(0xf4e8de, 0xfcf6ef, 0xead9cf),
            Road = new Tone(0xcbe4dc, 0xdcefe9, 0x5f8f8a),
            Wall = new Tone(0x3f7f80, 0x8fd0c4, 0x25525a),
            High = new Tone(0x2f5560, 0x41707a, 0x22404c),
            Edge = 0xf6ead8,
            Lamp = 0xff7a5a,
            Paving = Pavings.Chequers,
            Scatter = [("ticket", 9)],
            Panel = Panels.Shutters,
            Depth = Depths.Engines(0x7fe0d0),
            Landmark = WorksLandmarks.Telephone
        },

        ["circuit"] = static () => new WorksLandscape
        {
            Floor = new Tone(0xcbe6c9, 0xdff2da, 0xb8d9ba),
            Road = new Tone(0xe6ecc6, 0xf1f5d9, 0x6a9674),
            Wall = new Tone(0x2e6a5a, 0x74bf9c, 0x1b443f),
            High = new Tone(0x23504a, 0x34695e, 0x193b3a),
            Edge = 0xe9f4c8,
            Lamp = 0xffd060,
            Paving = Pavings.Circuits,
            Scatter = [],
            Panel = Panels.Pins,
            Depth = Depths.Engines(0x8dffa0),
            Landmark = WorksLandmarks.Padlock
        },

        ["sanctum"] = static () => new WorksLandscape
        {
            Floor = new Tone(0xe9e6d5, 0xf5f3e6, 0xdbd8c4),
            Road = new Tone(0xece7d2, 0xf5f1e2, 0x97957a),
            Wall = new Tone(0x7f927f, 0xc2ceaa, 0x4d6260),
            High = new Tone(0x3c5c62, 0x51757a, 0x2c464e),
            Edge = 0xf0f2cc,
            Lamp = 0x6fd8e0,
            Rock = new Rock(46, .08f, 0, 2, 0x9db070, 4),
            Paving = Pavings.Flags,
            Scatter = [("moss", 26), ("grass", 12)],
            Water = 0x1f6673,
            Depth = Depths.Water,
            Landmark = WorksLandmarks.Monk,
            LandmarkSpot = new Spot(.38f, .475f, .9f) // among everything else that lives in the water
        },

        ["office"] = static () => new WorksLandscape
        {
            Floor = new Tone(0xf5e4cb, 0xfbf0dd, 0xe9d5b8),
            Road = new Tone(0xefc0b2, 0xf6d0c3, 0xa85a58),
            Wall = new Tone(0x8a5a46, 0xd09a70, 0x573832),
            High = new Tone(0x523a44, 0x6c4f58, 0x3c2a36),
            Edge = 0xffe2b4,
            Lamp = 0xffd070,
            Paving = Pavings.Parquet,
            Scatter = [("form", 16)],
            Panel = Panels.Drawers,
            Depth = Depths.Engines(0xffc060),
            Landmark = WorksLandmarks.Cabinets
        }
    };
}
