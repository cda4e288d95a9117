using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Adjusts the width of its rectangle to a text, with some extra space.</summary>
public sealed class WidthOfTextScript : Component
{
    private const float Gap = 8; // after the caption

    public Label label = null!;

    /// <summary>In front of the text, if there is one. It can be empty.</summary>
    public Label? caption;

    public float room;

    private (string Text, string Caption) measured;

    protected override void OnLateFrame()
    {
        var texts = (label.Text, caption == null ? "" : caption.Text);
        if (texts == measured) return;
        measured = texts;
        RectTransform.Of(Object).Width = label.PreferredWidth + room + (measured.Caption.Length > 0 ? caption!.PreferredWidth + Gap : 0);
    }
}
