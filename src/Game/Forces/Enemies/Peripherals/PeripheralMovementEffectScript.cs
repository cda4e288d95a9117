using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

public sealed class PeripheralMovementEffectConfiguration
{
    /// <summary>Relative to the unit.</summary>
    public Vector3 offset;

    public UnitSize size;
}

/// <summary>The electricity under a Peripheral unit. It becomes a streak while a speed line pushes the unit.</summary>
public class PeripheralMovementEffectScript : Component
{
    // For small, medium and large units.
    private static readonly string[] animations =
        ["peripherals_walk_electricity_small", "peripherals_walk_electricity_medium", "peripherals_walk_electricity_big"];
    private static readonly string[] boostsAnimations =
        ["peripherals_speedline_boost_little_under", "peripherals_speedline_boost_big_under", "peripherals_speedline_boost_big_under"];

    private SpriteAnimator? animator;
    private Clip? animationClip;
    private Clip? speedlineClip;

    public virtual void Configure(SceneObject parent, PeripheralMovementEffectConfiguration configuration)
    {
        Transform.SetParent(parent.Transform);
        Transform.LocalPosition = configuration.offset;
        animationClip = SpriteCache.Instance.GetAnimation(GetAnimationForSize(configuration.size));
        speedlineClip = SpriteCache.Instance.GetAnimation(GetSpeedLineAnimationForSize(configuration.size));
        SetBoost(false);
    }

    public virtual string GetAnimationForSize(UnitSize size) => animations[GetIndex(size)];

    public virtual string GetSpeedLineAnimationForSize(UnitSize size) => boostsAnimations[GetIndex(size)];

    public void SetBoost(bool enabled)
    {
        var clip = enabled ? speedlineClip : animationClip;
        if (animator != null && clip != null) animator.Play(clip);
    }

    protected override void OnCreate() => animator = Get<SpriteAnimator>();

    private static int GetIndex(UnitSize size) => size switch
    {
        UnitSize.Medium => 1,
        UnitSize.Big or UnitSize.Huge => 2,
        _ => 0,
    };
}
