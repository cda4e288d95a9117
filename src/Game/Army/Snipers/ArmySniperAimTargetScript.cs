using Quellmarch.Engine;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>Before a deadly shot another sight marks the target, and a laser points at it.</summary>
public class ArmySniperAimTargetScript : ArmyAimTargetScript
{
    public Template? sightInstakillTemplate;

    private bool instakillEnabled;

    protected override Template? SightTemplate => instakillEnabled && sightInstakillTemplate != null ? sightInstakillTemplate : base.SightTemplate;

    public void SetInstakillEnabled(bool enabled)
    {
        // It aims anew, with the sight that tells the truth.
        if (laserSight != null && enabled != instakillEnabled && isActive) isActive = false;
        instakillEnabled = enabled;
        var member = Get<SquadMemberBehaviour>();
        squadBehaviour = member == null ? null : member.squad;
    }

    protected override void BecomeActive()
    {
        base.BecomeActive();
        if (instakillEnabled) CreateLaserSight();
    }
}
