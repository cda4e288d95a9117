/*
 * Cuts a text to a share of its letters and, in the late part of the frame, assigns the full text
 * to FractionText again once factor has moved by more than LeastChange.
 */
using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>Shows a text from its beginning up to a share of its letters.</summary>
[Requires(typeof(FractionText))]
internal sealed class FractionTextControllerImpl : Component, FractionTextController
{
    private const float LeastChange = 0.001f;
    /// <summary>
    /// Lies at least 1 away from any factor between 0 and 1, so the next late frame passes the
    /// comparison.
    /// </summary>
    private const float None = -1;

    /// <summary>From 0 to 1.</summary>
    public float factor;

    private FractionText text = null!;
    private string realText = "";
    private float previousFactor = None;

    /// <summary>
    /// Halves round to the even number: 10 letters at 0.25 give 2.5 and so 2 letters, at 0.75 they
    /// give 8.
    /// </summary>
    public static string GetSubString(string text, float fraction) =>
        text[..Math.Clamp((int)MathF.Round(text.Length * fraction), 0, text.Length)];

    public string UpdateText(string text)
    {
        (realText, previousFactor) = (text, None);
        return GetSubString(text, factor);
    }

    protected override void OnCreate()
    {
        text = Get<FractionText>()!;
        realText = text.Text;
    }

    protected override void OnLateFrame()
    {
        if (MathF.Abs(factor - previousFactor) <= LeastChange) return;
        text.Text = realText;
        previousFactor = factor;
    }
}
