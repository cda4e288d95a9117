using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Bosses;

/// <summary>Closes off a place in the fight against the boss of the Raad. Squads that were just sent past it continue when it has fallen.</summary>
public sealed class RaadBossWallScript : Component
{
    // Seconds.
    private const float LastBlastDelay = 0.2f, LastBlastTime = 3;
    private const float Patience = 10; // squads that have stood in front of it for longer stay there

    /// <summary>If it is empty, the wall uses the pieces below it that are switched on when it first needs them.</summary>
    public RaadBossWallBarrierScript[] barriers = [];

    public bool IsStanding { get; private set; } = true;

    public RaadBossWallBarrierScript[] GetBarriers()
    {
        if (barriers.Length > 0) return barriers;
        var found = new List<RaadBossWallBarrierScript>();
        Object.GetAllInChildren(found);
        return barriers = [.. found];
    }

    /// <summary>Starts the explosions, which continue until FinishExplosions is called.</summary>
    public void DestroyWall()
    {
        if (!IsStanding) return;
        IsStanding = false;
        foreach (var barrier in GetBarriers()) barrier.Explode();
    }

    /// <summary>The wall falls, and disappears with the smoke.</summary>
    public void FinishExplosions() => Work.Start(this, Fall());

    private IEnumerator<Wait> Fall()
    {
        foreach (var barrier in GetBarriers()) barrier.HideModel();
        yield return Wait.Seconds(LastBlastDelay);
        foreach (var squad in UniqueGameObjects.GetWorld()?.GetSquads() ?? []) squad.GoOn(Time.Now - Patience);
        foreach (var barrier in GetBarriers()) barrier.StopExplosions();
        yield return Wait.Seconds(LastBlastTime);
        Object.SetActive(false);
    }
}
