using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Adjusts the width of its rectangle to a text, with some extra space.</summary>
public sealed class WidthOfTextScript : Component
{
    public Label label = null!;
    public float room;

    private string? measured;

    protected override void OnLateFrame()
    {
        if (label.Text == measured) return;
        measured = label.Text;
        RectTransform.Of(Object).Width = label.PreferredWidth + room;
    }
}
