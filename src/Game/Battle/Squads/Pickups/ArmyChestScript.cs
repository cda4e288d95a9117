using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Squads;

/// <summary>A chest that floats until it is captured. Then it opens, reports that its reward is due, and fades.</summary>
public class ArmyChestScript : Component
{
    private const string OpeningClip = "army_chest_captured";
    private const float LandingTime = 0.06f, DecalFadeTime = 0.25f; // seconds

    /// <summary>The height at which it floats.</summary>
    public float tweenY = 6;

    // In seconds.
    public float tweenDuration = 1;
    public float fadeOutTime = 1;

    private CapturableScript capturable = null!;
    private SceneObject chest = null!, chestLight = null!, decal = null!;
    private SpriteAnimator chestAnimator = null!;
    private Clip chestCapturedAnimationClip = null!;
    private Vector3 chestStartPosition;

    public Event<ArmyChestScript> EventChestReward { get; } = new();

    /// <summary>The object that the teleport effect shows when the chest arrives.</summary>
    public virtual SceneObject GetTeleportObject() => chest;

    /// <summary>Closes the chest and makes it available.</summary>
    public void Init()
    {
        capturable.ReleaseCapture();
        chestAnimator.StopAndRewind();
        chest.Transform.LocalPosition = chestStartPosition;
        foreach (var part in (ReadOnlySpan<SceneObject>)[chest, chestLight, decal])
        {
            Work.Cancel(part);
            part.Get<Sprite>()!.Alpha = 1;
        }
        StopAnimation();
        StartAnimation();
    }

    public virtual void StartAnimation()
    {
        decal.SetActive(true);
        chestLight.SetActive(true);
        capturable.SetCapturable(true);
        Tween.Alpha(decal, 1, DecalFadeTime);
        Tween.MoveLocalY(chest, tweenY, tweenDuration).Ease(Easing.QuadInOut).PingPong();
    }

    public virtual void StopAnimation()
    {
        Work.Cancel(decal);
        Work.Cancel(chest);
    }

    protected virtual void OnEventChestReward() => EventChestReward.Raise(this);

    protected override void OnCreate()
    {
        (chest, chestLight, decal) = (Object.Child("Chest")!, Object.Child("Light")!, Object.Child("Decal")!);
        chestStartPosition = chest.Transform.LocalPosition;
        chestAnimator = chest.Get<SpriteAnimator>()!;
        chestCapturedAnimationClip = SpriteCache.Instance.GetAnimation(OpeningClip);
        chestAnimator.FrameEvent.Add(OnFrameEvent);
        chestAnimator.Completed.Add(OnCompleted);
        capturable = Get<CapturableScript>()!;
        capturable.EventOnCaptured.Add(OnCaptured);
    }

    protected override void OnEnable() => Init();

    private void OnCaptured(CapturableScript captured)
    {
        capturable.SetCapturable(false); // until the chest has faded
        StopAnimation();
        Tween.MoveLocalY(chest, chestStartPosition.Y, LandingTime);
        chestAnimator.PlayFromFrame(chestCapturedAnimationClip, 0);
    }

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (clip == chestCapturedAnimationClip) OnEventChestReward();
    }

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip != chestCapturedAnimationClip) return;
        Tween.Alpha(chestLight, 0, fadeOutTime);
        Tween.Alpha(decal, 0, fadeOutTime);
        Tween.Alpha(chest, 0, fadeOutTime).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
    }
}
