using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>How something fades. Times are seconds.</summary>
public class AlphaTweenConfiguration
{
    public float fadeFrom;
    public float fadeTo;
    public float fadeTime;
    public float fadeDelay;
    public Easing fadeTweenType;
}
