using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>A clip of several layers, drawn on each other. It is itself the clip of the lowest.</summary>
public sealed class Sprite2dSpriteAnimationClipByLayers : Clip
{
    private readonly Clip[] layerClips;

    public Sprite2dSpriteAnimationClipByLayers(Clip[] layers)
    {
        CopyFrom(layers[0]);
        layerClips = layers[1..];
    }

    public int GetLayerCount() => layerClips.Length + 1;

    /// <summary>0 is the first layer above the clip's own.</summary>
    public Clip? GetLayerClip(int j) => j < layerClips.Length ? layerClips[j] : null;
}
