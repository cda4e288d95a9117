using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>A figure with several layers. Layer 0 is the lowest.</summary>
public interface Sprite2dSpriteByLayersInterface : IEngineObject
{
    void Init(int layerCount);
    void SetFrame(Sprite2dSpriteAnimationClipByLayers clip, int frame);
    void SetLayerActive(int layerNumber, bool enabled);
    bool IsLayerActive(int layerNumber);
    Sprite GetLayerSprite(int layerNumber);
}
