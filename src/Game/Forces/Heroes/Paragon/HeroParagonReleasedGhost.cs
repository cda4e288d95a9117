using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Heroes;

/// <summary>Flies out of the hero and disappears. It doesn't hurt anyone: the ghosts that do come later.</summary>
public sealed class HeroParagonReleasedGhost : Component
{
    private const float StartScale = 0.65f;

    public Sprite sprite = null!;

    /// <summary>Stays behind it for a moment.</summary>
    public ProjectileParticleConfiguration shine = new();

    private readonly Action leaveShine;

    public HeroParagonReleasedGhost() => leaveShine = LeaveShine;

    public void Leave(Vector2 from, Vector2 to)
    {
        Transform.Place(from.ToVector3());
        sprite.FlipX = to.X < from.X;
        sprite.Alpha = 1;
        Tween.MoveX(Object, to.X, 0.65f).Ease(Easing.CircOut);
        Tween.MoveY(Object, to.Y, 0.65f).Ease(Easing.CircOut);
        Tween.Scale(Object, Vector3.One, 0.26f).From(new Vector3(StartScale, StartScale, 1)).On(sprite).Ease(Easing.CubicOut);
        Tween.Alpha(Object, 0, 0.22f).Delay(0.33f).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
        Work.Call(Object, 0.1f, leaveShine);
    }

    private void LeaveShine()
    {
        var left = ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 }, Vector3.UnitX, shine, 1);
        if (left != null) left.sprite!.FlipX = sprite.FlipX;
    }
}
