using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Puts a light over an element and fades it out.</summary>
public sealed class FlashEffect : Component, IFlashEffect
{
    /// <summary>Covers the element.</summary>
    public Image flashImage = null!;

    public float defaultFlashTime = 0.4f;
    public Easing defaultFlashEase = Easing.Linear;
    public float extendedFlashTime = 0.7f;
    public Easing extendedFlashEase = Easing.QuadOut;

    public void Flash() => Flash(defaultFlashTime, defaultFlashEase);

    public void FlashExtended() => Flash(extendedFlashTime, extendedFlashEase);

    public void Flash(float time, Easing ease) => Run(flashImage, time, ease);

    /// <summary>A second flash starts over.</summary>
    internal static void Run(Image light, float time, Easing ease)
    {
        Work.Cancel(light.Object);
        light.Alpha = 1;
        Tween.Alpha(light.Object, 0, time).From(1).Ease(ease);
    }

    protected override void OnCreate() => flashImage.Alpha = 0;
}
