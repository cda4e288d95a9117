using Quellmarch.Command;
using Quellmarch.Controls;

namespace Quellmarch.Menus;

/// <summary>Moves the campaign map with arrow keys and screen edges. The mouse button that scrolls in battles works here too.</summary>
[Order(-1)] // before the camera moves
public sealed class StandaloneLevelSelectionInputController : Component
{
    public MapPanAndZoom panAndZoom = null!;

    protected override void OnCreate() => panAndZoom.panButton = PlatformInputConfiguration.CAMERA_SCROLL_FINGER_ID switch
    {
        1 => Key.Mouse1,
        2 => Key.Mouse2,
        _ => Key.Mouse0,
    };

    protected override void OnFrame()
    {
        var keys = new Vector2(Side(Key.RightArrow, Key.LeftArrow), Side(Key.UpArrow, Key.DownArrow));
        var speed = keys == Vector2.Zero
            ? PlatformInputConfiguration.LEVEL_SELECTION_CAMERA_EDGE_MOVEMENT_SPEED
            : PlatformInputConfiguration.LEVEL_SELECTION_CAMERA_KEYBOARD_MOVEMENT_SPEED;
        panAndZoom.Push(keys, -StandaloneHotkeysInputController.GetMouseCameraMovement(), speed);
    }

    private static float Side(Key more, Key less) => (Input.Held(more) ? 1 : 0) - (Input.Held(less) ? 1 : 0);
}
