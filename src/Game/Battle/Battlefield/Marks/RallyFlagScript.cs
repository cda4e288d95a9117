using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>A flag at a squad's destination.</summary>
[Requires(typeof(SpriteAnimator))]
[Requires(typeof(Sprite))]
public sealed class RallyFlagScript : Component, Poolable
{
    private const float ShowSeconds = 1.25f;
    private const float HideSeconds = 0.35f;

    [NameOf("clip")] public string animationName = "rally_change";

    private Clip clip = null!;
    private SpriteAnimator animator = null!;
    private Sprite sprite = null!;

    /// <summary>False as soon as it begins to disappear.</summary>
    public bool IsShown { get; private set; }

    /// <summary>With looping, the flag stays until it is hidden; otherwise it fades automatically.</summary>
    public void Show(Vector2 place, bool looping)
    {
        IsShown = true;
        Transform.Place(new Vector3(place, Transform.Position.Z));
        animator.Play(clip);
        Work.Cancel(Object);
        sprite.SetAlpha(1);
        if (!looping) Fade(ShowSeconds);
    }

    public void Hide()
    {
        if (!IsShown) return;
        IsShown = false;
        Work.Cancel(Object);
        Fade(HideSeconds);
    }

    public void OnPooled() => End();

    protected override void OnCreate()
    {
        clip = SpriteCache.Instance.GetAnimation(animationName);
        animator = Get<SpriteAnimator>()!;
        sprite = Get<Sprite>()!;
        sprite.SetAlpha(0);
    }

    private void Fade(float seconds) => Tween.Alpha(Object, 0, seconds).OnComplete(End);

    private void End()
    {
        IsShown = false;
        sprite.SetAlpha(0);
        animator.Stop();
    }
}
