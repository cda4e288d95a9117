using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Combat;

/// <summary>Gives the projectile a new target near the old one if that is gone.</summary>
[Requires(typeof(ProjectileBaseScript))]
public sealed class ProjectileRetargetScript : Component
{
    public readonly TargetSearcherParams searcherParameters = new();

    /// <summary>Around the position of the old target; 0 disables the search.</summary>
    public readonly Range range = new();

    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly Accumulator findTargetCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private ProjectileBaseScript projectileScript = null!;

    public void Configure(TargetSearcherParams searcherParameters, float range)
    {
        this.searcherParameters.Configure(searcherParameters);
        this.range.maxRange = range;
    }

    protected override void OnCreate()
    {
        projectileScript = Get<ProjectileBaseScript>()!;
        targetSearcher.Init();
    }

    protected override void OnPhysicsStep()
    {
        if (range.maxRange <= 0) return;
        if (!findTargetCooldown.IsDue(Time.Delta)) return;
        var attackTarget = projectileScript.AttackTarget;
        if (attackTarget.HasTarget()) return;
        var target = targetSearcher.FindTarget(searcherParameters, range, attackTarget.GetTargetPosition().ToVector2());
        if (target != null) attackTarget.SetTarget(target);
    }
}
