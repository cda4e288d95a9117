using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>Drops a bomb on any ground that the player sees.</summary>
internal sealed class TrialPower(Template bomb, UnitSize size, float seconds) : PowerController
{
    private const float OnGround = 0.1f; // mesh units
    private const float FallSeconds = 0.6f;

    private readonly Damage blast =
        new() { minDamage = 900, maxDamage = 1500, rangeType = RangeType.Area, areaDamageRange = 80, considerAllMovementSpace = true };

    public Accumulator Cooldown { get; } = new() { total = seconds, current = seconds };

    public bool CanBeCastOnNonWalkableTerrain => false;
    public bool CanBeCastOnBlockedRegions => true;
    public bool UnselectOnInvoke => true;

    public bool IsReady() => Cooldown.IsFull();

    public void Update(float dt) => Cooldown.Increase(dt);

    public bool CanInvoke(Vector2 position)
    {
        var sight = VisionSystemScript.Instance;
        return NavMesh2dUtils.TryAdjustPositionToWorld(position, OnGround, out _, NavMeshAreaMasks.Walkable)
            && (sight == null || sight.InsideTeamVision(Players.PLAYER0, position, default));
    }

    public SceneObject? InvokeSpecial(Vector2 position)
    {
        Cooldown.Deplete();
        var falling = PoolManager.Spawn(bomb);
        if (falling == null) return null;
        falling.Get<FallingBomb>()!.Drop(position, size);
        Work.Call(UniqueGameObjects.GetWorld()!, FallSeconds, Explode, position);
        return falling;
    }

    private void Explode(Vector2 place) =>
        Utils.DoDamage(null, place.ToVector3(), new DamageParameter { damage = blast, targetPlayersFlags = PlayerFlags.Player1 });
}
