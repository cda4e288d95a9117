using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>A tower on its holder. Once per life, it reports that it is gone, whether it was sold, destroyed, or lost its place.</summary>
public sealed class TowerScript : Component, Poolable
{
    /// <summary>Determines its price.</summary>
    public TowerType towerType = TowerType.OTHER;

    [NotAuthored] public TargetableBehaviour? targetable;

    /// <summary>Whether it can't be sold.</summary>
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

    /// <summary>Returns false if the tower is already gone or being removed.</summary>
    public bool Recall()
    {
        if (isRemoved || health != null && !health.IsAlive()) return false;
        Report();
        return true;
    }

    /// <summary>Called when the tower or its place was destroyed.</summary>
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

    /// <summary>Scripts can remove a tower without a death, which its holder has to know too.</summary>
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
