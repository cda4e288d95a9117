using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Effects;

/// <summary>Fades out and in for as long as it is there.</summary>
public class FadingLoopObjectScript : Component
{
    public float fadeTime = 1.5f;

    /// <summary>Only x counts: the lowest alpha.</summary>
    public Vector3 fromFade;

    private int fade;

    protected override void OnEnable()
    {
        Work.Cancel(fade); // that of its last use goes on while the object is off
        fade = Tween.Alpha(Object, 1, fadeTime).From(fromFade.X).PingPong();
    }
}
