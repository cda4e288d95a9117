using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Lets a text be as wide as it likes, up to a width at which it begins new lines.</summary>
public class DynamicWidthTextUpdater : Component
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
