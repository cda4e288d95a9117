using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>Makes the gun of a laser tower glow while it fires. Each picture of the gun has a matching picture of the glow.</summary>
public sealed class LaserTowerGlowBehaviour : Component
{
    public RotationTrackingBehaviour rotationTracking = null!;
    public RangeAttackLaserGunBehaviour? rangeAttack;
    public Sprite sprite = null!;
    public Sprite gunSprite = null!;
    [NameOf("clip")] public string glowAnimationClipName = "";

    private Clip? glowAnimationClip;

    protected override void OnEnable() => glowAnimationClip = SpriteCache.Instance.GetAnimation(glowAnimationClipName);

    protected override void OnDisable() => glowAnimationClip = null;

    protected override void OnPhysicsStep()
    {
        sprite.Visible = rangeAttack != null && rangeAttack.Enabled && rangeAttack.IsFiring();
        if (!sprite.Visible) return;
        var frame = rotationTracking.GetFrameForAngle(rotationTracking.GetAngleForFrame());
        sprite.FlipX = gunSprite.FlipX;
        sprite.SetSprite(glowAnimationClip!.Frames[frame].Sprite);
    }
}
