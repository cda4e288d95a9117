using Quellmarch.Structures;

namespace Quellmarch.Scripting;

/// <summary>Raises its event when a tower is built on a site or removed from it. It notices this even while it is switched off.</summary>
public sealed class TowerHolderEventTrigger : Trigger
{
    [Authored] private TowerHolderScript? towerHolder;
    [Authored] private EventType eventType;

    private SceneObject? activatorObject;

    public override string TriggerName => towerHolder == null
        ? "TowerHolder trigger not configured"
        : $"OnTower{(eventType == EventType.TowerBuilt ? "BuiltInHolder" : "RemovedFromHolder")}({towerHolder.Object.Name})";

    public override SceneObject? GetActivatorObject() => activatorObject;

    public override void Validate(TriggerValidationContext context) => context.Validated("Tower Holder", towerHolder != null);

    protected override void OnStart()
    {
        if (towerHolder != null) (eventType == EventType.TowerBuilt ? towerHolder.EventTowerBuilt : towerHolder.EventTowerRemoved).Add(Hear);
    }

    protected override void OnDestroy()
    {
        if (towerHolder != null) (eventType == EventType.TowerBuilt ? towerHolder.EventTowerBuilt : towerHolder.EventTowerRemoved).Remove(Hear);
    }

    private void Hear(TowerHolderScript holder, TowerScript tower)
    {
        activatorObject = tower.Object;
        RaiseTriggerEvent();
        activatorObject = null;
    }

    public enum EventType
    {
        TowerBuilt,
        TowerRemoved,
    }
}
