namespace Quellmarch.Engine.Drawing;

/// <summary>Something that shows the draw lists: the window, or a test.</summary>
public interface IDrawingDevice
{
    /// <summary>Premultiplied RGBA, rows from the top.</summary>
    byte[] ReadPixels(Texture target);
}
