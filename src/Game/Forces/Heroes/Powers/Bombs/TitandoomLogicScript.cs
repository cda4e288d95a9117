using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// Drops heavy bombs one after the other, close together. Its area defines how far from walkable ground a place can be, in mesh units.
/// </summary>
public sealed partial class TitandoomLogicScript : BombardmentLogicScript
{
    private const float Spread = 30;

    /// <summary>Drops one bomb. It has a <see cref="SkyFallLogicScript"/>.</summary>
    public Template bombTemplate = null!;

    [NotAuthored] public Damage bombDamage = new() { rangeType = RangeType.Area };
    [NotAuthored, Setting("bombCount")] public int bombCount = 10;

    protected override int Count => bombCount;

    public override void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration); // before the pauses are calculated from their number
        base.OnConfiguration(configuration);
        if (configuration.GetConfiguration("bomb", null) is { } bomb) ConfigureDamage(bomb, bombDamage);
    }

    protected override void DropNext()
    {
        var bomb = PoolManager.Spawn(bombTemplate);
        if (bomb != null) bomb.Get<GenericBombLogicScript>()!.DropBomb(player, GetNextPlace(), bombDamage);
    }

    private Vector2 GetNextPlace()
    {
        for (var i = 0; i < MostTries; i++)
        {
            var candidate = basePosition + (Rng.InUnitCircle() * Spread).ApplyGamePerspective();
            if (NavMesh2dUtils.TryAdjustPositionToWorld(candidate, area, out var valid, NavMeshAreaMasks.Walkable)) return valid;
        }
        return basePosition;
    }
}
