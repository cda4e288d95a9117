using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>
/// The view of a battle on trial: arrow keys, the edges of the window and the middle button move it, the wheel zooms.
/// The pointer stays in the window and shows who is below it.
/// </summary>
internal sealed class BattleView : Component
{
    private const float EdgeWidth = 0.01f; // of the window
    private const float Reach = 24;

    public float minZoom = 0.7f;
    public float maxZoom = 1.3f;

    private readonly ViewMotion motion = new();
    private readonly List<TargetableBehaviour> near = [];
    private Camera camera = null!; // from its creation on
    private CameraScrollBehaviour? scroll;
    private PointerPicture? plain, ally, enemy;
    private Vector2 grabbed; // the point of the world that a drag holds under the pointer
    private bool drags;

    protected override void OnCreate()
    {
        camera = Get<Camera>()!;
        scroll = UniqueGameObjects.GetScrollManager();
        (plain, ally, enemy) = (Load("pointer_plain"), Load("pointer_ally"), Load("pointer_enemy"));
    }

    protected override void OnDisable() => (MousePointer.Held, MousePointer.Picture) = (false, null);

    protected override void OnFrame()
    {
        MousePointer.Held = Time.Scale > 0;
        if (scroll != null && scroll.IsBlocked) return;
        var seconds = Time.UnscaledDelta;
        var overInterface = Pointers.At(Input.Pointer) != null;
        camera.Zoom = motion.Zoom(camera.Zoom, overInterface ? 0 : Input.Wheel, seconds, minZoom, maxZoom);

        if (Input.Pressed(Key.Mouse2) && !overInterface) (drags, grabbed) = (true, UnderPointer);
        if (drags) Drag(seconds);
        else MoveBy(motion.Move(Keys(), Edges(), seconds));
    }

    protected override void OnLateFrame() => MousePointer.Picture = PictureFor(UnderPointer);

    private Vector2 UnderPointer => camera.ScreenToWorld(Input.Pointer);

    private static PointerPicture? Load(string name) =>
        AssetBundleManager.LoadAssetSync<Texture>(AssetBundlesNames.IngameAssetsBundle, name) is { } texture ? new PointerPicture(texture, 2, 2) : null;

    private static Vector2 Keys() => new(Axis(Input.Held(Key.LeftArrow), Input.Held(Key.RightArrow)), Axis(Input.Held(Key.DownArrow), Input.Held(Key.UpArrow)));

    /// <summary>A pointer that left the window with the focus is still remembered at its edge.</summary>
    private static Vector2 Edges()
    {
        if (!Screen.Focused) return default;
        var place = Input.Pointer / new Vector2(Screen.Width, Screen.Height);
        return new Vector2(Axis(place.X < EdgeWidth, place.X > 1 - EdgeWidth), Axis(place.Y < EdgeWidth, place.Y > 1 - EdgeWidth));
    }

    private static int Axis(bool down, bool up) => (up ? 1 : 0) - (down ? 1 : 0);

    private void Drag(float seconds)
    {
        var way = grabbed - UnderPointer;
        MoveBy(way);
        motion.Drag(way, seconds);
        if (Input.Held(Key.Mouse2)) return;
        drags = false;
        motion.LetGo();
    }

    private PointerPicture? PictureFor(Vector2 place)
    {
        near.Clear();
        Utils.CollectTargetsInArea(PlayerFlags.All, new TargetsFilter
        {
            areaCenter = place, range = Reach, targets = near, movementSpaceType = MovementSpaceType.All, targetType = TargetType.All,
        });
        if (near.Count == 0) return plain;
        return Players.GetPlayerName(near[0].Player) == Players.PLAYER_0 ? ally : enemy;
    }

    private void MoveBy(Vector2 way)
    {
        if (way != Vector2.Zero) Transform.Position += new Vector3(way, 0);
    }
}
