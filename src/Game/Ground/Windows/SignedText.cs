using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Keeps a text and the icon in front of it centered on their button, in every language.</summary>
[Requires(typeof(Label))]
public sealed class SignedText : Component
{
    private const float Gap = 0.4f; // a fraction of the letters' size

    public RectTransform sign = null!;

    /// <summary>The part of the icon that its picture fills: most have some space around it.</summary>
    public float body = 0.8f;

    private string? placedFor;

    protected override void OnLateFrame()
    {
        var label = Get<Label>()!;
        if (label.Text == placedFor) return;
        placedFor = label.Text;
        var (gap, body, whole) = (label.Style.Size * Gap, sign.Width * this.body, label.Rect.Outer!.Width);
        var letters = Math.Min(label.PreferredWidth, whole - body - gap * 3);
        label.Rect.OffsetMin = label.Rect.OffsetMin with { X = body + gap * 2 };
        sign.AnchoredPosition = sign.AnchoredPosition with { X = -(letters + gap) / 2 };
    }
}
