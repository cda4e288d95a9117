using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Heroes;

/// <summary>One exhaust: the smoke at the pipe, and the clouds that stay behind. It fades in and out.</summary>
public sealed class HeroTankSmokesScript : Component
{
    private const float FadeInDuration = 0.075f, FadeOutDuration = 0.2f;
    private const int NoTween = -1;

    private readonly List<Sprite> sprites = [];
    private readonly List<MultipleExplosionScript> particles = [];
    private readonly Action<float> setAlpha;
    private readonly Action vanish;
    private bool isVisible;
    private int alphaTweenId = NoTween;

    public HeroTankSmokesScript()
    {
        setAlpha = SetSpritesAlpha;
        vanish = () =>
        {
            if (!isVisible) Object.SetActive(false);
        };
    }

    public void Show(bool animate = true)
    {
        if (isVisible) return;
        isVisible = true;
        CancelFade();
        Object.SetActive(true);
        foreach (var emitter in particles) emitter.StartSpawn();
        if (animate) Fade(0, 1, FadeInDuration);
        else SetSpritesAlpha(1);
    }

    public void Hide(bool animate = true)
    {
        if (!isVisible) return;
        isVisible = false;
        CancelFade();
        foreach (var emitter in particles) emitter.StopSpawn();
        if (animate && Object.ActiveInScene) Fade(1, 0, FadeOutDuration).OnComplete(vanish);
        else Object.SetActive(false);
    }

    public Tween Fade(float from, float to, float duration)
    {
        SetSpritesAlpha(from);
        var fade = Tween.Value(Object, from, to, duration, setAlpha);
        alphaTweenId = fade;
        return fade;
    }

    public void SetSpritesAlpha(float alpha)
    {
        foreach (var sprite in sprites)
        {
            sprite.Object.SetActive(true);
            sprite.Alpha = alpha;
        }
    }

    protected override void OnCreate()
    {
        Object.GetAllInChildren(sprites, includeInactive: true);
        Object.GetAllInChildren(particles, includeInactive: true);
        isVisible = true;
        Hide(animate: false);
    }

    /// <summary>If the tank disappeared in the middle of a fade, the exhaust is switched off here.</summary>
    protected override void OnDisable()
    {
        if (!isVisible) Object.SetActive(false);
    }

    private void CancelFade()
    {
        if (alphaTweenId != NoTween) Work.Cancel(alphaTweenId);
        alphaTweenId = NoTween;
    }
}
