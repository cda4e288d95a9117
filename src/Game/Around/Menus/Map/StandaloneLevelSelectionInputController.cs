using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>
/// Moves the campaign map with screen edges and with the same keys as the view of a battle. The mouse button that scrolls in battles works
/// here too.
/// </summary>
[Order(-1)] // before the camera moves
public sealed class StandaloneLevelSelectionInputController : Component
{
    public MapPanAndZoom panAndZoom = null!;
    public StandaloneHotkeysConfigurationData hotkeysConfiguration = null!;

    private StandaloneHotkeysConfigurationData hotkeys = null!;
    private UserSettings settings = null!;
    private string? ownKeys; // as stored when the keys were last read

    protected override void OnCreate()
    {
        panAndZoom.panButton = PlatformInputConfiguration.CAMERA_SCROLL_FINGER_ID switch
        {
            1 => Key.Mouse1,
            2 => Key.Mouse2,
            _ => Key.Mouse0,
        };
        settings = GameManager.GetInstance().UserSettings;
        ReadKeys();
    }

    protected override void OnFrame()
    {
        if (settings.HotkeysConfiguration != ownKeys) ReadKeys(); // the settings can be opened over the map
        var keys = hotkeys.GetViewMovement();
        var speed = keys == Vector2.Zero
            ? PlatformInputConfiguration.LEVEL_SELECTION_CAMERA_EDGE_MOVEMENT_SPEED
            : PlatformInputConfiguration.LEVEL_SELECTION_CAMERA_KEYBOARD_MOVEMENT_SPEED;
        panAndZoom.Push(keys, StandaloneHotkeysInputController.GetMouseCameraMovement(), speed);
    }

    private void ReadKeys()
    {
        ownKeys = settings.HotkeysConfiguration;
        hotkeys = DataAsset.Copy(hotkeysConfiguration);
        hotkeys.SetUserSettings(settings);
        hotkeys.LoadSavegame();
    }
}
