using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Keeps the text beside it and the sign before it together in the middle of their button, in every language.</summary>
[Requires(typeof(Label))]
public sealed class SignedText : Component
{
    private const float Gap = 0.3f, Body = 0.8f; // of the letters' size, and of the sign: it has some air around it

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
