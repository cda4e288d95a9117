using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Effects;

/// <summary>A picture on the ground, set by its creator.</summary>
[Requires(typeof(Sprite))]
public sealed class GenericDecalScript : Component
{
    private Sprite sprite = null!;

    public void Configure(GameObjectOwnerSpawnerScript.TemplateConfiguration configuration)
    {
        sprite.Handle = SpriteCache.Instance.GetSprite(configuration.spriteName);
        sprite.Alpha = 1;
    }

    protected override void OnCreate() => sprite = Get<Sprite>()!;
}
