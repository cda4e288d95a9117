using Quellmarch.Engine.Sprites;

namespace Quellmarch.Heroes;

/// <summary>A crack in the ground that lights up, goes dark and fades out.</summary>
public sealed class HeroMechaStompDecalScript : Component
{
    private const float GlowIn = 0.1f, GlowOut = 0.4f, CrackOut = 0.7f;

    public Sprite glow = null!;
    public Sprite crack = null!;

    private readonly Action onFaded;

    public HeroMechaStompDecalScript() => onFaded = () => PoolManager.ReturnToPoolOrDestroy(Object);

    protected override void OnEnable()
    {
        crack.Alpha = 1;
        glow.Alpha = 0;
        Tween.Alpha(glow.Object, 1, GlowIn);
        Tween.Alpha(glow.Object, 0, GlowOut).Delay(GlowIn);
        Tween.Alpha(crack.Object, 0, CrackOut).Delay(GlowIn + GlowOut).OnComplete(onFaded);
    }

    protected override void OnDisable()
    {
        Work.Cancel(glow.Object);
        Work.Cancel(crack.Object);
    }
}
