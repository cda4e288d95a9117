using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>Uses a different sight and a laser to announce a deadly shot.</summary>
public class ArmySniperAimTargetScript : ArmyAimTargetScript
{
    public Template? sightInstakillTemplate;

    protected bool IsInstakillEnabled { get; private set; }

    /// <summary>Whether a laser points at the target too.</summary>
    protected virtual bool ShowsLaser => IsInstakillEnabled;

    protected override Template? SightTemplate => IsInstakillEnabled && sightInstakillTemplate != null ? sightInstakillTemplate : base.SightTemplate;

    public void SetInstakillEnabled(bool enabled)
    {
        // Aims again, so that the sight matches the type of the next shot.
        if (laserSight != null && enabled != IsInstakillEnabled && isActive) isActive = false;
        IsInstakillEnabled = enabled;
        var member = Get<SquadMemberBehaviour>();
        squadBehaviour = member == null ? null : member.squad;
    }

    protected override void BecomeActive()
    {
        base.BecomeActive();
        if (ShowsLaser) CreateLaserSight();
    }
}
