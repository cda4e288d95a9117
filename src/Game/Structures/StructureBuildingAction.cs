using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>Holds a structure while it is being built or sold.</summary>
public abstract class StructureBuildingAction : ActionBehaviour
{
    public abstract void Build();
    public abstract void Sell();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;
    public override string GetActionName() => "Building";
}
