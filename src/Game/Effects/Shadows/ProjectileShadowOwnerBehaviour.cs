using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Effects;

/// <summary>A projectile flies inside its object; its shadow stays on the line along the ground.</summary>
public class ProjectileShadowOwnerBehaviour : ShadowOwnerBehaviour
{
    public Transform projectile = null!;

    protected override void UpdateShadow()
    {
        if (Shadow == null) return;
        var place = Transform.Shown;
        Shadow.SetPosition2(place.X + projectile.LocalPosition.X, place.Y + yOffset);
    }
}
