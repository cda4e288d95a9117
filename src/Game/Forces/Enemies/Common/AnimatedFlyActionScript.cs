using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>Rises and comes down. Each takes as long as its clip.</summary>
public sealed class AnimatedFlyActionScript : FlyActionScript
{
    [NameOf("clip"), EndAwaited] public string flyAnimation = "", landClip = "";
    public SpriteAnimator animator = null!;
    [NameOf("sound")] public string flySoundName = "";

    private Clip fly = null!, land = null!;
    private IAudiable sound = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        (fly, land) = (SpriteCache.Instance.GetAnimation(flyAnimation), SpriteCache.Instance.GetAnimation(landClip));
        sound = new AudioHandlerSoundGroup(flySoundName);
        animator.Completed.Add(OnClipCompleted);
    }

    protected override void OnDestroy() => animator.Completed.Remove(OnClipCompleted);

    protected override void OnStartFlying()
    {
        base.OnStartFlying();
        animator.Play(fly);
        sound.Play(Transform);
    }

    protected override void OnStartLanding()
    {
        base.OnStartLanding();
        animator.Play(land);
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (!isActive) return;
        if (clip == fly) OnFlight();
        else if (clip == land) OnLanded();
    }
}
