using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

public static class MemoryUtils
{
    private const int TexelsOfBlock = 16;

    /// <summary>The memory used by the texture on the graphics card.</summary>
    public static long CalculateTextureSizeBytes(Texture texture) => texture.Unloaded ? 0 : texture.BytesOnCard;

    public static int GetBitsPerPixel(TexelFormat format) => format == TexelFormat.Rgba ? 32 : 8 * TexelBlocks.BytesOfBlock(format) / TexelsOfBlock;
}
