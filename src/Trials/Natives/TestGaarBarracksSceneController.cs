using Quellmarch.Battlefield;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Barracks to build and to sell, and the units that come out of them.</summary>
internal sealed class TestGaarBarracksSceneController : BaseTestSceneScript
{
    private const float SecondsToStand = 2, SecondsToWalk = 3;

    public BarracksStructure gaarBarracks = null!;
    public Template gaarUnitTemplate = null!;
    public Transform startPosition = null!;
    public Transform targetPosition = null!;

    private bool Stands => gaarBarracks != null && gaarBarracks.Object.ActiveInScene; // false once they are sold

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "the next unit comes out", () =>
        {
            if (Stands) gaarBarracks.SpawnNextUnit();
        });
        Keys.Released(Key.Alpha2, "the barracks are built", () => Change(static building => building.Build()));
        Keys.Released(Key.Alpha3, "they are sold", () => Change(static building => building.Sell()));
        Keys.Released(Key.Alpha4, "a harvester walks by whom nothing can touch", () => Work.Call(this, 0, CallWalker));
    }

    private void Change(Action<StructureBuildingAction> change)
    {
        if (Stands && gaarBarracks.GetInChildren<StructureBuildingAction>() is { } building) change(building);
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
        SetTouchable(walker, true); // for its next life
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
        if (unit.RelocateOverlapping is { Exists: true } relocation) relocation.Enabled = touchable;
    }
}
