using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Gives the image or text beside it to the nearest of those above that color a canvas.</summary>
public sealed class CanvasHueModifiableScript : Component
{
    /// <summary>Which of the colors it takes.</summary>
    public int type;

    private CanvasHueBaseScript? hueShaderScript;

    /// <summary>Null on a text.</summary>
    public Image? Image { get; private set; }

    /// <summary>Null on an image.</summary>
    public Label? Text { get; private set; }

    /// <summary>Its alpha stays: the text may be fading.</summary>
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
