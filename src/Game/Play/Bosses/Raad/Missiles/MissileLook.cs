using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>Switches between a picture for the way up the screen and one for the way down.</summary>
internal sealed class MissileLook(Sprite sprite, string up, string down)
{
    private bool falls;

    public void Fire() => Show(falling: false);

    /// <summary>This has to be called every frame.</summary>
    public void Turn(Vector2 direction)
    {
        if (direction.Y < 0 != falls) Show(!falls);
    }

    private void Show(bool falling)
    {
        falls = falling;
        sprite.SetSprite(SpriteCache.Instance.GetSprite(falling ? down : up));
    }
}
