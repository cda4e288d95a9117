using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>Chooses a number from 0 to <see cref="Max"/>. The knob jumps to a press and follows a drag.</summary>
public sealed class Slider : Component, IPointerPress, IPointerDrag
{
    public float Max = 1;

    /// <summary>Extends from the left end to the knob.</summary>
    public RectTransform? Fill;

    public RectTransform? Knob;

    [Authored] private float value;

    /// <summary>The player has moved it.</summary>
    public Event<float> Changed { get; } = new();

    /// <summary>Always stays between the ends.</summary>
    public float Value
    {
        get => value;
        set
        {
            this.value = value > 0 ? Math.Min(value, Max) : 0; // also handles NaN
            Show();
        }
    }

    void IPointerPress.OnPointerDown(PointerEvent pointer) => Follow(pointer);

    void IPointerPress.OnPointerUp(PointerEvent pointer) { }

    void IPointerDrag.OnBeginDrag(PointerEvent pointer) => Follow(pointer);

    void IPointerDrag.OnDrag(PointerEvent pointer) => Follow(pointer);

    void IPointerDrag.OnEndDrag(PointerEvent pointer) { }

    protected override void OnCreate() => Show();

    private void Follow(PointerEvent pointer)
    {
        if (!Matrix3x2.Invert(Transform.Matrix, out var back)) return;
        var area = RectTransform.Of(Object).Area;
        var before = value;
        Value = (Vector2.Transform(pointer.WorldPosition, back).X - area.X) / area.Width * Max;
        if (value != before) Changed.Raise(value);
    }

    private void Show()
    {
        var share = Max > 0 ? value / Max : 0;
        if (Fill != null) Fill.AnchorMax = Fill.AnchorMax with { X = share };
        if (Knob != null) (Knob.AnchorMin, Knob.AnchorMax) = (Knob.AnchorMin with { X = share }, Knob.AnchorMax with { X = share });
    }
}
