using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Effects;

namespace Quellmarch.Stages;

// The snowball's leap, from the edge of the ice to where it comes down. A warning appears there in time.
public sealed partial class BorealisSnowball
{
    [Authored] private Template _snowBallProjectileTemplate = null!;

    /// <summary>Shown where the snowball will land.</summary>
    [Authored] private Template? _warningTemplate;

    [Authored] private Template _snowBallExplosionTemplate = null!;

    /// <summary>Created at each landing.</summary>
    [Authored] private Template? _snowballImpactTemplate, _freezeAreaTemplate;

    [Authored] private ShakeCameraParameters _shakeParameters;

    private readonly AttackTarget nobody = new();
    private ParabolaBehaviour? _projectile;
    private ProjectileWarningDecal? warning;
    private bool _falling;

    public void Fall(BorealisSnowballFallArea area)
    {
        var flying = PoolManager.Spawn(_snowBallProjectileTemplate);
        if (flying == null) return;
        _projectile = flying.Get<ParabolaBehaviour>()!;
        _projectile.EventDestinationReached.Add(HandleLanding);
        _falling = true;
        _snowballModel.SetActive(false);
        _followPath.Enabled = false;
        _rateDamage.DisableDamage();
        Warn(area.Landing);
        Launch(_projectile, area);
        iceballRollSound.Play(Transform);
    }

    private void Launch(ParabolaBehaviour ball, BorealisSnowballFallArea area)
    {
        Vector3 ground = area.Transform.Position with { Z = 0 }, origin = ground + area.GetOrigin(), destination = ground + area.GetDestination();
        if (origin.Z > 0)
        {
            ball.Fall(origin, destination, _movement.TopSpeed, nobody);
            return;
        }
        // On level ground, the leap is a quarter as high as it is long.
        var distance = Vector3.Distance(origin, destination);
        ball.startDt = 0;
        ball.t1 = distance / (Utils.FRAMES_PER_SECOND * _movement.TopSpeed);
        ball.g = -2 * distance / (ball.t1 * ball.t1);
        ball.Fire(origin, destination, nobody);
    }

    private void Warn(Vector2 place)
    {
        var sign = _warningTemplate == null ? null : PoolManager.Spawn(_warningTemplate);
        if (sign == null) return;
        warning = sign.Get<ProjectileWarningDecal>()!;
        warning.ShowWarning(place.X, place.Y);
    }

    private void HandleLanding(ProjectileBaseScript projectile, TargetableBehaviour? target)
    {
        var place = projectile.GetGroundPosition();
        EndLeap();
        iceballImpactSound.Play(Transform);
        Transform.Place(place);
        _followPath.ReturnToPath();
        _rateDamage.EnableDamage(place);
        Leave<AreaEffectBehaviour>(_freezeAreaTemplate, place, static frost => frost.Init());
        _shakeParameters.Shake(place);
        Utils.DoDamage(Object, place, new DamageParameter { damage = _explosionDamage, targetPlayersFlags = PlayerFlags.All });
        Leave<BorealisSnowballExplosion>(_snowballImpactTemplate, place, static burst => burst.Init());
        if (_nextArea < _fallAreas.Count) return;
        Leave<BorealisSnowballExplosion>(_snowBallExplosionTemplate, place, static burst => burst.Init());
        _rolling = false;
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private static void Leave<T>(Template? template, Vector3 place, Action<T> begin) where T : Component
    {
        var left = template == null ? null : PoolManager.Spawn(template);
        if (left == null) return;
        left.Transform.Place(place);
        begin(left.Get<T>()!);
    }

    /// <summary>Puts the snowball back on the ground, wherever it is.</summary>
    private void EndLeap()
    {
        if (warning != null) warning.HideWarning();
        warning = null;
        if (_projectile != null)
        {
            _projectile.EventDestinationReached.Remove(HandleLanding);
            PoolManager.ReturnToPoolOrDestroy(_projectile.Object);
        }
        _projectile = null;
        _falling = false;
        _snowballModel.SetActive(true);
        _followPath.Enabled = true;
    }
}
