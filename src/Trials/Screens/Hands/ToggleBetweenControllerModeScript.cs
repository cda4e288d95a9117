using Quellmarch.Command;
using Quellmarch.Controls;

namespace Quellmarch.Developer;

/// <summary>Clicking it changes what a finger does to a squad: send it straight, lead it along a path, or nothing.</summary>
internal sealed class ToggleBetweenControllerModeScript : DelegatedTouchBehaviour
{
    private const int Nothing = 0, Straight = 1, Way = 2;

    private int mode = Straight;
    private UnitMovementDragControllerTouchBehaviour? dragController; // set if the scene has touch controls
    private UnitMovementDragPathControllerTouchBehaviour? dragPathController;

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch)
    {
        mode = mode == Way ? Nothing : mode + 1;
        UpdateMode();
    }

    protected override void OnStart()
    {
        dragController = SceneObject.FindFirst<UnitMovementDragControllerTouchBehaviour>();
        dragPathController = SceneObject.FindFirst<UnitMovementDragPathControllerTouchBehaviour>();
        UpdateMode();
    }

    private void UpdateMode()
    {
        if (dragController != null) dragController.Enabled = mode == Straight;
        if (dragPathController != null) dragPathController.Enabled = mode == Way;
        Log.Info($"Changed touch mode to {mode}");
    }
}
