using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>A death with a clip, after which the body stays for a while, fades and is removed.</summary>
public abstract class DeathWithAlphaActionScript : DeathActionScript
{
    public SpriteAnimator? animationController;
    [NameOf("clip"), EndAwaited] public string deathClipName = "";
    public bool dieWithAlpha = true;

    /// <summary>Seconds before the body fades.</summary>
    public float fadeOutTime = 2;
    public float fadeDuration = 0.5f;

    /// <summary>If false, the body stays.</summary>
    public bool destroyOnAnimationComplete = true;

    protected Clip? deathClip;

    private readonly Action faded;

    protected DeathWithAlphaActionScript() => faded = OnFaded;

    /// <summary>Raised when the body has faded.</summary>
    public Event RaiseAlphaAnimationFinishedEvent { get; } = new();

    public void OnAlphaAnimationFinished() => RaiseAlphaAnimationFinishedEvent.Raise();

    protected Tween Fade(SceneObject part) => Tween.Alpha(part, 0, fadeDuration).Delay(fadeOutTime);

    /// <summary>The object is removed at the end of the fade.</summary>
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
