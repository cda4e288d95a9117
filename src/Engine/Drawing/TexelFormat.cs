namespace Quellmarch.Engine.Drawing;

/// <summary>How the pixels of a texture lie in memory.</summary>
public enum TexelFormat
{
    /// <summary>Four bytes each, row by row.</summary>
    Rgba,

    /// <summary>Blocks of 4 × 4 in eight bytes, for pictures without holes (BC1).</summary>
    OpaqueBlocks,

    /// <summary>Blocks of 4 × 4 in sixteen bytes (BC3).</summary>
    Blocks,
}
