namespace Quellmarch.Engine.Desktop;

/// <summary>The system's mouse pointer over our window. The window library supports neither custom pictures nor keeping the pointer inside.</summary>
internal abstract class SystemPointer
{
    private readonly Dictionary<PointerPicture, nint> cursors = [];
    private PointerPicture? picture;
    private bool visible = true;

    /// <summary>Null if the system offers no way to do this.</summary>
    public static SystemPointer? Create() =>
        OperatingSystem.IsLinux() ? LinuxPointer.Find() : OperatingSystem.IsWindows() ? new WindowsPointer() : null;

    /// <summary>Called once a frame.</summary>
    public void Follow(bool focused)
    {
        Hold(MousePointer.Held && focused);
        if (MousePointer.Picture == picture && MousePointer.Visible == visible) return;
        (picture, visible) = (MousePointer.Picture, MousePointer.Visible);
        Show(!visible ? Nothing : picture == null ? Arrow : CursorOf(picture));
    }

    protected abstract nint Arrow { get; }

    protected abstract nint Nothing { get; }

    protected abstract nint Make(int width, int height, int tipX, int tipY, ReadOnlySpan<byte> premultipliedRgba);

    protected abstract void Show(nint cursor);

    /// <summary>Called in every frame, because systems release the pointer whenever they like.</summary>
    protected abstract void Hold(bool inside);

    private nint CursorOf(PointerPicture wanted)
    {
        if (!cursors.TryGetValue(wanted, out var cursor))
            cursors[wanted] = cursor = Make(wanted.Texture.Width, wanted.Texture.Height, wanted.TipX, wanted.TipY, wanted.Pixels);
        return cursor;
    }
}
