using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>A line that is drawn, not built: one set of pictures for when it is lit, one for when it isn't.</summary>
public sealed class DependencyScript : Component
{
    public List<Image> enabledImages = [], disabledImages = [];

    public void SetEnabled(bool isLit)
    {
        foreach (var image in enabledImages) image.Enabled = isLit;
        foreach (var image in disabledImages) image.Enabled = !isLit;
    }
}
