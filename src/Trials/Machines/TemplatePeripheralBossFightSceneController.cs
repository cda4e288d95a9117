using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Clerk Zero's abilities, one at a time.</summary>
internal sealed class TemplatePeripheralBossFightSceneController : BaseTestSceneScript, TargetSearcherComparer
{
    private const float ChargeTime = 10, DeadlyBlow = 9_999_999;

    public Template bossMinionTemplate = null!;
    public Template crawlerTemplate = null!;
    public Damage damage = new();

    /// <summary>His beams.</summary>
    public LaserGunScript[] laserGuns = [];

    /// <summary>The players whose units the beams burn.</summary>
    [NameOf("player")] public List<string> teams = [];

    public readonly Range searcherRange = new();
    public readonly TargetSearcherParams searcherParameters = new();
    public EnemyPeripheralBossExoSkeletonModel bossModel = null!;
    public PeripheralBossChargingStation bossChargingStation = null!;

    /// <summary>The distance from a different beam's target.</summary>
    public float avoidTargetRange = 150;

    /// <summary>Seconds until a crawler that has arrived is killed.</summary>
    public float killTime = 0.25f;

    private readonly AttackTarget attackTarget = new();
    private readonly TargetSearcher searcher = new ClosestTargetSearcher();
    private readonly TargetComparerByTargetType targetTypeComparer = new(TargetType.Unit);
    private readonly List<TargetableBehaviour> targetsSearch = [];
    private EnemyPeripheralBossLaserTargetFollower? currentFollower;
    private bool followingTarget;

    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y)
    {
        foreach (var gun in laserGuns)
        {
            var beam = FollowerOf(gun);
            var taken = beam == currentFollower ? null : beam.GetTarget();
            if (taken == null) continue;
            var (near, otherNear) = (IsNear(taken, x!), IsNear(taken, y!));
            if (near != otherNear) return near ? 1 : -1;
        }
        return targetTypeComparer.Compare(x, y);
    }

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var gun in laserGuns) gun.rateDamage!.projectileDamage!.Configure(Object, damage, teams, null);
        searcherParameters._targetPlayersFlags = PlayerFlags.Player0 | PlayerFlags.Player1;
        searcherParameters.validator = null;
        searcherParameters.sorter = this;
        searcher.Init();
        DeclareKeys();
    }

    protected override void OnFrame()
    {
        foreach (var gun in laserGuns) Lead(gun);
    }

    private void DeclareKeys()
    {
        Keys.Released(Key.Alpha1, "a minion at the pointer", () => TrialField.Bring(bossMinionTemplate, TrialField.Pointer));
        Keys.Released(Key.Alpha2, "a crawler at the pointer", () => TrialField.Bring(crawlerTemplate, TrialField.Pointer));
        Keys.Released(Key.Alpha3, "a crawler arrives at its tower and dies", () =>
        {
            if (AnyCrawler() is { Exists: true } doomed) Work.Start(this, TestCrawlerDead(doomed));
        });
        Keys.Released(Key.Alpha4, "a crawler goes to a tower", () =>
        {
            if (AnyCrawler() is { Exists: true } crawler && FindSite() is { } site) crawler.MoveTo(site);
        });
        Keys.Released(Key.Alpha5, "his beams burn, to the pointer", () => Array.ForEach(laserGuns, gun => gun.StartFiring(attackTarget)));
        Keys.Released(Key.Alpha6, "his beams go out", () => Array.ForEach(laserGuns, static gun => gun.StopFiring()));
        Keys.Released(Key.Alpha7, "they chase people, or no longer", ToggleFollowing);
        Keys.Released(Key.Alpha8, "he lands and charges for ten seconds", () =>
        {
            bossModel.Land();
            bossChargingStation.Charge(ChargeTime, bossModel.TakeOff);
        });
    }

    private static EnemyPeripheralBossLaserTargetFollower FollowerOf(LaserGunScript gun) => gun.GetInChildren<EnemyPeripheralBossLaserTargetFollower>()!;

    private static T? Any<T>(Predicate<T> suits) where T : Component
    {
        var all = new List<T>();
        SceneObject.FindAll(all);
        all = all.FindAll(suits);
        return all.Count == 0 ? null : all[Rng.Range(0, all.Count)];
    }

    private static EnemyPeripheralBossCrawlerController? AnyCrawler() => Any<EnemyPeripheralBossCrawlerController>(static _ => true);

    /// <summary>Finds a site that can still be blocked. If there is none, any tower.</summary>
    private static Vector2? FindSite()
    {
        Component? site = Any<TowerHolderScript>(static holder => !holder.IsBlocked);
        if (site == null) site = Any<TowerScript>(static _ => true);
        return site == null ? null : site.Transform.Position.ToVector2();
    }

    private IEnumerator<Wait> TestCrawlerDead(EnemyPeripheralBossCrawlerController crawler)
    {
        crawler.Transform.Place(crawler.Get<EnemyPeripheralBossCrawlerBlockHolderAction>()!.Destination.ToVector3());
        yield return Wait.Seconds(killTime);
        if (crawler != null) crawler.Get<HealthBehaviour>()!.doDamage(new DamageData(null, DeadlyBlow, DamageType.True, RangeType.Melee));
    }

    private void Lead(LaserGunScript gun)
    {
        targetsSearch.Clear();
        if (!followingTarget)
        {
            var place = TrialField.Pointer;
            attackTarget.SetTargetPosition(place.ToVector3());
            gun.rateDamage!.AttackTarget.SetTargetPosition(place.ToVector3()); // it has its own target
            gun.SetEndLaserPosition(place);
            return;
        }
        var beam = currentFollower = FollowerOf(gun);
        var center = beam.Transform.Position.ToVector2();
        searcher.CollectValidTargets(searcherParameters, searcherRange, center, targetsSearch);
        var best = targetsSearch.Count == 0 ? null : targetsSearch[0];
        var current = beam.GetTarget();
        var keeps = best != null && current != null && searcher.ValidateTarget(searcherParameters, searcherRange, center, current)
            && Compare(current, best) == 0;
        beam.UpdateTarget(keeps ? current : best);
    }

    private void ToggleFollowing()
    {
        followingTarget = !followingTarget;
        foreach (var gun in laserGuns)
        {
            currentFollower = FollowerOf(gun);
            if (followingTarget) currentFollower.UpdateTarget(searcher.FindTarget(searcherParameters, searcherRange, TrialField.Pointer));
            else currentFollower.TurnOff();
        }
    }

    private bool IsNear(TargetableBehaviour taken, TargetableBehaviour target) => Utils.IsInRange(taken.GetPosition(), target.GetPosition(), avoidTargetRange);
}
