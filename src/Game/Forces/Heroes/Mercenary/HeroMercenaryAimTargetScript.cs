using Quellmarch.Army;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Aims the long rifle, always with a laser. While he is visible, he leaves enemies nearby to his short gun. While he is invisible, he aims
/// faster.
/// </summary>
public sealed class HeroMercenaryAimTargetScript : ArmySniperAimTargetScript
{
    public Template? sightInvisibleTemplate;
    public Template? laserSightInvisibleTemplate;
    public HeroMercenaryShortRangeAttackBehaviour shortRangeAttack = null!;

    private bool invisible;
    private float visibleAimTime = 1, invisibleAimTime = 1;

    protected override bool ShowsLaser => true;

    protected override Template? SightTemplate => invisible && !IsInstakillEnabled ? sightInvisibleTemplate : base.SightTemplate;

    protected override Template? LaserSightTemplate => invisible ? laserSightInvisibleTemplate : base.LaserSightTemplate;

    protected override bool HasFoundTarget =>
        base.HasFoundTarget && (invisible || !IsAnybodyNear()) && rangeAttack!.CanAttackTarget(rangeAttack.GetAttackTarget().GetTarget());

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_2;

    /// <summary>The marks on his target change too.</summary>
    public void SetInvisible(bool invisible)
    {
        this.invisible = invisible;
        aimDuration.total = invisible ? invisibleAimTime : visibleAimTime;
        if (!isActive) return;
        DestroySight();
        DestroyLaserSight();
        CreateSight();
        CreateLaserSight();
    }

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        if (configuration.GetConfiguration("range", null) is not { } range || !range.HasValue("aimTime")) return;
        visibleAimTime = range.GetFloat("aimTime");
        invisibleAimTime = range.GetFloat("invisibleAimTime");
    }

    /// <summary>The gun may have lost its target while it was being reloaded.</summary>
    private bool IsAnybodyNear()
    {
        if (!shortRangeAttack.HasTarget()) shortRangeAttack.FindClosestTarget();
        return shortRangeAttack.HasTarget();
    }
}
