using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>
/// Lets the user look around where there is no battle: the arrow keys or dragging with the right button move the view, and the wheel zooms
/// toward the pointer.
/// </summary>
[Order(-2000)] // runs at the same time as the keys that it provides
internal sealed class FreeCamera : Component
{
    /// <summary>The view stays inside these borders. If they are empty, there are none.</summary>
    public Rect borders;

    /// <summary>In reference pixels a second.</summary>
    public float speed = 600;

    public float minZoom = 0.25f;
    public float maxZoom = 8;

    private Camera camera = null!;
    private Vector2 grabbed; // the point in the world that stays under the pointer during a drag

    protected override void OnCreate()
    {
        camera = Get<Camera>()!;
        Object.Add<SceneKeys>();
    }

    protected override void OnFrame()
    {
        Move();
        StayInside();
    }

    private Vector2 UnderPointer => camera.ScreenToWorld(Input.Pointer);

    private static int Axis(Key down, Key up) => (Input.Held(up) ? 1 : 0) - (Input.Held(down) ? 1 : 0);

    private void Move()
    {
        if (!Pointers.IsOverInterface()) Zoom(Input.Wheel);
        MoveBy(new Vector2(Axis(Key.LeftArrow, Key.RightArrow), Axis(Key.DownArrow, Key.UpArrow)) * speed * Time.UnscaledDelta / camera.Zoom);
        Drag();
    }

    private void Zoom(float notches)
    {
        if (notches == 0) return;
        var before = UnderPointer;
        camera.Zoom = Math.Clamp(camera.Zoom * MathF.Pow(1.1f, notches), minZoom, maxZoom);
        MoveBy(before - UnderPointer);
    }

    private void Drag()
    {
        if (Input.Pressed(Key.Mouse1)) grabbed = UnderPointer;
        else if (Input.Held(Key.Mouse1)) MoveBy(grabbed - UnderPointer);
    }

    private void StayInside()
    {
        if (borders.Width <= 0) return;
        var widest = Math.Max(camera.Extents.Width / borders.Width, camera.Extents.Height / borders.Height);
        if (widest > 1) camera.Zoom *= widest;
        var room = Vector2.Max((borders.Size - camera.Extents.Size) / 2, Vector2.Zero);
        var place = camera.View.Center;
        MoveBy(Vector2.Clamp(place, borders.Center - room, borders.Center + room) - place);
    }

    private void MoveBy(Vector2 way)
    {
        if (way != Vector2.Zero) Transform.Position += new Vector3(way, 0);
    }
}
