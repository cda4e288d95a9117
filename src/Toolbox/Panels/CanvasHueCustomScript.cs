using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>Uses a different color scheme for each type of element, as defined by a data asset.</summary>
public sealed class CanvasHueCustomScript : CanvasHueBaseScript
{
    public CanvasHueConfigurationDataAsset typeConfiguration = null!;

    private readonly List<MaterialByTextureCache> materialCacheList = []; // by type
    private readonly List<CanvasHueModifiableScript> hueModifiables = [];

    public override void Register(CanvasHueModifiableScript element)
    {
        hueModifiables.Add(element);
        if (element.Image != null) element.Image.Material = GetMaterialCache(element.type).GetMaterial(element.Image);
    }

    public override void Unregister(CanvasHueModifiableScript element) => hueModifiables.Remove(element);

    protected override void OnLateFrame()
    {
        foreach (var element in hueModifiables)
        {
            if (element.type >= typeConfiguration.hueConfigurations.Length) continue;
            var look = typeConfiguration.hueConfigurations[element.type];
            if (element.Text != null) CanvasHueModifiableScript.Dye(element.Text, look.textColor, look.outlineColor);
            if (element.Image == null || element.Image.Material is not { } material) continue;
            material.SetFloat("_Hue", look.hue);
            material.SetFloat("_Brightness", look.brightness);
            material.SetFloat("_Contrast", look.contrast);
            material.SetFloat("_Saturation", look.saturation);
        }
    }

    protected override void OnDestroy()
    {
        hueModifiables.Clear();
        foreach (var cache in materialCacheList) cache.DestroyMaterials();
        materialCacheList.Clear();
    }

    private MaterialByTextureCache GetMaterialCache(int type)
    {
        while (materialCacheList.Count <= type) materialCacheList.Add(new MaterialByTextureCache(hueMaterial));
        return materialCacheList[type];
    }
}

/// <summary>The color schemes of a <see cref="CanvasHueCustomScript"/>, by type.</summary>
public sealed class CanvasHueConfigurationDataAsset : DataAsset
{
    public CanvasHueConfiguration[] hueConfigurations = [];
}

public sealed class CanvasHueConfiguration
{
    public float hue;
    public float brightness = 1, contrast = 1, saturation = 1;
    public Color textColor = Color.White, outlineColor = Color.Black;
}
