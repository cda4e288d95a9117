using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>Tells the material of its object's image the size of the hole in the mask.</summary>
[Requires(typeof(Image))]
public sealed class UIInverseMaskScript : Component
{
    public float scale = 1;
    public bool setCoordOffsets;
    public float coordOffsetX, coordOffsetY;

    private RectTransform rectTransform = null!;
    private Image image = null!;

    public void SetSize()
    {
        if (image.Material is not { } material) return;
        material.SetFloat("_Width", rectTransform.Width * scale);
        material.SetFloat("_Height", rectTransform.Height * scale);
        if (!setCoordOffsets) return;
        material.SetFloat("_CoordOffsetX", coordOffsetX);
        material.SetFloat("_CoordOffsetY", coordOffsetY);
    }

    protected override void OnCreate()
    {
        rectTransform = RectTransform.Of(Object);
        image = Get<Image>()!;
        SetSize();
    }
}
