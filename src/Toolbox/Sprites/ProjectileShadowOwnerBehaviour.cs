using Quellmarch.Effects;

namespace Quellmarch.Toolbox;

/// <summary>
/// Keeps the shadow of a projectile on the ground. The projectile moves up and down inside its object, which follows a straight line.
/// </summary>
public sealed class ProjectileShadowOwnerBehaviour : ShadowOwnerBehaviour
{
    public Transform projectile = null!;

    protected override void UpdateShadow()
    {
        if (Shadow == null) return;
        var place = Transform.Shown;
        Shadow.SetPosition2(place.X + projectile.LocalPosition.X, place.Y + yOffset);
    }
}
