using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Lights up the image beside it, in its own shape.</summary>
[Order(-600)] // the image has its picture by then
[Requires(typeof(Image))]
public class ImageFlashEffect : Component, IFlashEffect
{
    /// <summary>White in the shape of the picture, unless another one is given.</summary>
    public Material flashMaterial = new("Flash", Effect.Silhouette);

    /// <summary>Null is the image's own object.</summary>
    public SceneObject? flashContainer;

    public float defaultFlashTime = 0.4f;
    public Easing defaultFlashEase = Easing.Linear;

    private Image? flashImage;

    public void Flash() => Flash(defaultFlashTime, defaultFlashEase);

    /// <summary>Nothing here: see <see cref="ImageFlashEffectExtended"/>.</summary>
    public virtual void FlashExtended() { }

    public void Flash(float time, Easing ease) => FlashEffect.Run(GetFlashImage(), time, ease);

    protected override void OnCreate() => GetFlashImage().Alpha = 0;

    private Image GetFlashImage()
    {
        var image = Get<Image>()!;
        if (flashImage == null)
        {
            flashImage = new SceneObject("ImageFlash", flashContainer != null ? flashContainer : Object).Add<Image>();
            flashImage.Transform.LocalScale = image.Transform.LocalScale;
            (flashImage.Material, flashImage.TakesPointer) = (flashMaterial, false);
        }

        // It may show another picture by now, or another size of it.
        (flashImage.Sprite, flashImage.Kind, flashImage.Border) = (image.Sprite, image.Kind, image.Border);
        (flashImage.KeepsAspect, flashImage.Rect.Size) = (image.KeepsAspect, image.Rect.Size);
        return flashImage;
    }
}

/// <summary>Knows a longer flash too.</summary>
public sealed class ImageFlashEffectExtended : ImageFlashEffect
{
    public float extendedFlashTime = 0.7f;
    public Easing extendedFlashEase = Easing.QuadOut;

    public override void FlashExtended() => Flash(extendedFlashTime, extendedFlashEase);
}
