using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Lets a trail grow out of the muzzle to its full length.</summary>
public sealed class BulletScaleByDistanceScript : Component
{
    public ProjectileBaseScript projectile = null!;

    /// <summary>A shorter trail is hidden.</summary>
    public float minScaleToHide = 0.2f;

    /// <summary>If content sets none, the one on the same object is used.</summary>
    public Sprite? sprite;

    protected override void OnCreate()
    {
        if (sprite == null) sprite = Get<Sprite>();
    }

    protected override void OnEnable() => SetLength(0);

    protected override void OnPhysicsStep()
    {
        if (sprite!.Definition is not { } picture) return;
        var flown = Vector2.Distance(Transform.Position.ToVector2(), projectile.GetOrigin().ProjectFrom3d()) / picture.Area.Width;
        sprite.Visible = flown >= minScaleToHide;
        SetLength(Math.Max(sprite.Scale.X, Math.Min(flown, 1)));
    }

    private void SetLength(float scale) => sprite!.Scale = sprite.Scale with { X = scale };
}
