using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Keeps all layers of a figure on the same frame. Only plays clips with layers.</summary>
public sealed class Sprite2dSpriteAnimatorByLayers : SpriteAnimator
{
    private Sprite2dSpriteByLayersInterface? spriteByLayers;

    public override void Play(Clip clip, float clipStartTime, float overrideFps)
    {
        if (clip is not Sprite2dSpriteAnimationClipByLayers layered)
            throw new ArgumentException($"{Object.Path} has layers, but the clip {clip.Name} has none.");
        Layers.Init(layered.GetLayerCount());
        base.Play(clip, clipStartTime, overrideFps);
    }

    public void SetLayerActive(int layerNumber, bool enabled) => Layers.SetLayerActive(layerNumber, enabled);

    public bool IsLayerActive(int layerNumber) => Layers.IsLayerActive(layerNumber);

    public Sprite GetLayerSprite(int layerNumber) => Layers.GetLayerSprite(layerNumber);

    protected override void OnCreate() => spriteByLayers = Get<Sprite2dSpriteByLayersInterface>();

    protected override void ShowFrame(int frame)
    {
        base.ShowFrame(frame);
        Layers.SetFrame((Sprite2dSpriteAnimationClipByLayers)CurrentClip!, frame);
    }

    private Sprite2dSpriteByLayersInterface Layers
    {
        get
        {
            if (!Exists(spriteByLayers)) spriteByLayers = Get<Sprite2dSpriteByLayersInterface>();
            return Exists(spriteByLayers) ? spriteByLayers : throw new InvalidOperationException($"{Object.Path} has no sprite with layers.");
        }
    }
}
