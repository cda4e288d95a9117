using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Command;

/// <summary>
/// Changes the pointer to show what a click will do: over friends and enemies, while the view moves, and where an armed power strikes. The
/// system draws the pointer, so it never lags behind the mouse. It can't leave the window while the battle is running.
/// </summary>
public sealed class CursorController : Component
{
    // The pictures for the pointer.
    public string normalCursorTexture = "pointer_plain", hoverAllyCursorTexture = "pointer_ally", hoverEnemyCursorTexture = "pointer_enemy";
    public string movingLeftCursor = "pointer_left", movingRightCursor = "pointer_right", movingUpCursor = "pointer_up", movingDownCursor = "pointer_down";
    public string movingMiddleButtonCursor = "pointer_drag";

    public Template areaCursorTemplate = null!;

    private const int Middle = 20, End = 37; // positions in a picture

    private static readonly Key[] buttons = [Key.Mouse0, Key.Mouse1, Key.Mouse2];

    private readonly Cooldown hoverCheckCooldown = new() { cooldown = 0.1f };
    private StandalonePowerAreaCursorScript? areaCursor; // created for the first armed power
    private Camera? camera;
    private CameraScrollBehaviour? scroll;
    private GameBackgroundTouchBehaviour? selection;
    private World? world;
    private PointerPicture? normal, ally, enemy, left, right, up, down, drag, hovered;

    /// <summary>Whether a power or the hero's landing is being aimed.</summary>
    public bool IsAreaPowerSelected => selection != null && selection.ExistsPowerSelected();

    protected override void OnStart()
    {
        (camera, scroll, world) = (UniqueGameObjects.GetWorldCamera(), UniqueGameObjects.GetScrollManager(), UniqueGameObjects.GetWorld());
        selection = SceneObject.FindFirst<GameBackgroundTouchBehaviour>();
        (normal, ally, enemy) = (Load(normalCursorTexture, 3, 3), Load(hoverAllyCursorTexture, 3, 3), Load(hoverEnemyCursorTexture, 3, 3));
        (left, right) = (Load(movingLeftCursor, 2 * Middle - End, Middle), Load(movingRightCursor, End, Middle));
        (up, down) = (Load(movingUpCursor, Middle, 2 * Middle - End), Load(movingDownCursor, Middle, End));
        drag = Load(movingMiddleButtonCursor, Middle, Middle);
        hovered = normal;
    }

    protected override void OnDisable() => (MousePointer.Held, MousePointer.Picture) = (false, null);

    protected override void OnLateFrame()
    {
        var runs = Time.Scale > 0;
        MousePointer.Held = runs;
        if (!runs || camera == null)
        {
            SetDefaultCursor();
            return;
        }

        var place = camera.ScreenToWorld(Input.Pointer);
        if (ShowArea(place)) SetDefaultCursor();
        else MousePointer.Picture = ScrollPicture() ?? HoverPicture(place);
    }

    private void SetDefaultCursor() => MousePointer.Picture = normal;

    private static PointerPicture? Load(string name, int tipX, int tipY) =>
        AssetBundleManager.LoadAssetSync<Texture>(AssetBundlesNames.IngameAssetsBundle, name) is { } texture ? new PointerPicture(texture, tipX, tipY) : null;

    private bool ShowArea(Vector2 place)
    {
        if (!IsAreaPowerSelected || Pointers.At(Input.Pointer) != null)
        {
            if (areaCursor != null) areaCursor.TurnOffAllAreaCursors();
            return false;
        }
        if (areaCursor == null) areaCursor = areaCursorTemplate.Instantiate().Get<StandalonePowerAreaCursorScript>()!;
        var power = selection!.Selected!.Get<AimedPower>();
        if (Exists(power)) areaCursor.Show(power.PowerKey, place, power.CanInvokeOnTerrain(place));
        else areaCursor.Show("", place, castable: true);
        return true;
    }

    /// <summary>The picture for the direction in which the view moves; null while it doesn't move.</summary>
    private PointerPicture? ScrollPicture()
    {
        if (Input.Held(buttons[PlatformInputConfiguration.CAMERA_SCROLL_FINGER_ID])) return drag;
        if (scroll == null || !scroll.IsCameraMoving) return null;
        var push = StandaloneHotkeysInputController.GetMouseCameraMovement();
        return push.X < 0 ? left : push.X > 0 ? right : push.Y < 0 ? down : push.Y > 0 ? up : null;
    }

    private PointerPicture? HoverPicture(Vector2 place)
    {
        hoverCheckCooldown.Update(Time.UnscaledDelta);
        if (!hoverCheckCooldown.IsReady()) return hovered;
        hoverCheckCooldown.Reset();
        return hovered = world == null || Pointers.At(Input.Pointer) != null ? normal
            : PointedAt.IsOver(world, Players.PLAYER_0, place) ? ally
            : PointedAt.IsOver(world, Players.PLAYER_1, place) || world.GetMissedEnemy(Players.PLAYER0, place) != null ? enemy
            : normal;
    }
}
