using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>
/// Notices clicks on its object without handling them, so others still receive them. With the left Shift key, only objects with health
/// count.
/// </summary>
internal sealed class DebugHotkeysTouchScript : TouchBehaviour
{
    [NotAuthored] public DebugHotkeysScript debugHotkeysScript = null!;

    private readonly List<Sprite> sprites = [];
    private Camera theCamera = null!;

    public override bool BeginTouch(KelvTouch touch)
    {
        if (Input.Held(Key.LeftShift) && Get<HealthBehaviour>() == null) return false;
        if (EvaluateTouch(theCamera.ScreenToWorld(touch.position))) debugHotkeysScript.touchedGameObject = Object;
        return false;
    }

    public override void EndTouch(KelvTouch touch) { }

    public override bool SwallowTouches() => false;

    public bool EvaluateTouch(Vector2 point)
    {
        sprites.Clear();
        Object.GetAllInChildren(sprites);
        return sprites.Exists(sprite => sprite.Definition != null
            && sprite.LocalBounds.Contains(sprite.Transform.ToLocal(new Vector3(point, 0)) with { Z = 0 }));
    }

    protected override void OnCreate() => theCamera = UniqueGameObjects.GetWorldCamera()!;
}
