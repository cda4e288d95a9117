namespace Quellmarch.Engine.Drawing;

/// <summary>How the shader uses a texture's colors. The numbers match those in the shader.</summary>
public enum Effect : byte
{
    /// <summary>The texture multiplied by the color.</summary>
    Sprite = 0,

    /// <summary>The same in gray, for things that are switched off.</summary>
    Grey = 1,

    /// <summary>Only the color, in the shape of the texture's <see cref="Body"/>.</summary>
    Silhouette = 2,

    /// <summary>Changed hue ("_Hue", 1 is the full circle), "_Brightness", "_Contrast" and "_Saturation" (1 changes nothing).</summary>
    Hue = 3,

    /// <summary>Darkness where the texture is dark: black covers everything, and red and green each thin out what the other one left.</summary>
    Fog = 4,

    /// <summary>The texture without the shadow in it, and without whatever else is mostly transparent.</summary>
    Body = 5,

    /// <summary>The texture with its blues made lighter.</summary>
    Pale = 6,

    /// <summary>The texture with its blues made darker.</summary>
    Deep = 7,

    /// <summary><see cref="Body"/> and <see cref="Pale"/>.</summary>
    PaleBody = 8,

    /// <summary><see cref="Body"/> and <see cref="Deep"/>.</summary>
    DeepBody = 9,
}
