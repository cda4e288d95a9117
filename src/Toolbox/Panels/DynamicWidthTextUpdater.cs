using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>Makes a text as wide as it needs to be, up to a width at which its lines are wrapped.</summary>
public sealed class DynamicWidthTextUpdater : Component
{
    public Label text = null!;
    public float minWidthToadjust = 480;

    private string cachedText = "";

    protected override void OnFrame()
    {
        if (text.Text == cachedText) return;
        cachedText = text.Text;
        var width = text.PreferredWidth;
        text.Style.Wraps = width >= minWidthToadjust;
        RectTransform.Of(text.Object).Width = Math.Min(width, minWidthToadjust);
    }
}
