using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>Changes to a different clip when the structure is fully grown.</summary>
public class CheckpointFellwrightOnBornScript : Component
{
    public SpriteAnimator animator = null!;
    [NameOf("clip"), EndAwaited] public string growAnimation = "";
    [NameOf("clip")] public string animationToPlayOnBorn = "";

    protected override void OnStart() => animator.Completed.Add(OnClipCompleted);

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip == SpriteCache.Instance.GetAnimation(growAnimation)) animator.Play(SpriteCache.Instance.GetAnimation(animationToPlayOnBorn));
    }
}
