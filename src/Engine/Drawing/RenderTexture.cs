namespace Quellmarch.Engine.Drawing;

/// <summary>A texture that a camera draws into. A frame shows what was drawn before it, so never draw a texture into itself.</summary>
public sealed class RenderTexture(string name, int width, int height)
{
    public string Name => Texture.Name;
    public int Width => Texture.Width;
    public int Height => Texture.Height;
    public Texture Texture { get; } = Texture.ForTarget(name, width, height);

    /// <summary>Premultiplied RGBA, rows from the top; null without a window, or before anything was drawn.</summary>
    public byte[]? ReadPixels() => Texture.FrameBuffer == 0 ? null : Screen.Device?.ReadPixels(Texture);

    public void Unload() => Texture.Unload();
}
