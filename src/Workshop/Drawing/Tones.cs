namespace Quellmarch.Workshop.Drawing;

/// <summary>The palette: every material of the game, and the accents that shine.</summary>
public static class Tones
{
    // Army and heroes
    public static readonly Tone Blue = new(0x3f7fd0, 0x8fc4ff, 0x27508c);
    public static readonly Tone Navy = new(0x2d5596, 0x6a9fe0, 0x1d3866);
    public static readonly Tone Drill = new(0x7488a6, 0xaebfd6, 0x4c5d7a); // work clothes, faded from washing
    public static readonly Tone Gold = new(0xd8a13a, 0xffe08a, 0x8c5f1c);
    public static readonly Tone Crimson = new(0xc0433f, 0xff9a86, 0x7c2630);
    public static readonly Tone Olive = new(0x7f9440, 0xc8db7a, 0x4d5d26);
    public static readonly Tone Orange = new(0xdd7430, 0xffb978, 0x8e431c);
    public static readonly Tone Mint = new(0x4fbd98, 0xb0f5d8, 0x2b7a68);
    public static readonly Tone Aqua = new(0x3fb6cf, 0xb8f6ff, 0x20708c);
    public static readonly Tone Pink = new(0xe0609c, 0xffb8dc, 0x8f3068);
    public static readonly Tone Violet = new(0x7d52cc, 0xc9a0ff, 0x4b2c88);
    public static readonly Tone Enamel = new(0xe4e2ea, 0xffffff, 0xa9a8c0);
    public static readonly Tone Cloth = new(0xe9e4d8, 0xffffff, 0xa9a6ac);

    // Metal, leather, skin, wood
    public static readonly Tone Steel = new(0x5f6885, 0xa3aecf, 0x3a405a);
    public static readonly Tone Iron = new(0x444a63, 0x7b84a6, 0x2b2f44);
    public static readonly Tone Leather = new(0x8a5a3a, 0xc48a5c, 0x563524);
    public static readonly Tone Skin = new(0xd89a70, 0xf6c8a0, 0xa06a4a);
    public static readonly Tone Wood = new(0xa8713c, 0xdaa668, 0x6c4424);

    // Fellwright
    public static readonly Tone Purple = new(0x7a3fa8, 0xc98bff, 0x4b2470);
    public static readonly Tone Plum = new(0x56307c, 0x9561c4, 0x351c52);
    public static readonly Tone Red = new(0xa83f5a, 0xff9aa8, 0x6a2038);
    public static readonly Tone Bone = new(0xe8dcc0, 0xffffff, 0xa8947c);
    public static readonly Tone Flesh = new(0xc66a9c, 0xffb4d6, 0x7c3a6c);
    public static readonly Tone Basalt = new(0x6a6478, 0xa8a0b8, 0x433d54);

    // Peripheral
    public static readonly Tone Shell = new(0xe2e9ee, 0xffffff, 0x9fb0c0);
    public static readonly Tone Teal = new(0x2f9c9e, 0x8aeae0, 0x1b6068);

    // Raad
    public static readonly Tone Slate = new(0x4b3c58, 0x8f7aa6, 0x2c2236);
    public static readonly Tone Night = new(0x352a42, 0x6c5a86, 0x1f172a);

    // Natives and the cold
    public static readonly Tone Fur = new(0x9a7450, 0xd6b088, 0x644630);
    public static readonly Tone Pelt = new(0x8b8f9e, 0xccd2de, 0x5a5e70);
    public static readonly Tone Snow = new(0xd4e2f0, 0xffffff, 0x93a9c4);
    public static readonly Tone Ice = new(0x8fdcf6, 0xffffff, 0x4c9cc8);

    // Accents: visors, eyes, cores. Draw them with Pencil.Lit, so that they go out when the unit dies.
    public const uint Amber = 0xffb340;
    public const uint Cyan = 0x6ff0ff;
    public const uint Green = 0x9dff5a;
    public const uint Lens = 0xff3b3b;
    public const uint Pale = 0xd08cff;
}
