using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>Stands in for all powers that fall from the sky, until they come: a bomb.</summary>
internal sealed class TrialStrike : Component, PowerLogicScript
{
    public Template bomb = null!;

    /// <summary>Of the explosion.</summary>
    public UnitSize size;

    private const float FallSeconds = 0.6f;

    private readonly Damage blast =
        new() { minDamage = 900, maxDamage = 1500, rangeType = RangeType.Area, areaDamageRange = 80, considerAllMovementSpace = true };

    private PowerLogicObserver? observer;

    public void SetDuration(float duration) { }

    public void Init(Vector2 position, PowerLogicObserver observer)
    {
        this.observer = observer;
        Transform.Place(position.ToVector3());
        if (PoolManager.Spawn(bomb) is var falling && falling != null) falling.Get<FallingBomb>()!.Drop(position, size);
        Work.Call(Object, FallSeconds, Explode);
    }

    private void Explode()
    {
        Utils.DoDamage(null, Transform.Position, new DamageParameter { damage = blast, targetPlayersFlags = PlayerFlags.Player1 });
        observer!.OnInstanceDestroyed(this);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
