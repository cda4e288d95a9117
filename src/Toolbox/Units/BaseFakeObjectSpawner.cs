using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Shows the arrival of an object, which then replaces this one.</summary>
public class BaseFakeObjectSpawner : Component, Poolable
{
    public Template template = null!;

    /// <summary>The clip of the arrival, played by a different component.</summary>
    [NameOf("clip")] public string ClipName = "";

    /// <summary>The offset of the real object, for a picture that faces left.</summary>
    public Vector3 offset;

    private Sprite? sprite;
    private SpriteAnimator? animator;

    public Clip? Clip { get; private set; }

    public void OnPooled()
    {
        if (sprite != null) sprite.FlipX = false;
    }

    protected override void OnCreate() => (sprite, animator) = (Get<Sprite>(), Get<SpriteAnimator>());

    protected override void OnEnable()
    {
        Clip = SpriteCache.Instance.GetAnimation(ClipName);
        if (animator != null) animator.Completed.Add(OnAnimationEnd);
    }

    protected override void OnDisable()
    {
        if (animator != null) animator.Completed.Remove(OnAnimationEnd);
    }

    protected virtual void OnAnimationEnd(SpriteAnimator animator, Clip clip)
    {
        if (clip == Clip) Work.Start(this, SpawnRealHand());
    }

    protected virtual IEnumerator<Wait> SpawnRealHand()
    {
        yield return Wait.Frame;
        var real = PoolManager.Spawn(template);
        if (real != null)
        {
            var isFlipped = sprite != null && sprite.FlipX;
            var place = Transform.Position;
            real.Transform.Place(new Vector3(place.X + (isFlipped ? offset.X : -offset.X), place.Y + offset.Y, 0));
            var itsSprite = real.Get<Sprite>();
            if (itsSprite != null) itsSprite.FlipX = isFlipped;
        }
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
