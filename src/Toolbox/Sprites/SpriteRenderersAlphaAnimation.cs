using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Lets all sprites below an object pulse together. Each such component begins at a random moment.</summary>
public sealed class SpriteRenderersAlphaAnimation : Component
{
    public SceneObject spriteContainer = null!;
    public float minAlpha = 0.5f;

    /// <summary>From <see cref="minAlpha"/> to fully visible, in seconds.</summary>
    public float animationTime = 0.5f;

    public Easing animationEase = Easing.QuadOut;

    private readonly List<Sprite> sprites = [];

    protected override void OnCreate() => spriteContainer.GetAllInChildren(sprites, includeInactive: true);

    protected override void OnStart() => Tween.Value(Object, minAlpha, 1, animationTime, SetAlpha)
        .Delay(Rng.Value * 2 * animationTime).Ease(animationEase).PingPong();

    private void SetAlpha(float alpha)
    {
        foreach (var sprite in sprites) sprite.Alpha = alpha;
    }
}
