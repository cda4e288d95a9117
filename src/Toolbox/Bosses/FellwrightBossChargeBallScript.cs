using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>A ball of power that a battery sends to the boss. It returns to its pool when it arrives.</summary>
public sealed class FellwrightBossChargeBallScript : Component
{
    public Easing easeX = Easing.Linear;
    public Easing easeY = Easing.QuadOut;

    /// <summary>The visible child.</summary>
    public Transform projectile = null!;

    public Sprite sprite = null!;
    public ParticleSpawnerBehaviour? particleSpawner;

    /// <summary>Seconds.</summary>
    public float fadeInTime = 0.25f;

    public float particleAlpha = 0.75f;

    /// <summary>Positions are relative to the ball's parent, and times are in seconds.</summary>
    public void Init(float startX, float startY, float destinationX, float destinationY, float time)
    {
        Transform.LocalPosition = new Vector3(startX, startY, 0);
        projectile.LocalPosition = Vector3.Zero;
        if (particleSpawner != null) particleSpawner.Reset();
        Tween.MoveLocalX(Object, destinationX, time).Ease(easeX);
        Tween.MoveLocalY(projectile.Object, destinationY - startY, time).Ease(easeY);
        SetAlpha(0);
        Tween.Value(Object, 0, particleAlpha, fadeInTime, SetAlpha);
        Work.Call(Object, time, PoolManager.ReturnToPoolOrDestroy, Object);
    }

    private void SetAlpha(float alpha)
    {
        sprite.Alpha = alpha;
        if (particleSpawner != null) particleSpawner.SetParticlesAlpha(alpha);
    }
}
