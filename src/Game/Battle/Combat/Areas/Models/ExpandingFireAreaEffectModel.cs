using Quellmarch.Battlefield;
using Quellmarch.Effects;

namespace Quellmarch.Combat;

/// <summary>Fire that spreads: each step adds a ring of new flames. All of them go out together.</summary>
public sealed class ExpandingFireAreaEffectModel : MechaFlamewalkerFireAreaEffectModel, Poolable
{
    private const float AppearTime = 0.65f;

    /// <summary>The time between two rings.</summary>
    public readonly Accumulator expandTime = new() { total = 5.1f };
    public float expandRadius = 12.5f;
    public int maxExpandings = 2;

    private readonly List<Vector2> extraFirePositionList = [];
    private World? world;
    private float currentExpandRadius, timeAlive;
    private int currentExpandings;
    private bool isHiding = true;

    public void OnSpawned() => isHiding = false;

    public void OnPooled()
    {
        isHiding = true;
        currentExpandRadius = timeAlive = 0;
        currentExpandings = 0;
        expandTime.Deplete();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
    }

    protected override void OnPhysicsStep()
    {
        if (isHiding) return;
        timeAlive += Time.Delta;
        expandTime.Increase(Time.Delta);
        if (!expandTime.IsFull() || currentExpandings >= maxExpandings) return;
        expandTime.Reset();
        currentExpandings++;
        AddRing();
    }

    private void AddRing()
    {
        if (otherParticlesConfiguration.Count == 0) return;
        var radius = currentExpandRadius + maxFireRadius;
        currentExpandRadius += expandRadius;
        extraFirePositionList.Clear();
        Utils.GetPointsInCircle(radius, radius, decalsCount, extraFirePositionList, angleOffset: Rng.Range(0, 180));
        var count = Rng.Range(minDecalsCount, decalsCount);
        for (var i = 0; i < count; i++)
        {
            var place = Transform.Position.ToVector2() + extraFirePositionList[i];
            if (world == null || world.IsValidPosition(place)) Light(place);
        }
    }

    private void Light(Vector2 place)
    {
        var fire = ParticleSystem.Instance.Spawn(Object, place.ToVector3(), Vector3.One, otherParticlesConfiguration.DFRandomItem()!);
        if (fire == null) return;
        fire.CachedTweenDescr = Tween.Alpha(fire.Object, 0, FadeTime).Delay(duration - fadeInTime - timeAlive);
        Tween.Alpha(fire.Object, 1, AppearTime).From(0);
        OnParticleSpawned(fire);
    }
}
