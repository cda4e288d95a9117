using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>Lets the player move and zoom the map. Other code that moves the camera is also kept within the borders.</summary>
[Requires(typeof(Camera))]
public sealed class MapPanAndZoom : Component
{
    public bool pans = true, zooms = true;

    /// <summary>The view never leaves this area.</summary>
    public Rect borders;

    public float minZoom = 1, maxZoom = 1.6f;

    private readonly ViewMotion motion = new();
    private Camera camera = null!;
    private Vector2 grabbed; // the point on the map that the player holds
    private Vector2 keys, edges;
    private Key heldWith;

    /// <summary>Keys that drag the map. The first one works everywhere.</summary>
    [NotAuthored] public Key panButton = Key.Mouse0;

    public bool IsDragged { get; private set; }

    public Vector2 Place => new(camera.Transform.Position.X, camera.Transform.Position.Y);

    /// <summary>Moves the view in this frame, with −1 to 1 for each direction. Screen edges accelerate gradually, keys don't.</summary>
    public void Push(Vector2 byKeys, Vector2 byEdges, float speed) => (keys, edges, motion.MaxSpeed) = (byKeys, byEdges, speed);

    /// <summary>Moves the view immediately, as close to the point as the borders allow.</summary>
    public void MoveInstantly(Vector2 to) => camera.Transform.Place(new Vector3(FindNearest(to), camera.Transform.Position.Z));

    /// <summary>The nearest point to this one where the borders allow the middle of the view.</summary>
    public Vector2 FindNearest(Vector2 to)
    {
        var room = Vector2.Max((borders.Size - camera.Extents.Size) / 2, Vector2.Zero);
        return Vector2.Clamp(to, borders.Center - room, borders.Center + room);
    }

    protected override void OnCreate() => camera = Get<Camera>()!;

    protected override void OnFrame()
    {
        var seconds = Time.UnscaledDelta;
        var pointer = camera.ScreenToWorld(Input.Pointer);
        var below = Pointers.At(Input.Pointer);
        var isFree = below == null || below.GetInParents<PlanetViewImplScript>() != null; // a marker is part of the map
        if (zooms) camera.Zoom = motion.Zoom(camera.Zoom, isFree ? Input.Wheel : 0, seconds, minZoom, maxZoom);
        if (!IsDragged && pans && isFree) TakeHold(pointer);

        if (IsDragged && pans && Input.Held(heldWith))
        {
            var way = grabbed - pointer;
            motion.Drag(way, seconds);
            MoveInstantly(Place + way);
        }
        else
        {
            if (IsDragged) motion.LetGo();
            IsDragged = false;
            MoveInstantly(Place + (pans ? motion.Move(keys, edges, seconds) : Vector2.Zero));
        }

        (keys, edges) = (default, default);
    }

    protected override void OnDisable()
    {
        IsDragged = false;
        motion.Stop();
    }

    private void TakeHold(Vector2 pointer)
    {
        heldWith = Input.Pressed(Key.Mouse0) ? Key.Mouse0 : panButton;
        if (Input.Pressed(heldWith)) (IsDragged, grabbed) = (true, pointer);
    }
}
