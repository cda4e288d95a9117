using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>1 calls the next unit out of the barracks, 2 builds them, 3 sells them, 4 lets somebody walk by whom nothing can touch.</summary>
internal sealed class TestGaarBarracksSceneController : BaseTestSceneScript
{
    private const float SecondsToStand = 2, SecondsToWalk = 3;

    public BarracksStructure gaarBarracks = null!;
    public Template gaarUnitTemplate = null!;
    public Transform startPosition = null!;
    public Transform targetPosition = null!;

    protected override void OnFrame()
    {
        if (Input.Released(Key.Alpha4)) Work.Call(this, 0, CallWalker);
        if (gaarBarracks == null || !gaarBarracks.Object.ActiveInScene) return; // they were sold
        if (Input.Released(Key.Alpha1)) gaarBarracks.SpawnNextUnit();
        var building = gaarBarracks.GetInChildren<StructureBuildingAction>();
        if (building == null) return;
        if (Input.Released(Key.Alpha2)) building.Build();
        if (Input.Released(Key.Alpha3)) building.Sell();
    }

    private void CallWalker()
    {
        var walker = TrialField.Bring(gaarUnitTemplate, startPosition.Position.ToVector2());
        if (walker != null) Work.Call(walker, SecondsToStand, SendWalker, walker);
    }

    private void SendWalker(SceneObject walker)
    {
        SetTouchable(walker, false);
        walker.AddComponentIfNotExist<ChangeRallyPointBehaviour>(_ => walker.Get<ActionsBehaviour>()!.ReloadActions())
            .ChangeRallyPoint(targetPosition.Position.ToVector2(), showFeedback: false);
        Work.Call(walker, SecondsToWalk, Dismiss, walker);
    }

    private static void Dismiss(SceneObject walker)
    {
        SetTouchable(walker, true); // for his next life
        PoolManager.ReturnToPoolOrDestroy(walker);
    }

    private static void SetTouchable(SceneObject walker, bool touchable)
    {
        var unit = walker.Get<TargetableBehaviour>()!;
        unit.CanAttack = unit.CanBeTarget = touchable;
        unit.health!.invulnerable = !touchable;
        unit.modifiers!.RemoveAllModifiers();
        unit.CanReceiveModifier = touchable;
        walker.Get<NavMovementBehaviour>()!.GetNavMovement().PathfindingEnabled = touchable;
        if (unit.RelocateOverlapping is var relocation && relocation != null) relocation.Enabled = touchable;
    }
}
