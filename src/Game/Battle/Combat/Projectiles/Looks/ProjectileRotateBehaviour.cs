using Quellmarch.Engine.Sprites;

namespace Quellmarch.Combat;

/// <summary>Rotates the picture to the direction of the flight. It has to be drawn facing right.</summary>
public sealed class ProjectileRotateBehaviour : ProjectileOrientation
{
    public float angleOffsetInDegrees;

    /// <summary>Keeps the picture upright when it flies to the left.</summary>
    public bool flipY;

    /// <summary>If content sets none, its own is used.</summary>
    public Transform? targetTransform;

    /// <summary>If content sets none, the one on the transform's object is used.</summary>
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
