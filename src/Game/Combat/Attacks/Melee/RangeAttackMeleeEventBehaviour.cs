using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Strikes when its clip says so, and takes as long as the clip.</summary>
public class RangeAttackMeleeEventBehaviour : RangeAttackBehaviour, Skinnable
{
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string attackClipName = "";

    /// <summary>The events that are blows; without names, all are.</summary>
    [NameOf("frame event")] public string[]? eventActionNames;

    protected Clip? clip;

    /// <summary>The blow comes later; now is the time for its sound.</summary>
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
