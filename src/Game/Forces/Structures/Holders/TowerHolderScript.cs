using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>
/// A place for one tower. It is hidden while there is a tower, and becomes available again some time after the tower is gone. A
/// hidden object isn't updated, so this time only starts when the place is visible again.
/// </summary>
public partial class TowerHolderScript : TowersHolderBase, IConfigurationReceiver
{
    [Setting("fortifyCooldown", 0)] private readonly Accumulator fortifyCooldown = new();
    private readonly Action<TowerScript> towerRemovedHandler;
    private TowerScript? tower;
    private SceneObject? decal;
    private bool isBuilt;
    private bool isDisabling; // it has lost its tower and isn't ready yet
    private int blockedCount;

    public TowerHolderScript() => towerRemovedHandler = HandleTowerRemoved;

    public Event<TowerHolderScript, TowerScript> EventTowerBuilt { get; } = new();
    public Event<TowerHolderScript, TowerScript> EventTowerRemoved { get; } = new();

    public override bool CanFortify => !IsBlocked && !isBuilt && !isDisabling && fortifyCooldown.IsFull();

    /// <summary>Counted: each block has to be released once.</summary>
    public bool IsBlocked { get => blockedCount > 0; set => blockedCount += value ? 1 : -1; }

    /// <summary>Also set while a sold or destroyed tower is still disappearing.</summary>
    public TowerScript? Tower => tower;

    public bool IsEmpty => tower == null;

    /// <summary>Called as soon as it has been placed.</summary>
    public virtual void Init()
    {
        if (_decalTemplate == null || decal != null) return;
        decal = PoolManager.Spawn(_decalTemplate);
        if (decal != null) decal.Transform.Place(Transform.Position);
    }

    public override void SetBuilt(SceneObject tower)
    {
        var script = tower.Get<TowerScript>();
        if (script == null) throw new InvalidOperationException($"{tower.Path} is no tower");
        SetBuilt(script);
    }

    public void SetBuilt(TowerScript newTower)
    {
        ReleaseTower();
        (tower, isBuilt) = (newTower, true);
        if (_targetable != null && newTower.targetable != null) newTower.targetable.ChangePlayer(_targetable.playerName);
        OnTowerBuilt(newTower);
        newTower.EventTowerRemoved.Add(towerRemovedHandler);
        newTower.SetTowerHolder(this);
    }

    /// <summary>Starts the waiting time before the next tower.</summary>
    public virtual void EnableHolder()
    {
        (isBuilt, isDisabling) = (false, true);
        fortifyCooldown.Reset();
    }

    /// <summary>Releases the tower, even if it still exists.</summary>
    public void ReleaseTower()
    {
        if (tower == null) return;
        tower.EventTowerRemoved.Remove(towerRemovedHandler);
        if (tower.GetTowerHolder() == this) tower.SetTowerHolder(null);
        tower = null;
    }

    /// <summary>Called when the structure to which it belongs is gone. This destroys the tower too.</summary>
    public virtual void RemoveHolder()
    {
        var fallen = tower;
        ReleaseTower();
        if (fallen != null && ShouldDestroyTowerOnDestruction())
        {
            fallen.TowerHolderRemoved();
            fallen.ForceKillWithAnimation();
        }
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>The listeners belong to the previous life.</summary>
    public override void OnPooled()
    {
        ReleaseTower();
        RemoveDecal();
        EventTowerBuilt.Clear();
        EventTowerRemoved.Clear();
        (isBuilt, isDisabling, blockedCount) = (false, false, 0);
        fortifyCooldown.Deplete();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        fortifyCooldown.Deplete();
    }

    protected virtual bool ShouldDestroyTowerOnDestruction() => true;

    protected virtual void OnTowerBuilt(TowerScript tower) => EventTowerBuilt.Raise(this, tower);

    protected virtual void OnTowerRemoved(TowerScript tower) => EventTowerRemoved.Raise(this, tower);

    protected override void OnStart() => Init();

    protected override void OnDestroy() => RemoveDecal();

    protected override void OnPhysicsStep()
    {
        fortifyCooldown.Increase(Time.Delta);
        if (fortifyCooldown.IsFull()) isDisabling = false;
    }

    private void RemoveDecal()
    {
        if (decal != null) PoolManager.ReturnToPoolOrDestroy(decal);
        decal = null;
    }

    private void HandleTowerRemoved(TowerScript removed)
    {
        EnableHolder();
        OnTowerRemoved(removed);
    }
}

/// <summary>The army's tower holder, which is available again as soon as its tower is gone.</summary>
public sealed class ArmyTowerHolderEmptyScript : TowerHolderScript
{
    protected override void OnTowerRemoved(TowerScript tower)
    {
        Object.SetActive(true);
        base.OnTowerRemoved(tower);
    }
}
