using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Stretches a shot toward its point of impact.</summary>
public sealed class BulletScaleToDestinationScript : Component
{
    public ParabolaBehaviour parabola = null!;

    /// <summary>Per second.</summary>
    public float widthScaleIncrementSpeed = 1;

    // Random values from these ranges are used for each shot.
    public Interval minimumScale = new(0.1f, 0.15f);
    public Interval maximumScale = new(0.35f, 0.4f);

    /// <summary>If content sets none, the one on the same object is used.</summary>
    public Sprite? sprite;

    private float maxScale, maximumScaleByDistance;

    protected override void OnCreate()
    {
        if (sprite == null) sprite = Get<Sprite>();
        parabola.EventFired.Add(Begin);
    }

    protected override void OnEnable() => Begin(parabola);

    protected override void OnDestroy()
    {
        if (parabola != null) parabola.EventFired.Remove(Begin);
    }

    protected override void OnPhysicsStep()
    {
        var longest = Math.Max(maxScale, maximumScaleByDistance);
        if (sprite!.Scale.X < longest) SetLength(Math.Min(sprite.Scale.X + widthScaleIncrementSpeed * Time.Delta, longest));
    }

    // A pooled shot is enabled before it is fired, so its path is only known here.
    private void Begin(ProjectileBaseScript fired)
    {
        maxScale = maximumScale.Random();
        SetLength(minimumScale.Random());
        var width = sprite!.LocalBounds.Size.X;
        maximumScaleByDistance = width > 0 ? Vector2.Distance(Transform.Position.ToVector2(), parabola.Destination.ToVector2()) / width : 0;
    }

    private void SetLength(float scale) => sprite!.Scale = sprite.Scale with { X = scale };
}
