using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// Distributes a number of cuts among the enemies around him. Ghosts make the cuts, and leave marks that also make his sword more
/// effective.
/// </summary>
[ClipEvents(nameof(specialClipName))]
public sealed partial class HeroParagonGhostsBehaviour : AnimatedHeroPowerBehaviour
{
    private const float AppearingDelay = 0.3f, MostLater = 0.3f;

    [Carries(typeof(HeroParagonGhostsController))] public Template ghostControllerTemplate = null!;

    // Only visual: a flash, and ghosts that fly out of him to these places one after the other.
    public ProjectileParticleConfiguration effectExpand = new();

    [Carries(typeof(HeroParagonReleasedGhost))] public Template ghostTemplate = null!;
    public List<Vector2> ghostFinalOffsets = [new(60, -26), new(-50, -24), new(40, -40), new(-35, -32)];
    public readonly Accumulator ghostReleaserCooldown = new() { total = 0.26f };

    private static readonly Action<SceneObject> startGhost = static ghost => ghost.Get<HeroParagonGhostsController>()!.Init();

    [Setting("damage?")] private readonly TargetSearcherParams searcherParams = new();
    private readonly ClosestTargetSearcher searcher = new();
    private readonly List<TargetableBehaviour> targets = [];
    [Setting("range", Into = "maxRange")] private readonly Range ghostAreaRange = new();
    [Setting("damage?")] private readonly Damage cutDamage = new();
    private EffectsController? effects;
    [Setting("totalAttacks")] private int totalAttacks;
    [Setting("maxTargetsAffected")] private int maxTargetsAffected;
    [Setting("maxAttacksPerGhost")] private int maxAttacksPerGhost;
    [Setting("maxGhostPerTarget")] private int maxGhostPerTarget;
    private float stunModifierDuration; // with 0, no one is stunned
    private int currentGhosts;
    private bool releasingGhosts;

    private int Facing => animator!.Sprite!.FlipX ? -1 : 1;

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        ReadSettings(specialConfiguration);
        searcherParams.targetAllianceType = PlayerAllianceType.Enemy;
        var stun = specialConfiguration.GetConfiguration("specialStun");
        stunModifierDuration = stun.GetBool("enabled", false) ? stun.GetFloat("stunModifierDuration") : 0;
    }

    public override void EndPower()
    {
        base.EndPower();
        EndRelease();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        searcher.Init();
        searcherParams.source = targetable;
        effects = UniqueGameObjects.GetWorld()!.EffectsController;
        animator!.FrameEvent.Add(HandleAnimationEvent);
    }

    protected override void OnDestroy() => animator!.FrameEvent.Remove(HandleAnimationEvent);

    /// <summary>
    /// The fewer enemies there are, the more cuts each of them gets. Cuts that are too many for one ghost are given to additional ghosts,
    /// up to their limit.
    /// </summary>
    protected override void StartPower()
    {
        targets.Clear();
        searcher.CollectValidTargets(searcherParams, ghostAreaRange, targetable!.GetPosition(), targets);
        var struck = Math.Min(maxTargetsAffected, targets.Count);
        if (struck == 0)
        {
            Refuse();
            return;
        }
        var (cuts, ghosts) = (totalAttacks / struck, 1);
        if (cuts > maxAttacksPerGhost) (cuts, ghosts) = (maxAttacksPerGhost, Math.Min(cuts / maxAttacksPerGhost, maxGhostPerTarget));
        for (var i = 0; i < struck; i++)
            for (var ghost = 0; ghost < ghosts; ghost++) SendGhost(targets[i], cuts, ghost);
        targets.Clear();
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!releasingGhosts) return;
        if (currentGhosts == ghostFinalOffsets.Count || !CanAct || !animator!.IsPlaying(specialClip!))
        {
            EndRelease();
            return;
        }
        if (ghostReleaserCooldown.IsDue(Time.Delta)) ReleaseGhost(ghostFinalOffsets[currentGhosts++]);
    }

    private void SendGhost(TargetableBehaviour target, int cuts, int startingPoint)
    {
        var ghost = PoolManager.Spawn(ghostControllerTemplate);
        if (ghost == null) return;
        ghost.Get<HeroParagonGhostsController>()!.Configure(targetable!, target, cutDamage, cuts, startingPoint, stunModifierDuration);
        effects!.DelayedActivation(ghost, AppearingDelay + Rng.Range(0, MostLater), startGhost);
    }

    private void HandleAnimationEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (clip != specialClip || !CanAct) return;
        (releasingGhosts, currentGhosts) = (true, 0);
        ghostReleaserCooldown.Fill();
        ParticleSystem.Instance.Spawn(Object, new Vector3(targetable!.GetPosition(), 43) + new Vector3(6 * Facing, 0, 0), Vector3.UnitX, effectExpand, 1);
    }

    private void ReleaseGhost(Vector2 offset)
    {
        var place = targetable!.GetPosition();
        var ghost = PoolManager.Spawn(ghostTemplate);
        if (ghost != null) ghost.Get<HeroParagonReleasedGhost>()!.Leave(place + new Vector2(4 * Facing, 20), place + offset);
    }

    private void EndRelease() => (releasingGhosts, currentGhosts) = (false, 0);
}
