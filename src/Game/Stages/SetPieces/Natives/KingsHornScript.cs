using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The horn that calls all clans, on the king who blows it. It comes out of the cold, so he first holds it over a fire. Where there are doors,
/// they can be opened for whoever answers.
/// </summary>
public sealed class KingsHornScript : Component
{
    private const float IceMelts = .35f, IceIsGone = .8f; // of the time over the fire

    /// <summary>Its parent is the king, who has nothing else to do meanwhile.</summary>
    public Sprite kingSprite = null!;
    public SpriteAnimator kingSpriteAnimator = null!;

    public Sprite2dCachedAnimationClip kingSpriteHoldHornAnimation = new("gaar_king_horn_hold");
    [EndAwaited] public Sprite2dCachedAnimationClip kingSpritePrepareHornAnimation = new("gaar_king_horn_prepare");
    [EndAwaited] public Sprite2dCachedAnimationClip kingSpriteHornAnimation = new("gaar_king_horn_blow");
    [EndAwaited] public Sprite2dCachedAnimationClip kingSpriteEndHornAnimation = new("gaar_king_horn_end");
    public Sprite2dCachedAnimationClip kingSpriteIdleAnimation = new("gaar_king_idle");

    /// <summary>What lies on the horn in his hand: ice, steam, and the sound.</summary>
    public SpriteAnimator hornSpriteAnimator = null!;
    public Sprite2dCachedAnimationClip hornFrozenAnimation = new("gaar_horn_frozen"), hornThawingAnimation = new("gaar_horn_thaw");
    public Sprite2dCachedAnimationClip hornBlowingAnimation = new("gaar_horn_blow"), hornIdleAnimation = new("gaar_horn_idle");

    /// <summary>He blows until the counter has come so far. It goes up twice for each further time: 3 are two blows.</summary>
    public int hornLoops = 3;
    public int currrentHornLoops;

    public SpriteAnimator? doorAnimator1, doorAnimator2;
    [NameOf("clip")] public string doorOpenClip = "gaar_gate_door_open";

    /// <summary>Ice over the fire, the horn itself, and those who answer from behind the doors.</summary>
    [NameOf("sound")] public string thawSoundName = "KingsHornThawSound", hornSoundName = "KingsHornSound", answerSoundName = "ClansAnswerSound";

    private IAudiable thawSound = null!, hornSound = null!, answerSound = null!; // from its creation on
    private Clip? awaited;
    private int thawing;

    /// <summary>He has lowered it again.</summary>
    public Event EventHornBlown { get; } = new();

    /// <summary>He holds it over the fire for so many seconds.</summary>
    public void ThawHorn(float seconds)
    {
        Rest();
        kingSpriteAnimator.Play(kingSpriteHoldHornAnimation.AnimationClip);
        ShowHorn(hornFrozenAnimation);
        thawing = Work.Start(this, Thaw(seconds));
    }

    /// <summary>He turns round: to the valley, if he has come from there.</summary>
    public void PrepareKingForHorn()
    {
        Rest();
        kingSprite.FlipX = !kingSprite.FlipX;
    }

    public void BlowHorn()
    {
        Work.Cancel(thawing);
        currrentHornLoops = 0;
        PlayAndWait(kingSpritePrepareHornAnimation);
        ShowHorn(hornBlowingAnimation);
        hornSound.Play(Transform);
    }

    public void OpenDoors()
    {
        foreach (var door in (ReadOnlySpan<SpriteAnimator?>)[doorAnimator1, doorAnimator2])
            if (door != null) door.PlayFromFrame(SpriteCache.Instance.GetAnimation(doorOpenClip), 0);
        answerSound.Play(Transform);
    }

    protected override void OnCreate()
    {
        thawSound = new AudioHandlerSoundGroup(thawSoundName);
        hornSound = new AudioHandlerSoundGroup(hornSoundName);
        answerSound = new AudioHandlerSoundGroup(answerSoundName);
        kingSpriteAnimator.Completed.Add(OnKingAnimationCompleted);
        hornSpriteAnimator.Object.SetActive(false);
    }

    private IEnumerator<Wait> Thaw(float seconds)
    {
        yield return Wait.Seconds(seconds * IceMelts);
        ShowHorn(hornThawingAnimation);
        thawSound.Play(Transform);
        yield return Wait.Seconds(seconds * (IceIsGone - IceMelts));
        ShowHorn(hornIdleAnimation);
    }

    private void OnKingAnimationCompleted(SpriteAnimator king, Clip clip)
    {
        if (clip != awaited) return;
        awaited = null;
        if (clip == kingSpritePrepareHornAnimation.AnimationClip) PlayAndWait(kingSpriteHornAnimation);
        else if (clip == kingSpriteHornAnimation.AnimationClip) BlowAgain();
        else Finish();
    }

    private void BlowAgain()
    {
        currrentHornLoops++;
        if (currrentHornLoops < hornLoops)
        {
            PlayAndWait(kingSpriteHornAnimation);
            currrentHornLoops++;
        }
        else PlayAndWait(kingSpriteEndHornAnimation);
    }

    private void Finish()
    {
        kingSpriteAnimator.Play(kingSpriteIdleAnimation.AnimationClip);
        ShowHorn(hornIdleAnimation);
        EventHornBlown.Raise();
    }

    private void PlayAndWait(Sprite2dCachedAnimationClip clip)
    {
        awaited = clip.AnimationClip;
        kingSpriteAnimator.PlayFromFrame(awaited, 0);
    }

    /// <summary>He neither fights nor scratches his beard meanwhile.</summary>
    private void Rest()
    {
        if (kingSprite.Transform.Parent is var king && king == null) return;
        if (king.Object.Get<DisableActionScript>() is var disable && disable != null) disable.DisableObject();
        if (king.Object.Get<IdleBehaviour>() is var idle && idle != null) idle.Enabled = false;
    }

    /// <summary>On the side to which he looks.</summary>
    private void ShowHorn(Sprite2dCachedAnimationClip clip)
    {
        var horn = hornSpriteAnimator.Object;
        var place = horn.Transform.LocalPosition;
        horn.Transform.LocalPosition = place with { X = MathF.Abs(place.X) * (kingSprite.FlipX ? -1 : 1) };
        hornSpriteAnimator.Sprite!.FlipX = kingSprite.FlipX;
        horn.SetActive(true);
        hornSpriteAnimator.Play(clip.AnimationClip);
    }
}
