using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>Four corners around a newly selected object, which soon fade.</summary>
public class SelectionSquareIndicatorScript : Component, Poolable
{
    private const string CornerClip = "ui_selector_show";

    private const float SideMargin = 8, TopMargin = 4; // around the body

    // Lower left, lower right, upper left, upper right. The clip shows the first one.
    private static readonly Vector2[] sides = [new(1, 1), new(-1, 1), new(1, -1), new(-1, -1)];

    public float fadeOutDelay = 2;
    public float fadeOutTime = 0.5f;
    public Easing fadeOutEase = Easing.QuadIn;
    public float structureScale = 1;
    public float unitScale = 1;

    /// <summary>Returns to its pool after it has faded or was hidden.</summary>
    public bool poolOnComplete = true;

    private readonly SpriteAnimator[] corners = new SpriteAnimator[sides.Length];
    private TargetableBehaviour? target;

    public Event<SelectionSquareIndicatorScript> OnPooledEvent { get; } = new();

    public virtual void Show(TargetableBehaviour target)
    {
        SetTarget(target);
        Show();
    }

    public virtual void Show()
    {
        foreach (var corner in corners)
        {
            Work.Cancel(corner.Object);
            corner.Sprite!.SetAlpha(1);
            Tween.Alpha(corner.Object, 0, fadeOutTime).Delay(fadeOutDelay).Ease(fadeOutEase);
        }
        Work.Cancel(Object);
        Work.Call(Object, fadeOutDelay + fadeOutTime, End);
    }

    public virtual void SetTarget(TargetableBehaviour target)
    {
        this.target = target;
        Follow();
        var bounds = target.bounds;
        bounds.Extents += new Vector3(SideMargin, TopMargin, 0);
        var scale = target.targetType == TargetType.Structure ? structureScale : unitScale;
        var clip = SpriteCache.Instance.GetAnimation(CornerClip);
        for (var i = 0; i < corners.Length; i++)
        {
            corners[i].PlayFromFrame(clip, 0);
            corners[i].Transform.LocalPosition = new Vector3(sides[i].X > 0 ? bounds.Min.X : bounds.Max.X, sides[i].Y > 0 ? bounds.Min.Y : bounds.Max.Y, 0);
            corners[i].Transform.LocalScale = new Vector3(sides[i] * scale, 1);
        }
    }

    public void Hide()
    {
        target = null;
        foreach (var corner in corners) corner.Sprite!.SetAlpha(0);
        End();
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        target = null;
        OnPooledEvent.Raise(this);
    }

    protected override void OnCreate()
    {
        for (var i = 0; i < corners.Length; i++)
        {
            var corner = new SceneObject("Corner", Object);
            corner.Add<Sprite>();
            corners[i] = corner.Add<SpriteAnimator>();
        }
    }

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        if (target == null) return;
        Transform.Position = (target.Transform.Shown with { Z = Transform.Position.Z }).RoundCoordinates();
    }

    private void End()
    {
        foreach (var corner in corners)
        {
            corner.Stop();
            Work.Cancel(corner.Object);
        }
        if (poolOnComplete) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
