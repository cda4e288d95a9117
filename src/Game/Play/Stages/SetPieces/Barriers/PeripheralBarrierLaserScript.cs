using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>One beam of a barrier.</summary>
public sealed class PeripheralBarrierLaserScript : Component
{
    public SpriteAnimator animator = null!;

    [NameOf("clip"), EndAwaited] public string turnOnLaserAnimationName = "peripheral_barrier_ray_on", turnOffLaserAnimationName = "peripheral_barrier_ray_off";
    [NameOf("clip")] public string loopLaserAnimationName = "peripheral_barrier_ray_loop";
    [NameOf("sound")] public string barrierOnSoundName = "", barrierOffSoundName = "";

    private IAudiable barrierOnSound = null!, barrierOffSound = null!;

    public void TurnOnLaser()
    {
        Object.SetActive(true);
        Play(turnOnLaserAnimationName);
        barrierOnSound.Play(Transform);
    }

    /// <summary>The beam disappears after its last animation.</summary>
    public void TurnOffLaser()
    {
        if (!Object.ActiveSelf) return;
        Play(turnOffLaserAnimationName);
        barrierOffSound.Play(Transform);
    }

    protected override void OnCreate()
    {
        barrierOnSound = new AudioHandlerSoundGroup(barrierOnSoundName);
        barrierOffSound = new AudioHandlerSoundGroup(barrierOffSoundName);
        animator.Completed.Add(HandleClipCompleted);
    }

    private void HandleClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip.Name == turnOnLaserAnimationName) Play(loopLaserAnimationName);
        else if (clip.Name == turnOffLaserAnimationName) Object.SetActive(false);
    }

    private void Play(string name) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(name), 0);
}
