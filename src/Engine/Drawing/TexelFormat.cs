namespace Quellmarch.Engine.Drawing;

/// <summary>How a texture's pixels are stored.</summary>
public enum TexelFormat
{
    /// <summary>Four bytes each, row by row.</summary>
    Rgba,

    /// <summary>Blocks of 4 × 4 pixels in eight bytes, for pictures without transparency (BC1).</summary>
    OpaqueBlocks,

    /// <summary>Blocks of 4 × 4 pixels in sixteen bytes (BC3).</summary>
    Blocks,
}
