using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

public static class MemoryUtils
{
    /// <summary>The memory used by the texture on the graphics card.</summary>
    public static long CalculateTextureSizeBytes(Texture texture) => texture.Unloaded ? 0 : texture.BytesOnCard;
}
