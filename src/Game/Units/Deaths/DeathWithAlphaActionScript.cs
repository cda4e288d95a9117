using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>A death with a clip, after which the body lies for a while, fades and goes.</summary>
public abstract class DeathWithAlphaActionScript : DeathActionScript
{
    public SpriteAnimator? animationController;
    [NameOf("clip"), EndAwaited] public string deathClipName = "";
    public bool dieWithAlpha = true;

    /// <summary>Seconds that the body lies before it fades.</summary>
    public float fadeOutTime = 2;
    public float fadeDuration = 0.5f;

    /// <summary>Off, the body stays.</summary>
    public bool destroyOnAnimationComplete = true;

    protected Clip? deathClip;

    private readonly Action faded;

    protected DeathWithAlphaActionScript() => faded = OnFaded;

    /// <summary>The body has faded.</summary>
    public Event RaiseAlphaAnimationFinishedEvent { get; } = new();

    public void OnAlphaAnimationFinished() => RaiseAlphaAnimationFinishedEvent.Raise();

    protected Tween Fade(SceneObject part) => Tween.Alpha(part, 0, fadeDuration).Delay(fadeOutTime);

    /// <summary>With the end of the fade the object goes.</summary>
    protected void FadeBody() => Fade(animationController!.Object).OnComplete(faded);

    protected void OnFaded()
    {
        OnAlphaAnimationFinished();
        InternalDestroyObject();
    }

    protected virtual void InternalDestroyObject()
    {
        if (destroyOnAnimationComplete) PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
