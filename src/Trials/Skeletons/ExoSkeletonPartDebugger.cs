using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>
/// Shows all part images of a jointed figure separately. If attach points are shown, a circle marks the point where each part rotates.
/// </summary>
internal sealed class ExoSkeletonPartDebugger : Component
{
    private const float CentreRadius = 3;

    public ExoSkeletonDataAsset? asset;
    public Vector2 offset = Vector2.One;
    public int columns = 10;
    public float centerScale = 1;

    private readonly List<SceneObject> sprites = [];

    public void Reload()
    {
        foreach (var sprite in sprites) sprite.Destroy();
        sprites.Clear();
        if (asset == null) return;
        asset.Prepare();
        foreach (var image in asset.PartSprites)
        {
            var part = new SceneObject(image.GetSpriteDefinition().Name, Object);
            part.Add<Sprite>().Handle = image;
            part.Transform.LocalPosition = new Vector3(new Vector2(sprites.Count % columns, -(sprites.Count / columns)) * offset, 0);
            sprites.Add(part);
        }
    }

    protected override void OnStart() => Reload();

    protected override void OnLateFrame()
    {
        foreach (var part in sprites) DebugLines.Ellipse(part.Transform.Position.ToVector2(), new Vector2(CentreRadius * centerScale), Color.White);
    }
}
