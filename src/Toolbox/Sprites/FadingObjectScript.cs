namespace Quellmarch.Toolbox;

/// <summary>Fades each time it is enabled. The object stays.</summary>
public sealed class FadingObjectScript : Component
{
    public float fadeTime = 1.5f;

    protected override void OnEnable() => Tween.Alpha(Object, 0, fadeTime).From(1);
}
