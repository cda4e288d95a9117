namespace Quellmarch.Workshop.Drawing;

/// <summary>One material in three steps: its own color, the lit edge, the shadow at the bottom.</summary>
public readonly record struct Tone(uint Base, uint Light, uint Dark)
{
    /// <summary>The same material on the side that faces away from us: far arms and legs.</summary>
    public Tone Far => new(Colour.Mix(Base, Dark, .7f), Base, Colour.Mix(Dark, Colour.Ink, .5f));

    /// <summary>The lighter trim of an upgraded unit.</summary>
    public Tone Polished => new(Colour.Mix(Light, Colour.White, .45f), Colour.White, Base);

    /// <summary>Makes a tone from its middle color alone.</summary>
    public static Tone From(uint colour) =>
        new(colour, Colour.Mix(colour, Colour.White, .5f), Colour.Mix(colour, Colour.Ink, .45f));
}
