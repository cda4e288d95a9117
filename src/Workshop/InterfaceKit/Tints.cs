using Quellmarch.Engine.Interface;
using Material = Quellmarch.Workshop.Drawing.Tone;

namespace Quellmarch.Workshop.InterfaceKit;

/// <summary>The colors of the interface's tones.</summary>
internal static class Tints
{
    public static IReadOnlyDictionary<Tone, Material> All { get; } = new Dictionary<Tone, Material>
    {
        [Tone.Blue] = new(0x3f7fd0, 0x8fc4ff, 0x27508c),
        [Tone.Green] = new(0x4fa846, 0xb4f08a, 0x2b6b3a),
        [Tone.Red] = new(0xc8432f, 0xff9d88, 0x7d2130),
        [Tone.Gold] = new(0xd8a13a, 0xffe08a, 0x8c5f1c),
        [Tone.Violet] = new(0x7d52cc, 0xc9a0ff, 0x4b2c88),
        [Tone.Grey] = new(0x666f8a, 0x9aa3bd, 0x444b63)
    };
}
