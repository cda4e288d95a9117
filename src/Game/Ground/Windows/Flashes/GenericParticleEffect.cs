using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>
/// Small images that burst out of a point in the interface and fade. It also runs while the game is paused, and returns to its pool
/// automatically.
/// </summary>
public sealed class GenericParticleEffect : Component, Poolable
{
    /// <summary>The template of one particle, which is an image.</summary>
    public Template upgradeParticleEffectTemplate = null!;

    /// <summary>The number of particles.</summary>
    public int particlesCant = 16;

    // The start and end of their flight, as distances from the center.
    public int minRadius = 10, maxRadius = 30;
    public int minMovement = 200, maxMovement = 250;

    public float minMoveTime = 0.5f, maxMoveTime = 0.9f;
    public float minParticleScale = 0.5f, maxParticleScale = 1;
    public Easing moveEase = Easing.CubicOut;
    public Easing alphaEase = Easing.CubicIn;

    /// <summary>How many particles start in each frame, and how many fly at the same time.</summary>
    public int particlesPerUpdate = 4;
    public int maxParticleInstances = 10;

    private readonly List<Vector2> starts = [];
    private readonly List<SceneObject> flying = []; // the oldest first
    private readonly Action<SceneObject> onFaded;
    private int particlesSpawned, particlesCompleted;

    public GenericParticleEffect() => onFaded = ReturnParticleToPool;

    /// <param name="template">Null for no effect.</param>
    /// <param name="around">The parent of the effect, which appears in its center unless a place is given.</param>
    public static void Burst(Template? template, Transform around, Vector3? place = null)
    {
        if (template == null || PoolManager.Spawn(template) is not SceneObject burst) return;
        burst.Transform.SetParent(around, keepWorld: false);
        burst.Transform.LocalScale = Vector3.One;
        burst.Transform.Position = place ?? around.Position;
        burst.Get<GenericParticleEffect>()!.Init();
    }

    /// <summary>Has to be called in the frame in which it was taken from the pool and placed.</summary>
    public void Init()
    {
        starts.Clear();
        Utils.GetPointsInCircle(minRadius, maxRadius, particlesCant, starts);
    }

    public void OnPooled()
    {
        (particlesSpawned, particlesCompleted) = (0, 0);
        foreach (var particle in flying) Release(particle);
        flying.Clear();
    }

    protected override void OnLateFrame()
    {
        if (starts.Count == 0 || particlesSpawned >= particlesCant) return;
        for (var i = 0; i < particlesPerUpdate; i++) CreateParticle();
    }

    private void CreateParticle()
    {
        var particle = TakeParticle();
        if (particle == null) return;
        flying.Add(particle);
        particlesSpawned++;
        particle.Transform.SetParent(Transform, keepWorld: false);
        var scale = Rng.Range(minParticleScale, maxParticleScale);
        particle.Transform.LocalScale = new Vector3(scale, scale, 1);
        var from = starts[Rng.Range(0, starts.Count)];
        var to = from + Vector2.Normalize(from) * Rng.Range(minMovement, maxMovement);
        var time = Rng.Range(minMoveTime, maxMoveTime);
        particle.Transform.LocalPosition = from.ToVector3();
        particle.Get<Image>()!.Alpha = 1;
        Tween.MoveLocal(particle, to.ToVector3(), time).Ease(moveEase).Unscaled();
        Tween.Alpha(particle, 0, time).Ease(alphaEase).Unscaled().OnComplete(onFaded, particle);
    }

    private SceneObject? TakeParticle()
    {
        if (flying.Count < maxParticleInstances) return PoolManager.Spawn(upgradeParticleEffectTemplate);
        var oldest = flying[0];
        flying.RemoveAt(0);
        Work.Cancel(oldest);
        particlesCompleted++;
        return oldest;
    }

    private void ReturnParticleToPool(SceneObject particle)
    {
        flying.Remove(particle);
        Release(particle);
        if (++particlesCompleted < particlesCant) return;
        Transform.SetParent(null, keepWorld: false);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private static void Release(SceneObject particle)
    {
        Work.Cancel(particle);
        particle.Transform.SetParent(null, keepWorld: false);
        PoolManager.ReturnToPoolOrDestroy(particle);
    }
}
