using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Used for all straight, lasting rays. The ray starts at an object, and is rotated and stretched to its target in each frame.</summary>
public sealed class RayTrackerBehaviour : Component
{
    /// <summary>The point on the ground and the height above it.</summary>
    [NotAuthored] public Vector3 target;

    /// <summary>The object where the ray starts. Without it, the start doesn't move.</summary>
    public SceneObject? parent;

    /// <summary>Relative to the parent; z is the height.</summary>
    public Vector3 parentOffset;

    public bool scale;
    public bool rotate;

    /// <summary>Mirrors the offset if the target is on the left.</summary>
    public bool flipOffset = true;

    /// <summary>The fraction of the picture's length that is used for scaling.</summary>
    public float scaleOffsetPercent;

    /// <summary>If content sets none, the one on the same object is used.</summary>
    public Sprite? sprite;
    public TrackerCenter center;

    /// <summary>The ray is hidden while this object is disabled.</summary>
    public SceneObject? owner;

    /// <summary>In degrees.</summary>
    [Authored] private Vector3 rotationOffset;
    [Authored] private Vector3 scaleDirection = Vector3.UnitX;
    [Authored, NameOf("sprite")] private string spriteBaseName = "";

    private float baseWidth;
    private LayerBehaviour? layerScript;

    public Vector2 ProjectedTarget => target.ProjectFrom3d();

    public LayerBehaviour? LayerScript => layerScript;

    public void Configure(Vector3 rotationOffset, Vector3 scaleDirection) => (this.rotationOffset, this.scaleDirection) = (rotationOffset, scaleDirection);

    /// <summary>Updates the ray once.</summary>
    public void Track()
    {
        if (parent != null)
        {
            var start = parent.Transform.Shown;
            var side = flipOffset && start.X > target.X ? -1 : 1;
            Transform.Position = new Vector3(start.X + side * parentOffset.X, start.Y + parentOffset.Y + parentOffset.Z, Transform.Position.Z);
        }
        var place = Transform.Position.ToVector2();
        if (layerScript != null) layerScript.yAdjust = center == TrackerCenter.Start ? parentOffset.Z : place.Y - target.Y;
        var way = ProjectedTarget - place;
        if (rotate) Transform.LocalAngle = float.RadiansToDegrees(way.CCPToAngle()) + rotationOffset.Z;
        if (scale && baseWidth > 0) sprite!.Scale = Vector3.One + (way.Length() / baseWidth - 1) * scaleDirection;
    }

    protected override void OnCreate()
    {
        if (sprite == null) sprite = Get<Sprite>();
        layerScript = Get<LayerBehaviour>();
    }

    protected override void OnEnable()
    {
        if (sprite == null) return;
        if (spriteBaseName.Length > 0) sprite.SetSprite(SpriteCache.Instance.GetSprite(spriteBaseName));
        sprite.Scale = Vector3.One;
        var size = sprite.LocalBounds.Size;
        baseWidth = (scaleDirection == Vector3.UnitY ? size.Y : size.X) * scaleOffsetPercent;
    }

    protected override void OnLateFrame()
    {
        if (owner != null && !owner.ActiveInScene) Object.SetActive(false);
        else Track();
    }
}
