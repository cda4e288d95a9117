using Quellmarch.Effects;

namespace Quellmarch.Toolbox;

/// <summary>Makes the ground burst in a ring around the boss, one place after the other, and then at other places.</summary>
public sealed class FellwrightBossParticlesSpawner : Component
{
    public int firstExplosionCount = 7;
    public float firstExplosionsRadius = 65;

    /// <summary>Seconds from one burst to the next.</summary>
    public float firstExplosionsDelay = 0.1f;

    /// <summary>The angle in degrees at which pieces fly to the side.</summary>
    public float firstParticleRotation;

    /// <summary>The places that burst after the ring.</summary>
    public List<Vector2> secondExplosionPositionList = [];

    /// <summary>All of those burst within this many seconds.</summary>
    public float secondExplosionInterval = 1;

    public ProjectileParticleConfiguration particlesConfiguration = new();
    public Vector2 basePositionOffset;

    private readonly List<Vector2> firstExplosionPositionList = [];

    private Vector2 Middle => Transform.Position.ToVector2() + basePositionOffset;

    public void SpawnParticles()
    {
        firstExplosionPositionList.Clear();
        Utils.GetPointsInCircle(firstExplosionsRadius, firstExplosionCount, firstExplosionPositionList);
        var turn = float.DegreesToRadians(firstParticleRotation);
        for (var i = 0; i < firstExplosionPositionList.Count; i++)
        {
            var point = firstExplosionPositionList[i];
            Work.Call(this, firstExplosionsDelay * i, Burst, (point, point.Rotate(turn)));
        }
        var firstAreOver = firstExplosionsDelay * firstExplosionPositionList.Count;
        foreach (var offset in secondExplosionPositionList)
            Work.Call(this, firstAreOver + Rng.Value * secondExplosionInterval, Burst, (offset, Vector2.UnitX));
    }

    public void SpawnParticle(Vector2 position) => SpawnParticle(position, Vector2.UnitX);

    public void SpawnParticle(Vector2 position, Vector2 direction) =>
        ParticleSystem.Instance.Spawn(Object, position.ToVector3(), direction.ToVector3(), particlesConfiguration, 1);

    private void Burst((Vector2 Offset, Vector2 Direction) piece) => SpawnParticle(Middle + piece.Offset, piece.Direction);
}
