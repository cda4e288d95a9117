using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A unit that comes from outside the walkable ground can't be marked or hurt until it has reached it.</summary>
internal sealed class UnitDisablerUntilNavMesh : Component
{
    public SceneObject? unit;

    private bool isWaiting;

    public void Configure(SceneObject unit)
    {
        this.unit = unit;
        SetTakingPart(unit, false);
        isWaiting = true;
    }

    protected override void OnStart()
    {
        if (unit != null) Configure(unit);
    }

    protected override void OnLateFrame()
    {
        if (!isWaiting || unit == null || !unit.Get<NavMovementBehaviour>()!.GetNavMovement().IsInsideNavMesh()) return;
        SetTakingPart(unit, true);
        isWaiting = false;
    }

    private static void SetTakingPart(SceneObject unit, bool takesPart)
    {
        unit.GetTargetable()!.SetSelectable(takesPart);
        unit.GetHealthComponent()!.Enabled = takesPart;
        unit.Get<NavMovementBehaviour>()!.GetNavMovement().RelocateEnabled = takesPart;
    }
}
