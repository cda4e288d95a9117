using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Army;

/// <summary>Too fast to be visible, so it draws a line from the muzzle to the point of impact.</summary>
public sealed class ArmySniperProjectileScript : ParabolaBehaviour
{
    private const float NearestFlareSqr = 150;

    public Template? muzzleFlareTemplate;

    /// <summary>The line; has a sprite.</summary>
    public Template? bulletTemplate;

    /// <summary>Draws the line backward from its end.</summary>
    public bool spriteFliped = true;

    public override void Fire(Vector3 origin, Vector3 destination, AttackTarget attackTarget)
    {
        base.Fire(origin, destination, attackTarget);
        var (from, to) = (origin.ProjectFrom3d(), destination.ProjectFrom3d());
        var angle = float.RadiansToDegrees((to - from).CCPToAngle());
        if (muzzleFlareTemplate != null && Vector2.DistanceSquared(from, to) > NearestFlareSqr) Show(muzzleFlareTemplate, from, angle);
        if (bulletTemplate == null) return;
        var line = Show(bulletTemplate, spriteFliped ? to : from, angle);
        var sprite = line == null ? null : line.GetInChildren<Sprite>();
        if (sprite == null) return;
        sprite.Scale = Vector3.One;
        var width = sprite.LocalBounds.Size.X;
        if (width > 0) sprite.Scale = new Vector3(Vector2.Distance(from, to) / width, 1, 1);
    }

    private static SceneObject? Show(Template template, Vector2 place, float angle)
    {
        var shown = PoolManager.Spawn(template);
        if (shown == null) return null;
        shown.Transform.Place(place.ToVector3());
        shown.Transform.LocalAngle = angle;
        return shown;
    }
}
