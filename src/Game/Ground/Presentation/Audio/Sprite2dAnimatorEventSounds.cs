using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Plays sounds at its object when the animation reaches frames with events.</summary>
public sealed class Sprite2dAnimatorEventSounds : Component
{
    public SpriteAnimator animator = null!;
    public Sprite2dAnimatorEventSoundsAsset eventSoundsAsset = null!;

    private readonly List<Sprite2dAnimationEventSound> sounds = [];

    protected override void OnCreate()
    {
        animator.FrameEvent.Add(OnFrameEvent);
        foreach (var configured in eventSoundsAsset.configuredSounds) sounds.Add(new Sprite2dAnimationEventSound(configured));
    }

    private void OnFrameEvent(SpriteAnimator which, Clip clip, int frame)
    {
        foreach (var sound in sounds) sound.Play(clip.Name, clip.Frames[frame].EventInfo, Transform);
    }

    private sealed class Sprite2dAnimationEventSound(Sprite2dAnimationEventSoundsAsset soundDataAsset)
    {
        private readonly AudioHandlerSoundGroup sound = new();

        public void Play(string animationName, string eventName, Transform transform)
        {
            if (!soundDataAsset.IsFrame(animationName, eventName)) return;
            sound.SetSoundName(soundDataAsset.soundName);
            sound.Play(transform);
        }
    }
}
