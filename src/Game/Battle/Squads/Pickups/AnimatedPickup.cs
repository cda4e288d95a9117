using Quellmarch.Engine.Sprites;

namespace Quellmarch.Squads;

/// <summary>The animations of a pickup: how it waits and how it is collected. At the end, its object returns to the pool.</summary>
public interface AnimatedPickup : IEngineObject
{
    void StartPickAnimation();
    void StartIdleAnimation();
}

/// <summary>A floating token.</summary>
public sealed class CommandPointsAnimatedPickup : Component, AnimatedPickup
{
    private const float LowestHeight = 2, Hover = 3, Rise = 20;
    private const float Duration = 0.8f; // seconds

    public Sprite unitSprite = null!;

    /// <summary>How high above the ground its top is.</summary>
    public float Height => LowestHeight + Hover + unitSprite.LocalBounds.Max.Y;

    public void StartIdleAnimation()
    {
        Work.Cancel(unitSprite.Object);
        unitSprite.Alpha = 1;
        unitSprite.Transform.LocalPosition = new Vector3(0, LowestHeight, 0);
        Tween.MoveLocalY(unitSprite.Object, LowestHeight + Hover, Duration).Ease(Easing.QuadInOut).PingPong();
    }

    public void StartPickAnimation()
    {
        Work.Cancel(unitSprite.Object);
        Tween.MoveLocalY(unitSprite.Object, unitSprite.Transform.LocalPosition.Y + Rise, Duration).Ease(Easing.QuadInOut);
        Tween.Alpha(unitSprite.Object, 0, Duration).From(1).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
    }
}

/// <summary>Crystals that rise from the ground and turn gray.</summary>
public sealed class EnergyPickupCustomCaptureAnimation : Component, AnimatedPickup
{
    private const float Rise = 20;
    private const float Duration = 0.8f; // seconds

    /// <summary>Contains the crystals.</summary>
    public SceneObject rocks = null!;

    public Sprite decalA = null!;
    public Sprite decalB = null!;

    private readonly List<Sprite> sprites = []; // all of them, with the decals at the end

    public void StartIdleAnimation()
    {
        sprites.Clear();
        rocks.GetAllInChildren(sprites);
        sprites.AddRange([decalA, decalB]);
        foreach (var sprite in sprites) sprite.Alpha = 1;
        rocks.Transform.LocalPosition = default;
    }

    public void StartPickAnimation()
    {
        foreach (var sprite in sprites) Tween.Alpha(sprite.Object, 0, Duration).From(1);
        Tween.MoveLocalY(rocks, Rise, Duration).Ease(Easing.QuadInOut).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
    }
}
