using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Picks a random picture for its object, once, when the object is created.</summary>
[Order(1)] // after the named sprite has found its sprite
[Requires(typeof(NamedSpriteComponent))]
public sealed class RandomSpriteSelectorScript : Component
{
    [NameOf("sprite")] public List<string> spriteNames = [];

    protected override void OnCreate() => Get<NamedSpriteComponent>()!.SetSpriteWithName(spriteNames.DFRandomItem());
}
