using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The boss throws these charges to their places, with alternating hands. When the last one has landed, they start to fill up.</summary>
public class RaadBossPowerDynamicGroupScript : RaadBossPowerGroupScript
{
    private const float GlowTime = 0.08f; // seconds before each throw
    private const float SoundTime = 0.5f; // seconds before it lands

    public int powersCount = 5;

    /// <summary>Seconds after each throw.</summary>
    public float spawnDelay = 0.1f;

    /// <summary>A projectile that flies in an arc.</summary>
    public Template projectileTemplate = null!;

    /// <summary>From the hand to where a throw starts, and how far that point can vary.</summary>
    public Vector3 spawnProjectileOffset;
    public Vector2 spawnProjectileRandomOffset;

    /// <summary>The positions of his hands.</summary>
    public SceneObject leftHandPosition = null!;
    public SceneObject rightHandPosition = null!;

    /// <summary>The glow where a throw starts.</summary>
    public ParticleConfigurationAsset? glowParticle;

    [NameOf("sound")] public string soundNameProjectileTravel = "RaadBossPowerProjectileTravelSound";
    [NameOf("sound")] public string soundNameProjectileImpact = "RaadBossDynamicChargesArmedSound";

    private readonly List<RaadBossPowerBaseScript> leftSidePowers = [], rightSidePowers = [];
    private readonly Dictionary<ProjectileBaseScript, RaadBossPowerBaseScript> flying = [];
    private readonly AttackTarget nobody = new();
    private readonly Action playTravelSound;

    private IAudiable soundProjectileTravel = null!, soundProjectileImpact = null!;
    private Action<RaadBossPowerBaseScript>? loadCompletedAction, loadAbortedAction;
    private int spawnRoutine, arriving;

    public RaadBossPowerDynamicGroupScript() => playTravelSound = () => soundProjectileTravel.Play(Transform);

    public override bool IsSpawning => arriving > 0;

    public override float GetSpawnPowerDuration() => (spawnDelay + GlowTime) * powersCount;

    public override void StartLoading(Action<RaadBossPowerBaseScript> loadCompleted, Action<RaadBossPowerBaseScript> loadAborted)
    {
        StopSpawning();
        (loadCompletedAction, loadAbortedAction) = (loadCompleted, loadAborted);
        arriving = powers.Count;
        foreach (var charge in powers) charge.SetHidden(true);
        spawnRoutine = Work.Start(this, SpawnPowers());
    }

    /// <summary>Charges that are still in the air never arrive.</summary>
    public override void DestroyPowers()
    {
        base.DestroyPowers();
        StopSpawning();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        soundProjectileTravel = new AudioHandlerSoundGroup(soundNameProjectileTravel);
        soundProjectileImpact = new AudioHandlerSoundGroup(soundNameProjectileImpact);
    }

    /// <summary>The point on the ground below the hand that throws next.</summary>
    protected virtual Vector3 GetStartPosition(int number) => (number % 2 == 0 ? leftHandPosition : rightHandPosition).Transform.Position with { Z = 0 };

    protected virtual void OnChargeDestinationReached(RaadBossPowerBaseScript charge)
    {
        charge.SetHidden(false);
        charge.Spawn();
    }

    private IEnumerator<Wait> SpawnPowers()
    {
        leftSidePowers.Clear();
        rightSidePowers.Clear();
        var middle = (leftHandPosition.Transform.Position.X + rightHandPosition.Transform.Position.X) / 2;
        foreach (var charge in powers) (charge.Transform.Position.X <= middle ? leftSidePowers : rightSidePowers).Add(charge);
        for (var number = 0; leftSidePowers.Count + rightSidePowers.Count > 0; number++)
        {
            var charge = TakeNext(number);
            var aside = spawnProjectileRandomOffset * new Vector2(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f));
            var origin = GetStartPosition(number) + spawnProjectileOffset + aside.ToVector3();
            if (glowParticle != null) ParticleSystem.Instance.Spawn(Object, origin, -Vector3.UnitY, glowParticle);
            yield return Wait.Seconds(GlowTime);
            Throw(charge, origin);
            yield return Wait.Seconds(spawnDelay);
        }
    }

    /// <summary>Takes a charge from the hand's own side, as long as there are any.</summary>
    private RaadBossPowerBaseScript TakeNext(int number)
    {
        var side = leftSidePowers.Count == 0 || (number % 2 == 1 && rightSidePowers.Count > 0) ? rightSidePowers : leftSidePowers;
        var index = Rng.Range(0, side.Count);
        var charge = side[index];
        side.RemoveAt(index);
        return charge;
    }

    private void Throw(RaadBossPowerBaseScript charge, Vector3 origin)
    {
        var thrown = PoolManager.Spawn(projectileTemplate);
        if (thrown == null)
        {
            Arrive(charge);
            return;
        }
        var flight = thrown.Get<ParabolaBehaviour>()!;
        flying[flight] = charge;
        flight.EventDestinationReached.Add(HandleDestinationReached);
        flight.Fire(origin, charge.Transform.Position with { Z = 0 }, nobody);
        Work.Call(this, Math.Max(0, flight.t1 - SoundTime), playTravelSound);
    }

    private void HandleDestinationReached(ProjectileBaseScript projectile, TargetableBehaviour? target)
    {
        soundProjectileImpact.Play(projectile.Transform);
        var isExpected = flying.Remove(projectile, out var charge);
        TakeBack(projectile);
        if (isExpected) Arrive(charge!);
    }

    private void Arrive(RaadBossPowerBaseScript charge)
    {
        OnChargeDestinationReached(charge);
        if (--arriving == 0 && Object.ActiveInScene) base.StartLoading(loadCompletedAction!, loadAbortedAction!);
    }

    private void StopSpawning()
    {
        Work.Cancel(spawnRoutine);
        foreach (var (projectile, _) in flying)
            if (projectile != null) TakeBack(projectile);
        flying.Clear();
        arriving = 0;
    }

    private void TakeBack(ProjectileBaseScript projectile)
    {
        projectile.EventDestinationReached.Remove(HandleDestinationReached);
        PoolManager.ReturnToPoolOrDestroy(projectile.Object);
    }
}
