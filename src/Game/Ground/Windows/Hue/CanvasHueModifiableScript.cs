using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Registers the image or text on the same object with the nearest parent that colors a canvas.</summary>
public sealed class CanvasHueModifiableScript : Component
{
    /// <summary>Selects one of the color schemes.</summary>
    public int type;

    private CanvasHueBaseScript? hueShaderScript;

    /// <summary>Null for a text.</summary>
    public Image? Image { get; private set; }

    /// <summary>Null for an image.</summary>
    public Label? Text { get; private set; }

    /// <summary>Keeps the alpha, because the text may be fading.</summary>
    internal static void Dye(Label text, Color color, Color outline)
    {
        text.Color = color.WithAlpha(text.Color.A);
        if (text.Style.Outline > 0) text.Style.OutlineColor = outline;
    }

    protected override void OnCreate() => (Image, Text) = (Get<Image>(), Get<Label>());

    protected override void OnStart()
    {
        hueShaderScript = GetInParents<CanvasHueBaseScript>();
        if (hueShaderScript != null) hueShaderScript.Register(this);
    }

    protected override void OnDestroy()
    {
        if (hueShaderScript != null) hueShaderScript.Unregister(this);
    }
}
