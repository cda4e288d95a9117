using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>Controls a structure while it is being built or sold.</summary>
public abstract partial class StructureBuildingAction : ActionBehaviour, Poolable
{
    /// <summary>In seconds.</summary>
    [Setting("buildDuration?")] protected readonly Accumulator _buildDuration = new() { total = 1 };

    private readonly List<StructureObserver> observers = [];

    public abstract void Build();
    public abstract void Sell();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;
    public override string GetActionName() => "Building";

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => _buildDuration.Deplete();

    protected void TellSold()
    {
        observers.Clear();
        Object.GetAllInChildren(observers);
        foreach (var observer in observers) observer.OnTowerSold(this);
    }
}

/// <summary>A part of a structure that has to know when the structure is sold.</summary>
public interface StructureObserver : IEngineObject
{
    void OnTowerSold(StructureBuildingAction building);
}
