using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Mirrors the picture when it flies to the left.</summary>
public sealed class ProjectileSpriteFlipBehaviour : ProjectileOrientation
{
    public Sprite sprite = null!;

    protected override void Show(ProjectileBehaviour projectile) => sprite.FlipX = projectile.CurrentDirection.X < 0;
}
