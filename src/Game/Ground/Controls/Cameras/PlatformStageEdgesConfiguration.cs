using Quellmarch.Engine.Sprites;

namespace Quellmarch.Controls;

/// <summary>Lets the edges of a stage fade into darkness instead of ending abruptly.</summary>
public sealed class PlatformStageEdgesConfiguration : Component
{
    /// <summary>Fades to black on its left side.</summary>
    public Template edgeGradientTemplate = null!;

    /// <summary>A dark area of any size. It covers whoever comes from beyond the ground.</summary>
    public Template beyondTemplate = null!;

    /// <summary>The stage's ground. By default, the object "World" provides it.</summary>
    public SceneObject? gameBackgroundSprite;

    /// <summary>The width of the dark strip, in world units.</summary>
    public float width = 90;

    private const float Beyond = 400; // the view never goes farther, in world units

    protected override void OnStart()
    {
        var carrier = gameBackgroundSprite != null ? gameBackgroundSprite : SceneObject.Find(UniqueGameObjects.WORLD_TAG);
        var ground = carrier == null ? null : carrier.GetInChildren<WorldBoundsProvider>();
        if (!Exists(ground)) return;
        var bounds = ground.GetWorldBounds();
        var (low, high, middle) = (bounds.Min.ToVector2(), bounds.Max.ToVector2(), bounds.Center.ToVector2());
        Add(new Vector2(low.X + width / 2, middle.Y), 0, high.Y - low.Y);
        Add(new Vector2(high.X - width / 2, middle.Y), 180, high.Y - low.Y);
        Add(new Vector2(middle.X, low.Y + width / 2), 90, high.X - low.X);
        Add(new Vector2(middle.X, high.Y - width / 2), -90, high.X - low.X);
        Add(beyondTemplate, new Vector2(middle.X, low.Y - Beyond / 2), 90, Beyond, high.X - low.X);
        Add(beyondTemplate, new Vector2(middle.X, high.Y + Beyond / 2), 90, Beyond, high.X - low.X);
    }

    private void Add(Vector2 place, float angle, float length) => Add(edgeGradientTemplate, place, angle, width, length);

    private void Add(Template template, Vector2 place, float angle, float width, float length)
    {
        var edge = template.Instantiate(Object);
        var size = edge.Get<Sprite>()!.LocalBounds.Size;
        edge.Transform.SetPosition2(place);
        edge.Transform.LocalAngle = angle;
        edge.Transform.LocalScale = new Vector3(width / size.X, length / size.Y, 1);
    }
}
