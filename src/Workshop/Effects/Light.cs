namespace Quellmarch.Workshop.Effects;

/// <summary>Things that shine have a white core, a color around it and a deeper rim.</summary>
public readonly record struct Light(uint Colour, uint Rim)
{
    public static readonly Light Fire = new(0xffd24a, 0xff5a1e);
    public static readonly Light Amber = new(0xffe08a, 0xff9a1f);
    public static readonly Light Gold = new(0xffe34d, 0xf08a1a);
    public static readonly Light Red = new(0xff8d7a, 0xf02a2a);
    public static readonly Light Green = new(0xa8ff6a, 0x1fae4a);
    public static readonly Light Cyan = new(0x6ff0ff, 0x1f7dff);
    public static readonly Light Ice = new(0xbdf1ff, 0x3f9dff);
    public static readonly Light Violet = new(0xd9a0ff, 0x8a3ff0);
    public static readonly Light White = new(0xffffff, 0xb8c8ff);

    /// <summary>Crisp light is one shape drawn three times, with size, color and strength from the rim to the core.</summary>
    internal Layer[] Layers => [new(1, Rim, .8f), new(.66f, Colour, 1), new(.34f, Drawing.Colour.White, 1)];

    internal readonly record struct Layer(float Size, uint Colour, float Alpha);
}
