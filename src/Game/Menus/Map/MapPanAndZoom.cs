using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>Lets the player move the map and bring it nearer. Whoever moves the camera meanwhile stays inside the borders too.</summary>
[Requires(typeof(Camera))]
public sealed class MapPanAndZoom : Component
{
    public bool pans = true, zooms = true;

    /// <summary>What the view never leaves.</summary>
    public Rect borders;

    public float minZoom = 1, maxZoom = 1.6f;

    private readonly ViewMotion motion = new();
    private Camera camera = null!;
    private Vector2 grabbed; // the point of the map under the hand
    private Vector2 keys, edges;
    private Key heldWith;

    /// <summary>These take hold of the map. The first does so everywhere.</summary>
    [NotAuthored] public Key panButton = Key.Mouse0;

    public bool IsDragged { get; private set; }

    public Vector2 Place => new(camera.Transform.Position.X, camera.Transform.Position.Y);

    /// <summary>Pushes the view in this frame, with −1 to 1 for each direction. Edges of the window accelerate, keys don't.</summary>
    public void Push(Vector2 byKeys, Vector2 byEdges, float speed) => (keys, edges, motion.MaxSpeed) = (byKeys, byEdges, speed);

    /// <summary>At once, as near as the borders allow.</summary>
    public void MoveInstantly(Vector2 to)
    {
        var room = Vector2.Max((borders.Size - camera.Extents.Size) / 2, Vector2.Zero);
        to = Vector2.Clamp(to, borders.Center - room, borders.Center + room);
        camera.Transform.Place(new Vector3(to, camera.Transform.Position.Z));
    }

    protected override void OnCreate() => camera = Get<Camera>()!;

    protected override void OnFrame()
    {
        var seconds = Time.UnscaledDelta;
        var pointer = camera.ScreenToWorld(Input.Pointer);
        var isFree = Pointers.At(Input.Pointer) == null;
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
