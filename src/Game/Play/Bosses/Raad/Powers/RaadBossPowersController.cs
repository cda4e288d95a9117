namespace Quellmarch.Bosses;

/// <summary>The powers of one boss of the Raad. He calls them in turn.</summary>
public sealed class RaadBossPowersController : Component
{
    /// <summary>
    /// In the order in which he calls them. Each group needs an active charge. Sparks can't be used here, because he doesn't call them.
    /// </summary>
    public RaadBossPowerGroupScript[] powerGroups = [];

    private readonly Action<RaadBossPowerBaseScript> completed, aborted;
    private RaadBossPowerGroupScript? currentGroup;
    private int groupIndex; // the index of the next group

    public RaadBossPowersController() => (completed, aborted) = (charge => EventLoadCompleted.Raise(charge), HandleLoadAborted);

    public Event<RaadBossPowerGroupScript> EventLoadStarted { get; } = new();
    public Event<RaadBossPowerGroupScript> EventFired { get; } = new();
    public Event<RaadBossPowerBaseScript> EventLoadCompleted { get; } = new();
    public Event<RaadBossPowerBaseScript> EventLoadAborted { get; } = new();

    private RaadBossPowerGroupScript NextGroup => powerGroups[groupIndex];

    public void Init()
    {
        foreach (var group in powerGroups) group.Init();
    }

    public void Activate() => groupIndex = 0;

    public bool IsLoadingPowers() => currentGroup != null && currentGroup.LoadingCount > 0;

    public RaadBossPowerType GetNextPower() => NextGroup.powerType;
    public RaadBossPowerPosition GetNextPowerPosition() => NextGroup.powerPosition;
    public float GetNextPowerAttackDuration() => NextGroup.GetAttackDuration();
    public float GetNextPowerSpawnDuration() => NextGroup.GetSpawnPowerDuration();

    public void StartLoading()
    {
        StopLoading();
        currentGroup = NextGroup;
        groupIndex = (groupIndex + 1) % powerGroups.Length;
        currentGroup.ConfigurePowers();
        currentGroup.StartLoading(completed, aborted);
        EventLoadStarted.Raise(currentGroup);
    }

    /// <summary>Charges that aren't full yet are lost.</summary>
    public void FirePower()
    {
        if (currentGroup == null) return;
        var fired = currentGroup;
        fired.FirePower(forced: false);
        StopLoading();
        EventFired.Raise(fired);
    }

    public void StopLoading()
    {
        if (currentGroup != null) currentGroup.StopLoading();
        currentGroup = null;
    }

    public void DestroyPowers()
    {
        foreach (var group in powerGroups) group.DestroyPowers();
    }

    /// <summary>Charges that fire by themselves continue without him if they have reached their places.</summary>
    public void OnBossDeath()
    {
        if (currentGroup is { autoFire: true, IsSpawning: false }) return;
        StopLoading();
        DestroyPowers();
    }

    public void OnBossDestroyed()
    {
        StopLoading();
        DestroyPowers();
        foreach (var group in powerGroups) group.EndPowers();
        Object.SetActive(false);
    }

    private void HandleLoadAborted(RaadBossPowerBaseScript charge)
    {
        if (!IsLoadingPowers()) currentGroup = null;
        EventLoadAborted.Raise(charge);
    }
}
