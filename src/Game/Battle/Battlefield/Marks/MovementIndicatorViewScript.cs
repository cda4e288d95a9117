using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>Flashes at the place to which units were sent.</summary>
public sealed class MovementIndicatorViewScript : Component, Poolable
{
    private const float FadeSeconds = 0.25f;

    [NameOf("clip")] public string animationName = "rally_change";

    private readonly Accumulator visibleCooldown = new() { total = 0.75f };
    private SpriteAnimator? animator;
    private Sprite? sprite;
    private Clip? animationClip;
    private bool visible;
    private int tween;

    public void Show(Vector2 position)
    {
        visibleCooldown.Deplete();
        visible = true;
        Transform.Place(new Vector3(position, 0));
        animator!.PlayFromFrame(animationClip!, 0);
        sprite!.Alpha = 0;
        Fade(1);
    }

    public void Hide()
    {
        visible = false;
        Fade(0).OnComplete(ReturnToPoolOrDestroy);
    }

    public void ReturnToPoolOrDestroy() => PoolManager.ReturnToPoolOrDestroy(Object);

    public void OnPooled()
    {
        Work.Cancel(tween);
        visible = false;
        visibleCooldown.Deplete();
        sprite!.Alpha = 0;
    }

    protected override void OnCreate()
    {
        animator = Get<SpriteAnimator>();
        sprite = Get<Sprite>();
        animationClip = SpriteCache.Instance.GetAnimation(animationName);
    }

    protected override void OnLateFrame()
    {
        if (!visible) return;
        visibleCooldown.Increase(Time.Delta);
        if (visibleCooldown.IsFull()) Hide();
    }

    private Tween Fade(float alpha)
    {
        Work.Cancel(tween);
        var fade = Tween.Alpha(Object, alpha, FadeSeconds);
        tween = fade;
        return fade;
    }
}
