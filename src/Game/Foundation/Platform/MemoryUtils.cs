using Quellmarch.Engine.Drawing;

namespace Quellmarch.Foundation;

public static class MemoryUtils
{
    // The engine keeps all textures in one format and without smaller copies of themselves.
    private const int bytesPerPixel = 4;

    /// <summary>What the texture takes on the graphics card.</summary>
    public static int CalculateTextureSizeBytes(Texture texture) => texture.Unloaded ? 0 : texture.Width * texture.Height * bytesPerPixel;
}
