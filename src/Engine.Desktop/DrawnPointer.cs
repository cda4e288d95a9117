using System.Numerics;
using Quellmarch.Engine.Drawing;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>Draws the pointer last, over everything else, on systems that don't accept our pointer image.</summary>
internal sealed class DrawnPointer : IOverlay
{
    private readonly Dictionary<PointerPicture, Texture> textures = [];

    public int Order => int.MaxValue;

    public void Draw(DrawList list)
    {
        var picture = MousePointer.Visible ? MousePointer.Picture : null;
        if (MousePointer.Visible && picture == null) Raylib.ShowCursor();
        else Raylib.HideCursor();
        if (picture == null || !IsOverWindow()) return;

        if (!textures.TryGetValue(picture, out var texture))
            textures[picture] = texture = Texture.FromPixels("Drawn pointer", picture.Texture.Width, picture.Texture.Height, picture.Pixels);
        var unit = Screen.Width / GameWindow.Size.X;
        var (left, top) = (Input.Pointer.X - picture.TipX * unit, Input.Pointer.Y + picture.TipY * unit);
        var (right, low) = (left + texture.Width * unit, top - texture.Height * unit);
        list.Quad(texture, new Vector2(left, low), new Vector2(right, low), new Vector2(right, top), new Vector2(left, top),
            new Rect(0, 0, 1, 1), Color.White.Premultiplied());
    }

    /// <summary>On a Mac, the library doesn't notice a pointer that is there from the beginning, but it always knows the mouse's place.</summary>
    private static bool IsOverWindow()
    {
        if (!OperatingSystem.IsMacOS()) return Raylib.IsCursorOnScreen();
        var place = Raylib.GetMousePosition() / GameWindow.Size;
        return Screen.Focused && place is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };
    }
}
