using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>A door that opens for each unit that comes out, and closes behind it.</summary>
public class SpawnerStructureBarracks : SpawnerStructure, Stuneable
{
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string animationOpenClip = "", animationCloseClip = "";

    /// <summary>Plays while the door is shut. Empty if another script sees to that.</summary>
    [NameOf("clip")] public string animationIdleClip = "";

    public override void Open() => animator.Play(SpriteCache.Instance.GetAnimation(animationOpenClip));

    public override void Close() => animator.Play(SpriteCache.Instance.GetAnimation(animationCloseClip));

    public override bool IsOpening() => animator.IsPlaying(animationOpenClip);

    public override bool IsClosing() => animator.IsPlaying(animationCloseClip);

    public override void Spawn(SceneObject unit) { }

    public void Stun() => animator.Pause();

    public void RemoveStun() => animator.Resume();

    protected override void OnCreate() => animator.Completed.Add((_, clip) =>
    {
        if (animationIdleClip.Length > 0 && clip.Name == animationCloseClip) animator.Play(SpriteCache.Instance.GetAnimation(animationIdleClip));
    });
}
