using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Every straight ray that stays: it begins at an object, and is turned and stretched to its target in each frame.</summary>
public class RayTrackerBehaviour : Component
{
    /// <summary>The point on the ground and the height above it.</summary>
    [NotAuthored] public Vector3 target;

    /// <summary>Where it begins; without one it stays where it is.</summary>
    public SceneObject? parent;

    /// <summary>From the parent. Its z is a height.</summary>
    public Vector3 parentOffset;

    public bool scale;
    public bool rotate;

    /// <summary>Mirrors the offset when the target is to the left.</summary>
    public bool flipOffset = true;

    /// <summary>The part of the picture's length that counts.</summary>
    public float scaleOffsetPercent;

    /// <summary>Its own object's, if content names none.</summary>
    public Sprite? sprite;
    public TrackerCenter center;

    /// <summary>The ray hides when this one is off.</summary>
    public SceneObject? owner;

    /// <summary>Degrees.</summary>
    [Authored] private Vector3 rotationOffset;
    [Authored] private Vector3 scaleDirection = Vector3.UnitX;
    [Authored, NameOf("sprite")] private string spriteBaseName = "";

    private float baseWidth;
    private LayerBehaviour? layerScript;

    public Vector2 ProjectedTarget => target.ProjectFrom3d();

    public LayerBehaviour? LayerScript => layerScript;

    public void Configure(Vector3 rotationOffset, Vector3 scaleDirection) => (this.rotationOffset, this.scaleDirection) = (rotationOffset, scaleDirection);

    /// <summary>Places it once.</summary>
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
