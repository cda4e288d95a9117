using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A thinker under glass. His jar sinks into the floor and comes up again. Then it breaks, he dances, and a beam takes him home.</summary>
public sealed class Capsule : Component
{
    public enum Character
    {
        Professor = 0,
        Supreme = 1,
        Singer = 2,
        Visitor = 3,
    }

    private const string Captive = "Model/layer2"; // this layer is between the back and the front of the jar

    // Seconds.
    private const float BreakDelay = 1, DanceTime = 4, BeamDelay = 1;

    public Character selectedChar;
    [NameOf("sound")] public string breakSoundName = "PeripheralBossCapsuleBreaking", upDownSoundName = "PeripheralBossCapsuleUpDown";

    private Sprite2dSpriteAnimatorByLayers animator = null!;
    private Clip hideClip = null!, hiddenClip = null!, showClip = null!, breakClip = null!, danceClip = null!, abductionClip = null!;
    private IAudiable breakSound = null!, upDownSound = null!;

    private int next; // the next step that follows by itself, unless someone moves the jar

    /// <summary>Raised when the prisoner is beamed away.</summary>
    public Event<Capsule> EventTeleportOut { get; } = new();

    public void Hide() => Move(hideClip);

    public void Show() => Move(showClip);

    protected override void OnCreate()
    {
        animator = GetInChildren<Sprite2dSpriteAnimatorByLayers>()!;
        animator.Completed.Add(OnClipCompleted);
        (breakSound, upDownSound) = (new AudioHandlerSoundGroup(breakSoundName), new AudioHandlerSoundGroup(upDownSoundName));
        (hideClip, hiddenClip, showClip) = (Find("down"), Find("hidden"), Find("up"));
        (breakClip, danceClip, abductionClip) = (Find("free"), Find("dance"), Find("abduct"));
        animator.Play(Find("idle"));
    }

    private Clip Find(string action)
    {
        var who = selectedChar switch
        {
            Character.Supreme => "supreme_thinker",
            Character.Singer => "singer",
            Character.Visitor => "visitor",
            _ => "professor",
        };
        return SpriteCache.Instance.GetAnimation($"captured_smart_aliens_{action}_{who}");
    }

    private void Move(Clip clip)
    {
        Work.Cancel(next);
        animator.Play(clip);
        upDownSound.Play(Transform);
    }

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip == hideClip) animator.Play(hiddenClip);
        else if (clip == showClip) next = Work.Call(this, BreakDelay, Break);
        else if (clip == breakClip)
        {
            animator.Play(danceClip);
            next = Work.Call(this, DanceTime, () => animator.Play(abductionClip));
        }
        else if (clip == abductionClip) BeamOut();
    }

    private void Break()
    {
        animator.Play(breakClip);
        breakSound.Play(Transform);
    }

    private void BeamOut()
    {
        var captive = Object.Child(Captive)!;
        var beam = UniqueGameObjects.GetWorld()!.EffectsController!.CreateTeleport();
        beam.EventTeleportEffectSwitch.Add(TeleportEffectScript.HideTarget);
        beam.TeleportOut(captive, BeamDelay);
        EventTeleportOut.Raise(this);
    }
}
