namespace Quellmarch.Engine;

/// <summary>Marks what copies share instead of duplicating: templates, data assets, clips, textures.</summary>
public interface IAsset
{
    string Name { get; }
}
