using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>The positions around a unit where others can stand to fight it. They become free when it dies.</summary>
public sealed class MeleeBehaviour : Component
{
    /// <summary>Adds a mirrored position on the left for each one.</summary>
    public bool mirrorBlockPositions = true;

    /// <summary>At least one. The first one is preferred.</summary>
    public readonly List<MeleeBlockPosition> blockPositions = [];
    public HealthBehaviour? health;

    private MeleeBlockPosition blockPositionRight = null!;
    private MeleeBlockPosition blockPositionLeft = null!;

    /// <summary>The distance of the farthest position from the unit.</summary>
    public float maxLocalDistanceToBlockPosition { get; private set; }

    public MeleeBlockPosition GetBlockPosition(bool right) => right ? blockPositionRight : blockPositionLeft;

    public MeleeBlockPosition? GetBlockPositionFor(MeleeBehaviour melee)
    {
        foreach (var place in blockPositions)
            if (place.IsBlockedBy(melee)) return place;
        return null;
    }

    public MeleeBlockPosition? GetFirstBlockedPosition()
    {
        foreach (var place in blockPositions)
            if (place.IsBlocked()) return place;
        return null;
    }

    /// <summary>The nearest free position; null if there is none.</summary>
    public MeleeBlockPosition? FindNearestBlockPosition(MeleeBlockPosition other)
    {
        MeleeBlockPosition? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var place in blockPositions)
        {
            var distance = Vector2.DistanceSquared(place.GetAbsolutePosition(), other.GetAbsolutePosition());
            if (place.IsBlocked() || distance >= least) continue;
            (nearest, least) = (place, distance);
        }
        return nearest;
    }

    public void UnblockPositions()
    {
        foreach (var place in blockPositions) place.Unblock();
    }

    protected override void OnCreate()
    {
        if (mirrorBlockPositions)
            for (var i = 0; i < blockPositions.Count; i += 2)
                blockPositions.Insert(i + 1, new MeleeBlockPosition(blockPositions[i].localPosition * new Vector2(-1, 1), false));
        blockPositionRight = blockPositions[0];
        blockPositionLeft = blockPositions[mirrorBlockPositions ? 1 : 0];
        foreach (var place in blockPositions)
        {
            place.SetTransform(Transform);
            maxLocalDistanceToBlockPosition = Math.Max(maxLocalDistanceToBlockPosition, place.localPosition.Length());
        }
        if (health == null) health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(OnDeath);
    }

    protected override void OnDestroy()
    {
        UnblockPositions();
        if (health != null) health.EventDeath.Remove(OnDeath);
    }

    private void OnDeath(HealthBehaviour health) => UnblockPositions();
}
