using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Controls;

/// <summary>
/// Lets the edges of a stage fade into darkness instead of ending abruptly. Above and below, where panels need room, the darkness only begins
/// at the edge.
/// </summary>
public sealed class PlatformStageEdgesConfiguration : Component
{
    /// <summary>Fades to darkness on its left side.</summary>
    public Template edgeGradientTemplate = null!;

    /// <summary>A dark area of any size.</summary>
    public Template beyondTemplate = null!;

    /// <summary>The stage's ground. By default, the object "World" provides it.</summary>
    public SceneObject? gameBackgroundSprite;

    /// <summary>The width of the dark strip at the left and right edge, in world units.</summary>
    public float width = 90;

    // World units. The view never goes farther than Beyond.
    private const float Beyond = 400, Inside = 40, Outside = 210;

    protected override void OnStart()
    {
        var carrier = gameBackgroundSprite != null ? gameBackgroundSprite : SceneObject.Find(UniqueGameObjects.WORLD_TAG);
        var ground = carrier == null ? null : carrier.GetInChildren<WorldBoundsProvider>();
        if (!Exists(ground)) return;
        if (ground is GroundPicture picture) new SceneObject("Beyond", Object).Add<GroundHaze>().Show(picture);
        var bounds = ground.GetWorldBounds();
        var (low, high, middle, size) = (bounds.Min.ToVector2(), bounds.Max.ToVector2(), bounds.Center.ToVector2(), bounds.Size.ToVector2());
        Add(edgeGradientTemplate, new Vector2(low.X + width / 2, middle.Y), 0, width, size.Y + 2 * Outside);
        Add(edgeGradientTemplate, new Vector2(high.X - width / 2, middle.Y), 180, width, size.Y + 2 * Outside);
        foreach (var (edge, outward) in ((float, int)[])[(low.Y, -1), (high.Y, 1)])
        {
            Add(edgeGradientTemplate, new Vector2(middle.X, edge + outward * (Outside - Inside) / 2), -90 * outward, Inside + Outside, size.X);
            Add(beyondTemplate, new Vector2(middle.X, edge + outward * (Outside + Beyond) / 2), 90, Beyond - Outside, size.X);
        }
    }

    private void Add(Template template, Vector2 place, float angle, float width, float length)
    {
        var edge = template.Instantiate(Object);
        var size = edge.Get<Sprite>()!.LocalBounds.Size;
        edge.Transform.SetPosition2(place);
        edge.Transform.LocalAngle = angle;
        edge.Transform.LocalScale = new Vector3(width / size.X, length / size.Y, 1);
    }
}
