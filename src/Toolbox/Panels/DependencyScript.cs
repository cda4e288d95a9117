using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>A hand-drawn line, with separate pictures for its lit and unlit states.</summary>
public sealed class DependencyScript : Component
{
    public List<Image> enabledImages = [], disabledImages = [];

    public void SetEnabled(bool isLit)
    {
        foreach (var image in enabledImages) image.Enabled = isLit;
        foreach (var image in disabledImages) image.Enabled = !isLit;
    }
}
