using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Plays its clips in turn.</summary>
public sealed class ShiftedAnimation
{
    [NameOf("clip")] public string[] animations = [];

    private Clip[] clips = [];
    private SpriteAnimator? animator;
    private int currentClipIndex = -1;

    public void Init(SpriteAnimator animator)
    {
        this.animator = animator;
        FindClips();
    }

    public void UpdateSkin(string postfix)
    {
        animations = Array.ConvertAll(animations, name => name + postfix);
        FindClips();
    }

    public void Play()
    {
        currentClipIndex = (currentClipIndex + 1) % clips.Length;
        animator!.Play(clips[currentClipIndex]);
    }

    /// <summary>The clip that was played last.</summary>
    public Clip GetCurrentClip() => clips[currentClipIndex];

    private void FindClips() => clips = Array.ConvertAll(animations, SpriteCache.Instance.GetAnimation);
}
