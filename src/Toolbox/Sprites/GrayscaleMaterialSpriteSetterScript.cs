using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Grays out the child named "Sprite".</summary>
public sealed class GrayscaleMaterialSpriteSetterScript : Component
{
    protected override void OnStart()
    {
        var sprites = new List<Sprite>();
        Object.CollectsComponentsByChildNameRecursively("Sprite", sprites);
        foreach (var sprite in sprites) SpriteUtilsScript.SetSpriteEnabled(sprite, false);
    }
}
