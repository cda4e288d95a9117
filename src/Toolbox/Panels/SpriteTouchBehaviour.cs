using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Helps to test touches: the picture turns red while it is touched, and two lines cross at the touched point.</summary>
[Requires(typeof(Sprite))]
public sealed class SpriteTouchBehaviour : TouchBehaviour
{
    private const float LineLength = 1000;

    private Sprite sprite = null!;

    public override bool BeginTouch(KelvTouch touch)
    {
        var camera = TouchCamera.Find(null, "");
        if (camera == null) return false;
        var point = camera.ScreenToWorld(touch.position);
        DebugLines.Line(new Vector2(-LineLength, point.Y), new Vector2(LineLength, point.Y), Color.White);
        DebugLines.Line(new Vector2(point.X, -LineLength), new Vector2(point.X, LineLength), Color.White);
        var (center, size) = (sprite.WorldBounds.Center, sprite.WorldBounds.Size);
        Log.Info($"Touch Position = ({point.X},{point.Y},0)", this);
        Log.Info($"Bounds Center = ({center.X},{center.Y},0)", this);
        Log.Info($"Bounds Size = ({size.X},{size.Y},0)", this);
        var local = Transform.ToLocal(new Vector3(point, 0));
        Log.Info($"Local Touch Position = ({local.X},{local.Y})", this);
        if (!sprite.LocalBounds.Contains(local with { Z = 0 })) return false;
        sprite.Color = new Color(1, 0, 0);
        return true;
    }

    public override void EndTouch(KelvTouch touch) => sprite.Color = Color.White;

    protected override void OnCreate() => sprite = Get<Sprite>()!;
}
