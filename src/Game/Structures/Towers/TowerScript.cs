using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>A tower on its holder. Once in its life it reports that it is gone: sold, fallen, or its place lost.</summary>
public class TowerScript : Component, Poolable
{
    /// <summary>By which it is paid for.</summary>
    public TowerType towerType = TowerType.OTHER;

    [NotAuthored] public TargetableBehaviour? targetable;

    /// <summary>It can't be sold.</summary>
    [Authored] private bool recallDisabled;

    private HealthBehaviour? health;
    private DeathActionScript? animationDeath;
    private TowerHolderScript? towerHolder;
    private bool isRemoved;

    public Event<TowerScript> EventTowerRemoved { get; } = new();

    public HealthBehaviour? GetHealth() => health;
    public TowerHolderScript? GetTowerHolder() => towerHolder;
    public void SetTowerHolder(TowerHolderScript? holder) => towerHolder = holder;

    public bool IsRecallEnabled() => towerHolder != null && !recallDisabled && !isRemoved;

    /// <summary>False if it is gone already, or on its way.</summary>
    public bool Recall()
    {
        if (isRemoved || health != null && !health.IsAlive()) return false;
        Report();
        return true;
    }

    /// <summary>It fell, or its place did.</summary>
    public void TowerHolderRemoved()
    {
        if (isRemoved) return;
        if (targetable != null && targetable.GetPlayerController() is ArmyPlayerController army) army.OnTowerDeath(this);
        Report();
    }

    public void ForceKillWithAnimation()
    {
        if (health != null) health.ForceKill();
    }

    public void OnSpawned() { }

    /// <summary>Scripts can take a tower away without a death: its place must hear of it all the same.</summary>
    public void OnPooled()
    {
        if (towerHolder != null && !isRemoved) Report();
        EventTowerRemoved.Clear();
        if (towerHolder != null && towerHolder.Tower == this) towerHolder.ReleaseTower();
        (towerHolder, isRemoved) = (null, false);
    }

    protected override void OnCreate()
    {
        health = Get<HealthBehaviour>();
        targetable = Get<TargetableBehaviour>();
        animationDeath = Get<DeathActionScript>();
    }

    protected override void OnEnable()
    {
        if (animationDeath != null) animationDeath.RaiseDeathAnimationFinishedEvent.Add(TowerHolderRemoved);
        else if (health != null) health.EventDeath.Add(HandleDeath);
    }

    protected override void OnDisable()
    {
        if (animationDeath != null) animationDeath.RaiseDeathAnimationFinishedEvent.Remove(TowerHolderRemoved);
        else if (health != null) health.EventDeath.Remove(HandleDeath);
    }

    private void HandleDeath(HealthBehaviour health) => TowerHolderRemoved();

    private void Report()
    {
        isRemoved = true;
        EventTowerRemoved.Raise(this);
    }
}
