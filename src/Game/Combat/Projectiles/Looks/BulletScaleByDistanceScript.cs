using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>Lets a trail grow out of the muzzle, until it has its full length.</summary>
public class BulletScaleByDistanceScript : Component
{
    public ProjectileBaseScript projectile = null!;

    /// <summary>A shorter trail isn't shown.</summary>
    public float minScaleToHide = 0.2f;

    /// <summary>Its own object's, if content names none.</summary>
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
