using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>The visible part of a tentacle, with its smaller tentacles and the water around them.</summary>
public sealed class PeripheralTentacleMonsterModel : Component
{
    [NameOf("clip"), EndAwaited]
    private const string Out = "stage_13_tentacle_main_tentacle_out", Sink = "stage_13_tentacle_main_tentacle_sink", Shot = "stage_13_tentacle_main_tentacle_shot",
        SmallOut = "stage_13_tentacle_small_tentacle_out", SmallSink = "stage_13_tentacle_small_tentacle_sink";

    [NameOf("clip")] private const string Idle = "stage_13_tentacle_main_tentacle_idle_loop", SmallIdle = "stage_13_tentacle_small_tentacle_idle";

    public SpriteAnimator animator = null!;

    /// <summary>There must be at least one.</summary>
    public SpriteAnimator[] smallTentacleAnimators = [];

    /// <summary>The disturbed water.</summary>
    public Sprite waterBase = null!;

    public MultipleExplosionScript outBubblesParticles = null!, waterBaseCirclesParticles = null!, sinkSparksParticles = null!,
        sinkSplashParticles = null!, outSplashParticles = null!;

    [NameOf("sound")]
    public string tentacleAppearSoundName = "SpecialTentacleAppearSound", tentacleHideSoundName = "SpecialTentacleHideSound",
        bubbleSoundName = "SpecialTentacleBubblesSound";

    private Clip outClip = null!, idleClip = null!, sinkClip = null!, shotClip = null!;
    private Clip smallOutClip = null!, smallIdleClip = null!, smallSinkClip = null!;
    private IAudiable appearSound = null!, hideSound = null!, bubbleSound = null!;
    private Action? onAnimationCompletedCallback;

    public void PlayHidden()
    {
        SetAlpha(animator, 0);
        waterBase.Alpha = 0;
        HideSmallTentacles();
        waterBaseCirclesParticles.StopSpawn();
    }

    public void ShowAlert(Action? onCompleted = null)
    {
        outBubblesParticles.StartSpawn();
        PlayHidden();
        onCompleted?.Invoke();
        bubbleSound.Play(Transform);
    }

    public void HideAlert(Action? onCompleted = null)
    {
        outBubblesParticles.StopSpawn();
        onCompleted?.Invoke();
    }

    public void ShowTentacle() => ShowTentacle(null);

    /// <summary>Calls back when the tentacle has risen.</summary>
    public void ShowTentacle(Action? onCompleted)
    {
        SetAlpha(animator, 1);
        animator.PlayFromFrame(outClip, 0);
        PlaySmallTentaclesClip(smallOutClip);
        FadeWater(1, outClip);
        Splash(outSplashParticles);
        outBubblesParticles.StopSpawn();
        onAnimationCompletedCallback = onCompleted;
        appearSound.Play(Transform);
    }

    public void HideTentacle() => HideTentacle(null);

    /// <summary>Calls back when the tentacle has sunk.</summary>
    public void HideTentacle(Action? onCompleted)
    {
        SetAlpha(animator, 1);
        animator.PlayFromFrame(sinkClip, 0);
        PlaySmallTentaclesClip(smallSinkClip);
        sinkSparksParticles.StartSpawn();
        waterBaseCirclesParticles.StopSpawn();
        FadeWater(0, sinkClip);
        onAnimationCompletedCallback = onCompleted;
        hideSound.Play(Transform);
    }

    public void PlaySmallTentaclesClip(Clip clip)
    {
        foreach (var small in smallTentacleAnimators)
        {
            SetAlpha(small, 1);
            small.PlayFromFrame(clip, 0);
        }
    }

    public void HideSmallTentacles()
    {
        foreach (var small in smallTentacleAnimators) SetAlpha(small, 0);
    }

    protected override void OnCreate()
    {
        var clips = SpriteCache.Instance;
        (outClip, idleClip, sinkClip, shotClip) = (clips.GetAnimation(Out), clips.GetAnimation(Idle), clips.GetAnimation(Sink), clips.GetAnimation(Shot));
        (smallOutClip, smallIdleClip, smallSinkClip) = (clips.GetAnimation(SmallOut), clips.GetAnimation(SmallIdle), clips.GetAnimation(SmallSink));
        appearSound = new AudioHandlerSoundGroup(tentacleAppearSoundName);
        hideSound = new AudioHandlerSoundGroup(tentacleHideSoundName);
        bubbleSound = new AudioHandlerSoundGroup(bubbleSoundName);
        animator.Completed.Add(HandleClipCompleted);
        animator.FrameEvent.Add(HandleFrameEvent);
        if (smallTentacleAnimators.Length > 0) smallTentacleAnimators[0].Completed.Add(HandleSmallClipCompleted); // the others play the same clips
        PlayHidden();
    }

    private void HandleClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip == outClip || clip == shotClip)
        {
            animator.Play(idleClip);
            waterBaseCirclesParticles.StartSpawn();
        }
        else if (clip == sinkClip) PlayHidden();
        RaiseAnimationCompletedEvent();
    }

    private void HandleFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (clip == sinkClip) Splash(sinkSplashParticles);
    }

    private void HandleSmallClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip == smallOutClip) PlaySmallTentaclesClip(smallIdleClip);
        else if (clip == smallSinkClip) HideSmallTentacles();
    }

    private void RaiseAnimationCompletedEvent()
    {
        var completed = onAnimationCompletedCallback;
        onAnimationCompletedCallback = null;
        completed?.Invoke();
    }

    private void Splash(MultipleExplosionScript emitter) => emitter.SpawnParticle(0, animator.Sprite!.FlipX);

    private void FadeWater(float to, Clip during)
    {
        Work.Cancel(waterBase.Object);
        Tween.Alpha(waterBase.Object, to, during.Frames.Length / during.FramesPerSecond);
    }

    private static void SetAlpha(SpriteAnimator animator, float alpha) => animator.Sprite!.Alpha = alpha;
}
