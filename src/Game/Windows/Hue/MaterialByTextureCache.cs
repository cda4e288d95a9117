using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>One copy of a material for each texture, so that the pictures of a sheet can be drawn together.</summary>
public sealed class MaterialByTextureCache(Material material)
{
    private readonly Dictionary<Texture, Material> materialCache = [];

    public Material GetMaterial(Image image) => GetMaterial(image.Sprite.Spritesheet?.Texture ?? Texture.White);

    /// <summary>The texture comes from the picture itself, so later changes of the picture work too.</summary>
    public Material GetMaterial(Texture texture)
    {
        if (!materialCache.TryGetValue(texture, out var copy)) materialCache[texture] = copy = material.Copy();
        return copy;
    }

    public void DestroyMaterials() => materialCache.Clear();
}
