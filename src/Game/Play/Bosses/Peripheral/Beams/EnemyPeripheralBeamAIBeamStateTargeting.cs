using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Bosses;

/// <summary>Chooses the targets that the beams chase. If possible, each target is far from those of the other beams.</summary>
public sealed class EnemyPeripheralBeamAIBeamStateTargeting : TargetSearcherComparer
{
    public readonly Range searcherRange = new() { maxRange = 700 };
    public readonly TargetSearcherParams searcherParameters = new();

    /// <summary>The radius around a different beam's target.</summary>
    public float avoidTargetRange = 150;

    [NameOf("player")] public List<string> targetTeams = [Players.PLAYER_0];

    private readonly ClosestTargetSearcher searcher = new();
    private readonly TargetComparerByTargetType targetTypeComparer = new(TargetType.Unit);
    private readonly List<TargetableBehaviour> targetsSearch = [];
    private readonly Accumulator findTargetsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private List<EnemyPeripheralBossLaserTargetFollower> beamGuns = [];
    private EnemyPeripheralBossLaserTargetFollower? currentBeamGun;

    public void Init()
    {
        searcherParameters._targetPlayersFlags = Players.GetPlayerFlags(targetTeams);
        searcherParameters.sorter = this;
        searcherParameters.movementTargetType = MovementSpaceType.All;
        searcher.Init();
    }

    public void SetBeamGuns(List<EnemyPeripheralBossLaserTargetFollower> beamGuns) => this.beamGuns = beamGuns;

    /// <summary>The next search happens immediately.</summary>
    public void Reload() => findTargetsCooldown.Fill();

    public void Retarget(float dt)
    {
        findTargetsCooldown.Increase(dt);
        if (!findTargetsCooldown.IsFull()) return;
        findTargetsCooldown.Reset();
        foreach (var gun in beamGuns)
        {
            if (!gun.IsActivated) continue;
            currentBeamGun = gun;
            gun.UpdateTarget(Choose(gun));
        }
        currentBeamGun = null;
    }

    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y)
    {
        if (x == y) return 0;
        foreach (var gun in beamGuns)
        {
            var taken = gun == currentBeamGun ? null : gun.GetTarget();
            if (taken == null) continue;
            var (near, otherNear) = (IsNear(taken, x!), IsNear(taken, y!));
            if (near != otherNear) return near ? 1 : -1;
        }
        return targetTypeComparer.Compare(x, y);
    }

    private TargetableBehaviour? Choose(EnemyPeripheralBossLaserTargetFollower gun)
    {
        var place = gun.Transform.Position.ToVector2();
        targetsSearch.Clear();
        searcher.CollectValidTargets(searcherParameters, searcherRange, place, targetsSearch);
        var best = targetsSearch.Count == 0 ? null : targetsSearch[0];
        var current = gun.GetTarget();
        // A beam only leaves its target for a better one.
        return best != null && current != null && searcher.ValidateTarget(searcherParameters, searcherRange, place, current) && Compare(current, best) == 0
            ? current : best;
    }

    private bool IsNear(TargetableBehaviour taken, TargetableBehaviour target) => Utils.IsInRange(taken.GetPosition(), target.GetPosition(), avoidTargetRange);
}
