using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>A red dot under each finger, or under the pointer for each pressed mouse button.</summary>
internal sealed class DebugTouchListener : TouchBehaviour
{
    private const int Fingers = 20;

    [NameOf("sprite")] private const string Dot = "gui_fillcircle_0036";

    private readonly Sprite?[] sprites = new Sprite?[Fingers];
    private Camera theCamera = null!;

    public override bool BeginTouch(KelvTouch touch)
    {
        var dot = new SceneObject($"DebugTouch-{touch.fingerId}");
        var sprite = dot.Add<Sprite>();
        sprite.SetSprite(SpriteCache.Instance.GetSprite(Dot));
        sprite.Color = new Color(1, 0, 0);
        dot.Add<LayerBehaviour>().SetLayer(Layer.LayerName.SkyObjects);
        sprites[touch.fingerId] = sprite;
        MovedTouch(touch);
        return true;
    }

    public override void MovedTouch(KelvTouch touch)
    {
        if (sprites[touch.fingerId] is { Exists: true } sprite) sprite.Transform.Place(theCamera.ScreenToWorld(touch.position).ToVector3());
    }

    public override void EndTouch(KelvTouch touch)
    {
        if (sprites[touch.fingerId] is { Exists: true } sprite) sprite.Object.Destroy();
        sprites[touch.fingerId] = null;
    }

    public override bool SwallowTouches() => false;

    public override bool CanHandleMultitouch() => true;

    protected override void OnStart() => theCamera = UniqueGameObjects.GetWorldCamera()!;
}
