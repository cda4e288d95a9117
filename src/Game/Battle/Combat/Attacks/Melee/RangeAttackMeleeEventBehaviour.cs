using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Hits at the events of its clip. The attack lasts as long as the clip.</summary>
public class RangeAttackMeleeEventBehaviour : RangeAttackBehaviour, Skinnable
{
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string attackClipName = "";

    /// <summary>The events that trigger a hit. If this is empty, all of them do.</summary>
    [NameOf("frame event")] public string[]? eventActionNames;

    protected Clip? clip;

    /// <summary>A unit that was sent against somebody nearby hits no building on the way. It still defends itself.</summary>
    public override void FindClosestTarget(Range range, Vector2 rangeCenter)
    {
        base.FindClosestTarget(range, rangeCenter);
        if (GetTarget() is not { targetType: TargetType.Structure } building || targetable == null || building == targetable.ManualTargetMove) return;
        if (targetable.ChaseTargetAction is not ChaseTargetActionScriptMeleeUnits chase) return;
        var chosen = chase.FindChosenTarget();
        if (chosen == null || chosen == building) return;
        var usual = searcherParams.targetType;
        searcherParams.targetType = TargetType.Unit;
        base.FindClosestTarget(range, rangeCenter);
        searcherParams.targetType = usual;
    }

    /// <summary>The hit comes later, at the event of the clip; the sound is played now.</summary>
    public override bool Fire() => true;

    public void UpdateSkin(string postfix)
    {
        if (attackClipName.Length == 0) return;
        attackClipName += postfix;
        clip = SpriteCache.Instance.GetAnimation(attackClipName);
    }

    protected virtual bool IsEventClip(Clip clip) => clip == this.clip;

    protected override void OnCreate()
    {
        base.OnCreate();
        FindClip();
        animator.FrameEvent.Add(OnFrameEvent);
    }

    protected override void OnDestroy() => animator.FrameEvent.Remove(OnFrameEvent);

    protected override void CustomConfigureDamageCooldown()
    {
        FindClip();
        if (clip != null) damageCooldown.cooldown = clip.Duration;
    }

    private void FindClip()
    {
        if (clip == null && attackClipName.Length > 0) clip = SpriteCache.Instance.GetAnimation(attackClipName);
    }

    private void OnFrameEvent(SpriteAnimator from, Clip playing, int frame)
    {
        if (IsActiveAndEnabled && isActive && from == animator && IsEventClip(playing) && IsEventAction(playing, frame)) DoDamage();
    }

    private bool IsEventAction(Clip playing, int frame) =>
        eventActionNames is not { Length: > 0 } || Array.IndexOf(eventActionNames, playing.Frames[frame].EventInfo) >= 0;
}
