using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>
/// Each mouth spits once while the clip plays. The number in the event "fire" says which one. The damage in the settings is that of the
/// whole volley.
/// </summary>
public sealed class FellwrightFellswarmRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    private const string FireEvent = "fire";

    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string attackClipName = "";

    /// <summary>The mouths' positions: forward and up.</summary>
    public List<Vector2> offsets = [];

    /// <summary>Does nothing, because the clip's events fire the mouths.</summary>
    public override void FireTarget() { }

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        if (offsets.Count == 0 || !configuration.HasValue("damage")) return;
        damage.minDamage /= offsets.Count;
        damage.maxDamage /= offsets.Count;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animator.FrameEvent.Add(OnFrameEvent);
    }

    protected override void OnDestroy() => animator.FrameEvent.Remove(OnFrameEvent);

    /// <summary>With a shorter attack, the last mouths wouldn't get to fire.</summary>
    protected override void CustomConfigureDamageCooldown() => damageCooldown.cooldown = SpriteCache.Instance.GetAnimation(attackClipName).Duration;

    private void OnFrameEvent(SpriteAnimator from, Clip playing, int frame)
    {
        var shot = playing.Frames[frame];
        if (!IsActiveAndEnabled || !isActive || shot.EventInfo != FireEvent || shot.EventInt >= offsets.Count) return;
        fireCount++;
        FireProjectile(offsets[shot.EventInt]);
        sound?.Play(Transform);
        OnFireEvent();
    }
}
