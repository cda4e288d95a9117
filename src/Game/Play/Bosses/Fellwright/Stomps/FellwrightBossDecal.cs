using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>
/// The ground bursts, and a crater stays for a while. Afterward, the whole object goes back to the pool, including any other components on
/// it.
/// </summary>
public sealed class FellwrightBossDecal : Component, Poolable
{
    /// <summary>In the order in which a series of hits gets weaker.</summary>
    public static readonly FellwrightBossDecalDamage[] damageDecalTypes =
        [FellwrightBossDecalDamage.High, FellwrightBossDecalDamage.Medium, FellwrightBossDecalDamage.Low];

    // One of these is picked at random each time.
    [NameOf("clip")] public string[] decalAnimations = [];
    [NameOf("clip")] public string[] rockAnimations = [];
    [NameOf("clip")] public string[] hitAnimations = [];

    /// <summary>The pictures of the crater, from the weakest hit to the strongest.</summary>
    [NameOf("sprite")] public string[] craterSprites = [];

    public SceneObject decalsParent = null!;
    public SceneObject rocksParent = null!;
    public SceneObject hitsParent = null!;

    /// <summary>The crater itself.</summary>
    public Sprite decal = null!;

    public AlphaTweenConfiguration decalAlphaConfiguration = new() { fadeFrom = 1, fadeTime = 0.35f, fadeDelay = 2.5f };

    private readonly List<SpriteAnimator> decals = [], rocks = [], hits = [];

    public void OnPooled() => SetShown(false);

    public void Explode(float x, float y, FellwrightBossDecalDamage level)
    {
        Transform.Place(new Vector3(x, y, 0));
        Transform.LocalScale = new Vector3(Rng.Value < 0.5f ? 1 : -1, 1, 1);
        SetShown(true);
        if (craterSprites.Length > 0) decal.SetSprite(SpriteCache.Instance.GetSprite(craterSprites[Math.Min((int)level, craterSprites.Length - 1)]));
        Play(decals, decalAnimations);
        Play(rocks, rockAnimations);
        Play(hits, hitAnimations);
        var c = decalAlphaConfiguration;
        Work.Cancel(decal.Object);
        decal.Alpha = GetAlpha(level);
        Tween.Alpha(decal.Object, c.fadeTo, c.fadeTime).Delay(c.fadeDelay).Ease(c.fadeTweenType).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
    }

    protected override void OnCreate()
    {
        decalsParent.GetAllInChildren(decals, includeInactive: true);
        rocksParent.GetAllInChildren(rocks, includeInactive: true);
        hitsParent.GetAllInChildren(hits, includeInactive: true);
        SetShown(false);
    }

    private static float GetAlpha(FellwrightBossDecalDamage level) => level switch
    {
        FellwrightBossDecalDamage.Low => 0.25f,
        FellwrightBossDecalDamage.Medium => 0.5f,
        _ => 1,
    };

    private static void Play(List<SpriteAnimator> animators, string[] names)
    {
        foreach (var animator in animators) animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(names.Random()!), 0);
    }

    private void SetShown(bool shown)
    {
        decal.Object.SetActive(shown);
        decalsParent.SetActive(shown);
        rocksParent.SetActive(shown);
        hitsParent.SetActive(shown);
    }
}
