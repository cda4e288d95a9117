using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>One hue for all pictures and four pairs of colors for texts, set by the owner of the canvas.</summary>
public sealed class CanvasHueScript : CanvasHueBaseScript
{
    private const int TextTypes = 4;

    public float hue;

    /// <summary>A negative value keeps that of the material.</summary>
    public float brightness = -1, contrast = -1, saturation = -1;

    public Color textColor = Color.White, outlineColor = Color.Black;
    public Color textColor1 = Color.White, outlineColor1 = Color.Black;
    public Color textColor2 = Color.White, outlineColor2 = Color.Black;
    public Color textColor3 = Color.White, outlineColor3 = Color.Black;

    private readonly List<Image> images = [];
    private readonly List<Label>[] texts = [[], [], [], []];
    private MaterialByTextureCache materialCache = null!;

    public void Configure(float shownHue, Color text, Color outline) => (hue, textColor, outlineColor) = (shownHue, text, outline);

    public void ConfigureBCS(float shownBrightness, float shownContrast, float shownSaturation) =>
        (brightness, contrast, saturation) = (shownBrightness, shownContrast, shownSaturation);

    public void ConfigureTextColors(int type, Color text, Color outline)
    {
        switch (type)
        {
            case 0: (textColor, outlineColor) = (text, outline); break;
            case 1: (textColor1, outlineColor1) = (text, outline); break;
            case 2: (textColor2, outlineColor2) = (text, outline); break;
            case 3: (textColor3, outlineColor3) = (text, outline); break;
        }
    }

    public override void Register(CanvasHueModifiableScript element)
    {
        if (element.Image != null) Register(element.Image);
        if (element.Text != null) Register(element.Text, element.type);
    }

    public void Register(Image image)
    {
        image.Material = materialCache.GetMaterial(image);
        images.Add(image);
    }

    public void Register(Label text, int type) => GetTextList(type).Add(text);

    public override void Unregister(CanvasHueModifiableScript element)
    {
        if (element.Image != null) Unregister(element.Image);
        if (element.Text != null) Unregister(element.Text, element.type);
    }

    public void Unregister(Image image) => images.Remove(image);

    public void Unregister(Label text, int type) => GetTextList(type).Remove(text);

    /// <summary>Unknown types use the list of the first one.</summary>
    public List<Label> GetTextList(int type) => texts[type is > 0 and < TextTypes ? type : 0];

    public Color GetTextColor(int type) => type switch { 1 => textColor1, 2 => textColor2, 3 => textColor3, _ => textColor };

    public Color GetOutlineColor(int type) => type switch { 1 => outlineColor1, 2 => outlineColor2, 3 => outlineColor3, _ => outlineColor };

    protected override void OnCreate() => materialCache = new MaterialByTextureCache(hueMaterial);

    protected override void OnLateFrame()
    {
        foreach (var image in images)
        {
            if (image.Material is not { } material) continue;
            material.SetFloat("_Hue", hue);
            if (brightness >= 0) material.SetFloat("_Brightness", brightness);
            if (contrast >= 0) material.SetFloat("_Contrast", contrast);
            if (saturation >= 0) material.SetFloat("_Saturation", saturation);
        }

        for (var type = 0; type < TextTypes; type++)
            foreach (var text in texts[type]) CanvasHueModifiableScript.Dye(text, GetTextColor(type), GetOutlineColor(type));
    }

    protected override void OnDestroy()
    {
        images.Clear();
        materialCache.DestroyMaterials();
    }
}
