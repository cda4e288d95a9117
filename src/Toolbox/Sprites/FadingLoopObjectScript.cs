namespace Quellmarch.Toolbox;

/// <summary>Fades out and in continuously.</summary>
public sealed class FadingLoopObjectScript : Component
{
    public float fadeTime = 1.5f;

    /// <summary>Only x is used: the lowest alpha.</summary>
    public Vector3 fromFade;

    private int fade;

    protected override void OnEnable()
    {
        Work.Cancel(fade); // the fade of its last use continues while the object is disabled
        fade = Tween.Alpha(Object, 1, fadeTime).From(fromFade.X).PingPong();
    }
}
