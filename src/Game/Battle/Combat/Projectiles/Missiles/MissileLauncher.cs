using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Combat;

/// <summary>Fires missiles that climb out of a tube before they follow their target.</summary>
public static class MissileLauncher
{
    private const float InitialSpeedSpread = 50;

    /// <summary>
    /// Offsets are relative to the source or, without one, to the origin. Their third number is height, and flipX mirrors their
    /// first. Returns null while the battle is ending.
    /// </summary>
    public static MissileBehaviour? FireMissile(Template missileTemplate, Vector3 missileOffset, SceneObject? source, bool flipX,
        Damage damage, DamageModifierBehaviour? damageModifier, AttackTarget attackTarget, List<string> targetTeams,
        Vector3 initialDestinationOffset, float initialDestinationRandom, float targetDestinationRandom, float startForwardOffset,
        Template? missileFireTemplate, bool randomOffsetInitialSpeed, Vector3 origin)
    {
        var shot = PoolManager.Spawn(missileTemplate);
        if (shot == null) return null;
        var missile = shot.Get<MissileBehaviour>()!;
        if (randomOffsetInitialSpeed) missile.initialSpeed += Rng.Range(-InitialSpeedSpread, InitialSpeedSpread);

        var ground = (source != null ? source.Transform.Position : origin).ToVector2();
        var side = flipX ? new Vector3(-1, 1, 1) : Vector3.One;
        var tube = new Vector3(ground, 0) + missileOffset * side;
        var climb = initialDestinationOffset * side + new Vector3(
            Rng.Range(-initialDestinationRandom, initialDestinationRandom),
            Rng.Range(-initialDestinationRandom, initialDestinationRandom),
            Rng.Range(-initialDestinationRandom, initialDestinationRandom));
        var spread = new Vector2(targetDestinationRandom, 0).Rotate(float.DegreesToRadians(Rng.Range(0, 360)));
        missile.Fire(tube + climb.Normalized() * startForwardOffset, tube + climb, attackTarget, spread.ToVector3());
        shot.Get<MissileDamageScript>()!.Configure(source, damage, targetTeams, damageModifier);
        if (missileFireTemplate != null) ShowLaunch(missileFireTemplate, tube.ProjectFrom3d(), flipX);
        return missile;
    }

    private static void ShowLaunch(Template template, Vector2 place, bool flipX)
    {
        var flash = PoolManager.Spawn(template);
        if (flash == null) return;
        flash.Transform.Place(place.ToVector3());
        var sprite = flash.GetInChildren<Sprite>();
        if (sprite != null) sprite.FlipX = flipX;
    }
}
