using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>A clip with several layers, drawn on top of each other. The clip itself is the lowest layer.</summary>
public sealed class Sprite2dSpriteAnimationClipByLayers : Clip
{
    private Clip[] layerClips;

    public Sprite2dSpriteAnimationClipByLayers(Clip[] layers)
    {
        base.CopyFrom(layers[0]);
        layerClips = layers[1..];
    }

    public override void CopyFrom(Clip other)
    {
        base.CopyFrom(other);
        layerClips = other is Sprite2dSpriteAnimationClipByLayers layered ? layered.layerClips : [];
    }

    public int GetLayerCount() => layerClips.Length + 1;

    /// <summary>0 is the first layer above the clip's own.</summary>
    public Clip? GetLayerClip(int j) => j < layerClips.Length ? layerClips[j] : null;
}
