using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Keeps a text and the icon in front of it centered on their button, in every language.</summary>
[Requires(typeof(Label))]
public sealed class SignedText : Component
{
    private const float Gap = 0.3f, Body = 0.8f; // fractions of the letters' size and of the icon, which has some space around it

    public RectTransform sign = null!;

    private string? placedFor;

    protected override void OnLateFrame()
    {
        var label = Get<Label>()!;
        if (label.Text == placedFor) return;
        placedFor = label.Text;
        var (gap, body, whole) = (label.Style.Size * Gap, sign.Width * Body, label.Rect.Outer!.Width);
        var letters = Math.Min(label.PreferredWidth, whole - body - gap * 3);
        label.Rect.OffsetMin = label.Rect.OffsetMin with { X = body + gap * 2 };
        sign.AnchoredPosition = sign.AnchoredPosition with { X = -(letters + gap) / 2 };
    }
}
