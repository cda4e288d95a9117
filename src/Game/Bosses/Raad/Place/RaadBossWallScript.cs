using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>Closes a place of the fight against the boss of the Raad until his portal there is destroyed.</summary>
public sealed class RaadBossWallScript : Component
{
    // Seconds.
    private const float LastBlastDelay = 0.2f, LastBlastTime = 3;

    /// <summary>Without any, those below it that are switched on when it first needs them.</summary>
    public RaadBossWallBarrierScript[] barriers = [];

    public RaadBossWallBarrierScript[] GetBarriers()
    {
        if (barriers.Length > 0) return barriers;
        var found = new List<RaadBossWallBarrierScript>();
        Object.GetAllInChildren(found);
        return barriers = [.. found];
    }

    /// <summary>It bursts until the explosions are finished.</summary>
    public void DestroyWall()
    {
        foreach (var barrier in GetBarriers()) barrier.Explode();
    }

    /// <summary>It falls, and is gone when the smoke is.</summary>
    public void FinishExplosions() => Work.Start(this, Fall());

    private IEnumerator<Wait> Fall()
    {
        foreach (var barrier in GetBarriers()) barrier.HideModel();
        yield return Wait.Seconds(LastBlastDelay);
        foreach (var barrier in GetBarriers()) barrier.StopExplosions();
        yield return Wait.Seconds(LastBlastTime);
        Object.SetActive(false);
    }
}
