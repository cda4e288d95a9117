using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>Something that starts to grow and then pauses until it is clear who gets the control point.</summary>
public sealed class EnemyPreStructureScript : CheckpointPreStructureScript
{
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string startCaptureAnimation = "";
    [NameOf("clip")] public string completeCaptureAnimation = "";
    [NameOf("sound")] public string captureSoundName = "";

    private readonly AudioHandlerSoundGroup captureSound = new();

    public override void StartCapture()
    {
        captureSound.Play(Transform);
        animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(startCaptureAnimation), 0);
    }

    public override void StopCapture() => captureSound.Stop();

    protected override void OnCreate()
    {
        captureSound.SetSoundName(captureSoundName);
        animator.Completed.Add(OnClipCompleted);
    }

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip == SpriteCache.Instance.GetAnimation(startCaptureAnimation)) animator.Play(SpriteCache.Instance.GetAnimation(completeCaptureAnimation));
    }
}
