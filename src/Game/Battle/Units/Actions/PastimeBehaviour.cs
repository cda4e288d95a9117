using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>Shows a unit at rest that finds something to do in between, such as work or a howl. Any real action interrupts it.</summary>
public sealed class PastimeBehaviour : IdleBehaviour
{
    [NameOf("clip")] public string pastimeClipName = "";
    [NameOf("sound")] public string soundName = "";

    /// <summary>Seconds of rest before it begins.</summary>
    public float restSeconds = 1;

    /// <summary>Only does it once each time it comes to rest.</summary>
    public bool once;

    private Clip pastime = null!;
    private IAudiable sound = null!;
    private float next; // the idle time at which it begins

    public override void PlayIdleAnimation()
    {
        if (animator!.IsPlaying(pastime)) return;
        if (!IsPlayingIdleAnimation())
        {
            Rest();
            return;
        }
        if (IdleTime < next) return;
        animator.PlayFromFrame(pastime, 0);
        sound.Play(Transform);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        pastime = SpriteCache.Instance.GetAnimation(pastimeClipName);
        sound = new AudioHandlerSoundGroup(soundName);
    }

    /// <summary>The idle clip starts at a random frame, so units that come to rest together don't move in sync later.</summary>
    private void Rest()
    {
        var isDone = animator!.CurrentClip == pastime;
        if (isDone) animator.PlayFromFrame(idleClip!, 0);
        else base.PlayIdleAnimation();
        next = isDone && once ? float.MaxValue : IdleTime + restSeconds + animator.CurrentFrame / animator.FramesPerSecond;
    }
}
