using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Controls;

/// <summary>Covers the whole screen with a color that fades in or out. Returns to its pool afterward unless somebody waits for it.</summary>
public sealed class CameraFadeScript : Component, Poolable
{
    public Image image = null!;
    public Color color = transparent;

    private static readonly Color transparent = new(0, 0, 0, 0);

    /// <summary>Sets the color of the next fade.</summary>
    public void SetColor(Color color) => this.color = color;

    public void Fade(AlphaTweenConfiguration config) => Fade(config, static fade => PoolManager.ReturnToPoolOrDestroy(fade.Object));

    public void Fade(AlphaTweenConfiguration config, Action<CameraFadeScript> onComplete)
    {
        Work.Cancel(image.Object);
        image.Color = color.WithAlpha(config.fadeFrom);
        Tween.Alpha(image.Object, config.fadeTo, config.fadeTime).Delay(config.fadeDelay).Ease(config.fadeTweenType).OnComplete(onComplete, this);
    }

    public void OnSpawned() => color = transparent;
}
