using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The horn that calls all clans, and the king who blows it. The horn is frozen, so he first holds it over a fire. If the scene has doors,
/// they can be opened for the clans that answer.
/// </summary>
public sealed class KingsHornScript : Component
{
    private const float IceMelts = .35f, IceIsGone = .8f; // shares of the time over the fire

    /// <summary>The king's sprite. Its parent is the king, whose actions are switched off during the film.</summary>
    public Sprite kingSprite = null!;
    public SpriteAnimator kingSpriteAnimator = null!;

    public Sprite2dCachedAnimationClip kingSpriteHoldHornAnimation = new("gaar_king_horn_hold");
    [EndAwaited] public Sprite2dCachedAnimationClip kingSpritePrepareHornAnimation = new("gaar_king_horn_prepare");
    [EndAwaited] public Sprite2dCachedAnimationClip kingSpriteHornAnimation = new("gaar_king_horn_blow");
    [EndAwaited] public Sprite2dCachedAnimationClip kingSpriteEndHornAnimation = new("gaar_king_horn_end");
    public Sprite2dCachedAnimationClip kingSpriteIdleAnimation = new("gaar_king_idle");

    /// <summary>What is drawn over the horn in his hand: ice, steam, and the sound waves.</summary>
    public SpriteAnimator hornSpriteAnimator = null!;
    public Sprite2dCachedAnimationClip hornFrozenAnimation = new("gaar_horn_frozen"), hornThawingAnimation = new("gaar_horn_thaw");
    public Sprite2dCachedAnimationClip hornBlowingAnimation = new("gaar_horn_blow"), hornIdleAnimation = new("gaar_horn_idle");

    /// <summary>
    /// He blows until the counter reaches this number. After the first time, the counter goes up by two each time, so 3 means two blows.
    /// </summary>
    public int hornLoops = 3;
    public int currrentHornLoops;

    public SpriteAnimator? doorAnimator1, doorAnimator2;
    [NameOf("clip")] public string doorOpenClip = "gaar_gate_door_open";

    /// <summary>The sounds of ice over the fire, of the horn itself, and of the clans that answer from behind the doors.</summary>
    [NameOf("sound")] public string thawSoundName = "KingsHornThawSound", hornSoundName = "KingsHornSound", answerSoundName = "ClansAnswerSound";

    private IAudiable thawSound = null!, hornSound = null!, answerSound = null!;
    private Clip? awaited;
    private int thawing;

    /// <summary>Raised when he has lowered the horn again.</summary>
    public Event EventHornBlown { get; } = new();

    /// <summary>He holds the horn over the fire for this many seconds.</summary>
    public void ThawHorn(float seconds)
    {
        Rest();
        kingSpriteAnimator.Play(kingSpriteHoldHornAnimation.AnimationClip);
        ShowHorn(hornFrozenAnimation);
        thawing = Work.Start(this, Thaw(seconds));
    }

    /// <summary>He turns around. If he came from the valley, he now faces it.</summary>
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
        Get<HealthBehaviour>()?.EventDeath.Add(_ => DropHorn());
    }

    private void DropHorn()
    {
        Work.Cancel(thawing);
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

    /// <summary>Stops his usual actions, such as fighting or scratching his beard.</summary>
    private void Rest()
    {
        if (kingSprite.Transform.Parent is not { Exists: true } king) return;
        king.Object.Get<DisableActionScript>()?.DisableObject();
        king.Object.Get<IdleBehaviour>()?.Enabled = false;
    }

    /// <summary>Shows the horn on the side that he is facing.</summary>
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
