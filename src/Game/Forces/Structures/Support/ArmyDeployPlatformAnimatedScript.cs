using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>Opens and lights up while a squad can be deployed.</summary>
public sealed class ArmyDeployPlatformAnimatedScript : ArmyDeployPlatformScript
{
    private const float FadeTime = 0.2f;

    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string deployPlatformOpenAnimationName = "", deployPlatformCloseAnimationName = "";
    [NameOf("clip")] public string closedLoopName = "army_deploy_structure_closed_loop";
    [NameOf("sound")] public string openSoundName = "";

    public Sprite platformLights = null!;

    private IAudiable openSound = null!;

    public override void TurnOn()
    {
        Play(deployPlatformOpenAnimationName);
        openSound.Play(Transform);
    }

    public override void TurnOff()
    {
        Play(deployPlatformCloseAnimationName);
        Work.Cancel(platformLights.Object);
        Tween.Alpha(platformLights.Object, 0, FadeTime).OnComplete(platformLights.Object.SetActive, false);
    }

    protected override void OnCreate()
    {
        openSound = new AudioHandlerSoundGroup(openSoundName);
        platformLights.Object.SetActive(false);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        animator.Completed.Add(HandleClipCompleted);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        platformLights.Object.SetActive(false);
        animator.Completed.Remove(HandleClipCompleted);
    }

    private void HandleClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name == deployPlatformCloseAnimationName) Play(closedLoopName);
        if (clip.Name != deployPlatformOpenAnimationName) return;
        Work.Cancel(platformLights.Object);
        platformLights.Alpha = 1;
        platformLights.Object.SetActive(true);
    }

    private void Play(string clip) => animator.Play(SpriteCache.Instance.GetAnimation(clip));
}
