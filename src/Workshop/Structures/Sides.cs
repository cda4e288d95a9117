using Quellmarch.Workshop.Drawing;

namespace Quellmarch.Workshop.Structures;

/// <summary>The paint and light of one side in the war.</summary>
public readonly record struct Side(Tone Plate, uint Light)
{
    public static readonly Side Army = new(Tones.Blue, Tones.Cyan);
    public static readonly Side Enemy = new(Tones.Crimson, 0xff8a3c);
    public static readonly Side Nobody = new(Tone.From(0x8b8e9b), 0xc8cedb);
}
