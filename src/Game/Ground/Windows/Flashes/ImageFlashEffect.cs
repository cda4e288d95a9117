using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Highlights the image on the same object, in the shape of that image.</summary>
[Order(-600)] // after the image has received its picture
[Requires(typeof(Image))]
public class ImageFlashEffect : Component, IFlashEffect
{
    /// <summary>The default is white in the shape of the picture.</summary>
    public Material flashMaterial = new("Flash", Effect.Silhouette);

    /// <summary>If null, the image's own object is used.</summary>
    public SceneObject? flashContainer;

    public float defaultFlashTime = 0.4f;
    public Easing defaultFlashEase = Easing.Linear;

    private Image? flashImage;

    public void Flash() => Flash(defaultFlashTime, defaultFlashEase);

    /// <summary>Does nothing here; see <see cref="ImageFlashEffectExtended"/>.</summary>
    public virtual void FlashExtended() { }

    public void Flash(float time, Easing ease) => FlashEffect.Run(GetFlashImage(), time, ease);

    protected override void OnCreate() => GetFlashImage().Alpha = 0;

    private Image GetFlashImage()
    {
        var image = Get<Image>()!;
        if (flashImage == null)
        {
            flashImage = new SceneObject("ImageFlash", flashContainer != null ? flashContainer : Object).Add<Image>();
            flashImage.Transform.SiblingIndex = 0; // behind a button's text
            flashImage.Transform.LocalScale = image.Transform.LocalScale;
            (flashImage.Material, flashImage.TakesPointer) = (flashMaterial, false);
        }

        // The image may have a different picture or size by now.
        (flashImage.Sprite, flashImage.Kind, flashImage.Border) = (image.Sprite, image.Kind, image.Border);
        (flashImage.KeepsAspect, flashImage.Rect.Size) = (image.KeepsAspect, image.Rect.Size);
        return flashImage;
    }
}

/// <summary>Adds a longer flash.</summary>
public sealed class ImageFlashEffectExtended : ImageFlashEffect
{
    public float extendedFlashTime = 0.7f;
    public Easing extendedFlashEase = Easing.QuadOut;

    public override void FlashExtended() => Flash(extendedFlashTime, extendedFlashEase);
}
