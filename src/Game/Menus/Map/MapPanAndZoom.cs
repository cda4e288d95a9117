using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>Lets the player drag the map and bring it nearer. Whoever moves the camera meanwhile stays inside the borders too.</summary>
[Requires(typeof(Camera))]
public sealed class MapPanAndZoom : Component
{
    public bool pans = true, zooms = true;

    /// <summary>What the view never leaves.</summary>
    public Rect borders;

    public float minZoom = 1, maxZoom = 1.6f;

    private readonly ViewMotion motion = new();
    private Camera camera = null!; // from its creation on
    private Vector2 grabbed; // the point of the map under the hand

    public bool IsDragged { get; private set; }

    public Vector2 Place => new(camera.Transform.Position.X, camera.Transform.Position.Y);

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
        if (pans && isFree && Input.Pressed(Key.Mouse0)) (IsDragged, grabbed) = (true, pointer);

        if (IsDragged && pans && Input.Held(Key.Mouse0))
        {
            var way = grabbed - pointer;
            motion.Drag(way, seconds);
            MoveInstantly(Place + way);
            return;
        }

        if (IsDragged) motion.LetGo();
        IsDragged = false;
        MoveInstantly(Place + (pans ? motion.Move(Vector2.Zero, Vector2.Zero, seconds) : Vector2.Zero));
    }
}
