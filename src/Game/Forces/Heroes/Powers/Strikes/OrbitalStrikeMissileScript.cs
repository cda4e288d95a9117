using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Heroes;

/// <summary>Flies in on a curve from the side of the screen, explodes, and stays until its trail has dissolved.</summary>
public sealed class OrbitalStrikeMissileScript : ProjectileBaseScript
{
    /// <summary>The flight time in seconds.</summary>
    public float time = 0.5f;

    /// <summary>Each flight is stretched by a random factor, and its points are slightly higher or lower.</summary>
    public Interval randomWidthScale = new(1, 1);
    public float pathHeightScale = 1;
    public float randomPathYPositionOffset = 50;

    public Easing tweenType;

    /// <summary>If content doesn't set it, the one on this object is used.</summary>
    public ProjectileHitConfigurationScript? explosionConfiguration;

    /// <summary>Curves with four points each, relative to the target. The last point is the target itself.</summary>
    public List<Vector3> pathConfiguration2 = [];

    /// <summary>The flying object.</summary>
    public SceneObject projectile = null!;
    public Renderer projectileMesh = null!;
    public TrailRenderer trail = null!;

    /// <summary>With a magnitude of 0, the camera doesn't shake.</summary>
    public ShakeCameraParameters shakeCameraParameters;

    private readonly TweenPath way = new();
    private Vector3[] spawnPath = [];
    private Action land = null!;

    public override Vector3 GetOrigin() => new(spawnPath[0].X - Transform.Position.X, 0, spawnPath[0].Y - Transform.Position.Y);

    public override void FireFromSky(Vector2 place) => Fire(0, place);

    public void Fire(float startPositonXOffset, Vector2 targetPosition)
    {
        var target = targetPosition.ToVector3();
        Transform.Place(target);
        var width = randomWidthScale.Random() * (startPositonXOffset < 0 ? -1 : 1);
        for (var i = 0; i < spawnPath.Length - 1; i++)
        {
            var height = pathConfiguration2[i].Y * pathHeightScale + Rng.Range(-randomPathYPositionOffset, randomPathYPositionOffset);
            spawnPath[i] = target + new Vector3(width * pathConfiguration2[i].X, height, -1);
        }
        spawnPath[0].X += startPositonXOffset;
        spawnPath[^1] = target with { Z = -1 };

        projectile.Transform.Place(spawnPath[0]);
        projectileMesh.Enabled = true;
        trail.Clear();
        trail.Emitting = true;
        way.Curve(spawnPath);
        Tween.MoveAlong(projectile, way, time).Ease(tweenType).OnComplete(land);
        OnFired();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        Work.Cancel(projectile);
        trail.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (explosionConfiguration == null) explosionConfiguration = Get<ProjectileHitConfigurationScript>();
        spawnPath = new Vector3[pathConfiguration2.Count];
        land = Land;
    }

    private void Land()
    {
        projectileBehaviour!.SetCurrentPosition3d(Transform.Position with { Z = 0 });
        OnDestinationReached(null);
        if (explosionConfiguration != null) explosionConfiguration.PerformHit(this, null, targetGround: true, explodeOnTarget: false);
        shakeCameraParameters.Shake(Transform.Position);
        trail.Emitting = false;
        projectileMesh.Enabled = false;
        Work.Call(Object, trail.Lifetime, PoolManager.ReturnToPoolOrDestroy, Object);
    }
}
