namespace Quellmarch.Engine.Drawing;

/// <summary>A texture that a camera draws into. What is shown in a frame is what was drawn before: never draw it into itself.</summary>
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
