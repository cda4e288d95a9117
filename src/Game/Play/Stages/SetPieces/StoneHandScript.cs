using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>A stone hand in the ice. The longer it is guarded, the warmer it gets, and in the end it helps.</summary>
public sealed class StoneHandScript : Component
{
    [NameOf("clip")] private const string Idle = "stone_hand_idle", Stirring = "stone_hand_finger", Opening = "stone_hand_open";
    [NameOf("clip")] private const string IdleOpen = "stone_hand_open_idle", Fist = "stone_hand_fist", Waving = "stone_hand_wave";
    [NameOf("clip")] private static readonly string[] steams = ["stone_hand_steam_1", "stone_hand_steam_2", "stone_hand_steam_3"];

    private const float FistRange = 400;

    public SpriteAnimator animator = null!;

    /// <summary>Switched off until someone has warmed the hand.</summary>
    public SceneObject steam = null!;

    /// <summary>When the fist comes down.</summary>
    public ShakeCameraParameters shakeParameters;

    private string next = Idle;

    /// <summary>Only moves the little finger. Was there something?</summary>
    public void Stir() => Play(Stirring, next);

    public void Open() => Play(Opening, IdleOpen);

    /// <summary>The warmth goes from 1 to 3.</summary>
    public void Warm(int warmth)
    {
        steam.SetActive(true);
        steam.Get<SpriteAnimator>()!.Play(SpriteCache.Instance.GetAnimation(steams[Math.Clamp(warmth, 1, steams.Length) - 1]));
    }

    /// <summary>Flattens the Raad nearby, and then waves.</summary>
    public void Strike() => Play(Fist, Waving);

    protected override void OnCreate()
    {
        animator.FrameEvent.Add(OnFrameEvent);
        animator.Completed.Add(OnCompleted);
    }

    protected override void OnDestroy()
    {
        animator.FrameEvent.Remove(OnFrameEvent);
        animator.Completed.Remove(OnCompleted);
    }

    private void OnFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (clip.Name != Fist) return;
        GenericLogic.InstakillNearbyUnits([Players.PLAYER_1], Transform.Position.ToVector2(), FistRange);
        shakeParameters.Shake(Transform.Position);
    }

    private void OnCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip.Name is Stirring or Opening or Fist) animator.Play(SpriteCache.Instance.GetAnimation(next));
    }

    private void Play(string clip, string then)
    {
        next = then;
        animator.Play(SpriteCache.Instance.GetAnimation(clip));
    }
}
