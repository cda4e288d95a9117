namespace Quellmarch.Engine.Drawing;

/// <summary>What the shader does with a texture's colours. The numbers are those in the shader.</summary>
public enum Effect : byte
{
    /// <summary>The texture times the colour.</summary>
    Sprite = 0,

    /// <summary>The same without hue, for what is switched off.</summary>
    Grey = 1,

    /// <summary>The colour alone, in the texture's shape.</summary>
    Silhouette = 2,

    /// <summary>Turned hue ("_Hue", 1 is the whole circle), "_Brightness", "_Contrast" and "_Saturation" (1 changes nothing).</summary>
    Hue = 3,

    /// <summary>Darkness where the texture is dark: black covers; red and green thin it out, each what the other one left.</summary>
    Fog = 4,
}
