using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Shrinks a room that needs a minimum width so that all of it fits into a narrower window. It is as high as the reference screen.</summary>
[Requires(typeof(RectTransform))]
public sealed class NarrowWindowScript : Component
{
    public float minWidth = 1270;

    protected override void OnEnable() => Fit();

    // The player can resize the window at any time.
    protected override void OnLateFrame() => Fit();

    private void Fit()
    {
        var scale = Math.Min(Screen.Width / minWidth, 1);
        if (Transform.LocalScale.X != scale) Transform.LocalScale = new Vector3(scale, scale, 1);
        var rect = Get<RectTransform>()!;
        var size = new Vector2(Screen.Width / scale, Screen.Reference.Y);
        if (rect.Size != size) rect.Size = size;
    }
}
