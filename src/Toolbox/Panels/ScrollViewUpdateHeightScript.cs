using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>Makes the content of a scroll view as large as its child, as soon as the child's size is known.</summary>
[Requires(typeof(RectTransform))]
public sealed class ScrollViewUpdateHeightScript : Component
{
    public RectTransform child = null!;
    public Vector2 extraSize;

    private bool updated;

    /// <summary>Has to be called when the child has changed.</summary>
    public void UpdateSize() => updated = false;

    protected override void OnStart() => UpdateSize();

    protected override void OnLateFrame()
    {
        if (updated) return;
        var own = Get<RectTransform>()!;
        own.SizeDelta = child.Size + extraSize;
        updated = own.Height > 0;
    }
}
