using System.Numerics;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>One drawing for the way up the screen, another for the way down.</summary>
internal sealed class MissileLook(Sprite sprite, string up, string down)
{
    private bool falls;

    public void Fire() => Show(falling: false);

    /// <summary>To be called in every frame.</summary>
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
