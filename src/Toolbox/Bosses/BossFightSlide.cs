namespace Quellmarch.Toolbox;

/// <summary>A view that slides in and out.</summary>
public abstract class BossFightSlide : Component
{
    /// <summary>Seconds.</summary>
    public float moveDelay;
    public float moveTime = 0.5f;

    /// <summary>From the hidden position to the visible one.</summary>
    public Vector3 moveOffset;
    public Easing moveTweenType = Easing.QuadOut;

    protected Vector3 OriginalPosition { get; private set; }

    public virtual void Show() => Slide(OriginalPosition - moveOffset, OriginalPosition);

    public virtual void Hide() => Slide(OriginalPosition, OriginalPosition - moveOffset);

    protected override void OnCreate() => OriginalPosition = Transform.LocalPosition;

    private void Slide(Vector3 from, Vector3 to)
    {
        Work.Cancel(Object);
        Transform.LocalPosition = from;
        Tween.MoveLocal(Object, to, moveTime).Delay(moveDelay).Ease(moveTweenType);
    }
}
