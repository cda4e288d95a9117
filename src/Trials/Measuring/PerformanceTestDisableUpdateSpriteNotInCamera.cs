using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Outside the view, its sprites keep their current picture.</summary>
internal sealed class PerformanceTestDisableUpdateSpriteNotInCamera : Component
{
    private readonly List<Sprite> sprites = [];
    private Camera worldCamera = null!;

    protected override void OnCreate()
    {
        Object.GetAllInChildren(sprites, includeInactive: true);
        worldCamera = UniqueGameObjects.GetWorldCamera()!;
    }

    protected override void OnLateFrame() =>
        SetUpdated(worldCamera.IsRelativeInsideScreen(Transform.Position.ToVector2(), PerformanceEntitiesScript.Box));

    protected override void OnDisable() => SetUpdated(true);

    private void SetUpdated(bool isInsideCamera)
    {
        foreach (var sprite in sprites)
            if (sprite != null && sprite.TakesPictures != isInsideCamera) sprite.TakesPictures = isInsideCamera;
    }
}
