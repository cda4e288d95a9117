/*
 * Counts from its creation on, which needs an existing world: each PLAYER_0 unit that is dead when
 * the world removes it adds one, except after a forced kill.
 */
using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Counts what a stage costs the player.</summary>
internal sealed class LossWatch
{
    public LossWatch() => UniqueGameObjects.GetWorld()!.EventEntityRemoved.Add(Count);

    public int Soldiers { get; private set; }

    private void Count(TargetableBehaviour entity)
    {
        if (entity.playerName != Players.PLAYER_0 || entity.targetType != TargetType.Unit || entity.health == null) return;
        if (!entity.health.IsAlive() && !entity.health.IsForcedKill) Soldiers++;
    }
}
