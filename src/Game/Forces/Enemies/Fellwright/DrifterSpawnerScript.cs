using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Its flyers come in along a curve, each slightly beside the previous one.</summary>
public sealed class DrifterSpawnerScript : Spawner
{
    private const float RANGE_MULTIPLIER = 0.75f;

    /// <summary>The points of the curve, relative to the spawner. There must be exactly four.</summary>
    public List<Vector3> points = [];

    /// <summary>How much both ends vary.</summary>
    public float randomStartEnd = 30;

    /// <summary>How long the flight takes.</summary>
    public float spawnTime = 4;

    private readonly Vector3[] transformedPoints = new Vector3[4];

    protected override void OnEnemySpawned(SceneObject unit)
    {
        base.OnEnemySpawned(unit);
        var arrival = unit.Get<FlyingUnitSpawnScript>();
        if (arrival == null || points.Count != transformedPoints.Length) return;
        for (var i = 0; i < points.Count; i++) transformedPoints[i] = Transform.ToWorld(points[i]);
        transformedPoints[0] += Scatter();
        transformedPoints[^1] += Scatter();
        arrival.Confgure(transformedPoints, spawnTime);
        arrival.Spawn();
    }

    private Vector3 Scatter() => (Rng.InUnitCircle() * RANGE_MULTIPLIER * randomStartEnd).ToVector3();
}
