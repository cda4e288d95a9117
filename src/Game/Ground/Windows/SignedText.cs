using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Keeps a text and the icon in front of it centered on their button, in every language.</summary>
[Requires(typeof(Label))]
public sealed class SignedText : Component
{
    private const float Gap = 0.4f, Margin = 0.6f; // between icon and text, and at both ends, as fractions of the letters' size

    public RectTransform sign = null!;

    /// <summary>The part of the icon that its picture fills: most have some space around it.</summary>
    public float body = 0.8f;

    private string? placedFor;

    protected override void OnLateFrame()
    {
        var label = Get<Label>()!;
        if (label.Text == placedFor) return;
        placedFor = label.Text;
        var (gap, margin, body) = (label.Style.Size * Gap, label.Style.Size * Margin, sign.Width * this.body);
        var letters = Math.Min(label.PreferredWidth, label.Rect.Outer!.Width - body - gap - margin * 2);
        label.Rect.OffsetMin = label.Rect.OffsetMin with { X = margin + body + gap };
        label.Rect.OffsetMax = label.Rect.OffsetMax with { X = -margin };
        sign.AnchoredPosition = sign.AnchoredPosition with { X = -(letters + gap) / 2 };
    }
}
