using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>Changes to a different clip when the structure is fully grown, and shows the parts that need something to stand on.</summary>
public sealed class CheckpointFellwrightOnBornScript : Component
{
    public SpriteAnimator animator = null!;
    [NameOf("clip"), EndAwaited] public string growAnimation = "";
    [NameOf("clip")] public string animationToPlayOnBorn = "";

    /// <summary>Invisible until then.</summary>
    public List<Sprite> parts = [];

    protected override void OnEnable()
    {
        foreach (var part in parts) part.Enabled = false;
    }

    protected override void OnStart() => animator.Completed.Add(OnClipCompleted);

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip != SpriteCache.Instance.GetAnimation(growAnimation)) return;
        animator.Play(SpriteCache.Instance.GetAnimation(animationToPlayOnBorn));
        foreach (var part in parts) part.Enabled = true;
    }
}
