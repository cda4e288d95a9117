using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>Points the picture to where it flies. Pictures look to the right.</summary>
public class ProjectileRotateBehaviour : ProjectileOrientation
{
    public float angleOffsetInDegrees;

    /// <summary>Keeps the upper side up when it flies to the left.</summary>
    public bool flipY;

    /// <summary>Its own, if content names none.</summary>
    public Transform? targetTransform;

    /// <summary>That of the transform, if content names none.</summary>
    public Sprite? sprite;

    public void UpdateRotationWithDirection(Vector2 direction)
    {
        if (projectile == null) return;
        projectile.CurrentDirection = direction;
        Show();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (targetTransform == null) targetTransform = Transform;
        if (sprite == null) sprite = targetTransform.Object.Get<Sprite>();
    }

    protected override void Show(ProjectileBehaviour projectile)
    {
        targetTransform!.LocalAngle = float.RadiansToDegrees(projectile.CurrentDirection.CCPToAngle()) + angleOffsetInDegrees;
        if (flipY && sprite != null) sprite.FlipY = projectile.CurrentDirection.X < 0;
    }
}
