using Quellmarch.Effects;

namespace Quellmarch.Toolbox;

/// <summary>Emits some particles each time it is enabled, at its children or, if there are none, at its own position.</summary>
public sealed class ParticleEmitterSimple : ParticleEmitterBaseBehaviour, Poolable
{
    public ParticleConfigurationAsset particleAsset = null!;
    public int particlesCount = 1;

    /// <summary>If false, the children take turns.</summary>
    public bool randomizePositions;

    private Transform[] referencePositions = [];
    private int particlesToSpawn;
    private int currentPositionIndex;

    public void OnPooled() => particlesToSpawn = 0;

    protected override void OnCreate() => referencePositions = [.. Transform.GetChildren(includeCurrent: false)];

    protected override void OnEnable() => particlesToSpawn = particlesCount;

    protected override void OnSpawnReady()
    {
        if (particlesToSpawn <= 0) return;
        particlesToSpawn--;
        var place = NextPoint().Position.ToVector2().ToVector3();
        ParticleSystem.Instance.Spawn(Object, place, Transform.Right.ToVector3(), particleAsset);
    }

    private Transform NextPoint()
    {
        if (referencePositions.Length == 0) return Transform;
        if (randomizePositions) return referencePositions.Random()!;
        var point = referencePositions[currentPositionIndex];
        currentPositionIndex = (currentPositionIndex + 1) % referencePositions.Length;
        return point;
    }
}
