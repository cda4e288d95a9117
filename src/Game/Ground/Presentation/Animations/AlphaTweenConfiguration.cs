namespace Quellmarch.Presentation;

/// <summary>Describes a fade. Times are in seconds.</summary>
public sealed class AlphaTweenConfiguration
{
    public float fadeFrom;
    public float fadeTo;
    public float fadeTime;
    public float fadeDelay;
    public Easing fadeTweenType;
}
