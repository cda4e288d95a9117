using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Structures;

namespace Quellmarch.Bosses;

// The targets that it can see, and the blast that ends its stay at a place.
public sealed partial class FellwrightBossControllerImplementation
{
    private const float SecondsToDestruction = 0.25f, SecondsAfterDestruction = 2, SecondsToHide = 0.75f;

    private const float AfterDestruction = 0.05f;
    private const float WidestBody = 28; // the blast hits whoever it touches, and the player looks at the feet

    private const float NearestMiss = 10, WidestMiss = 30, BombGravity = -420;

    public Template bombTemplate = null!;
    public Template blastProjectileTemplate = null!;
    public Template? blastWarningTemplate;

    /// <summary>How far it can throw.</summary>
    public Range bombsRange = new(0, 700);

    /// <summary>How far its hands can reach.</summary>
    public Range stompsRange = new(0, 400);

    private readonly CustomAttack bombsAttack = new(), stompAttack = new();
    private readonly AttackTarget blastTarget = new();
    private readonly Damage bombDamage = new(), blastDamage = new()
    {
        structureDamageMultiplier = 100,
        airDamageMultiplier = 100,
        areaDamageRange = 400,
        areaDamageReducedByDistance = false,
        armorPenetration = 100,
        instakill = true,
        considerAllMovementSpace = true,
        minDamage = 9999999,
        maxDamage = 9999999,
        damageType = DamageType.True,
        rangeType = RangeType.Area,
    };
    private readonly List<string> blastedPlayers = [Players.PLAYER_0, Players.PLAYER_1];

    private FellwrightBossBlastWarning? blastWarning;
    private float bombTime;
    private int destruction;

    /// <summary>How many seconds it raises a hand before the strike.</summary>
    public float StompChargeTime { get; private set; }

    /// <summary>The possible targets for bombs. The list is only valid until the next call.</summary>
    internal List<TargetableBehaviour> BombTargets => bombsAttack.Targets;

    public void RecalculateBombsTargets(float dt) => bombsAttack.Update(dt);

    public void RecalculateStompTargets(float dt) => stompAttack.Update(dt);

    /// <summary>Comes up if necessary, and throws immediately.</summary>
    public void BombAttack()
    {
        ComeUp();
        attackingState.BombAttack();
        tauntSound.Play(Transform);
    }

    /// <summary>Comes up if necessary, and strikes immediately.</summary>
    public void StompAttack()
    {
        ComeUp();
        attackingState.StompAttack();
        tauntSound.Play(Transform);
    }

    /// <param name="enemiesCfg">The enemies on board.</param>
    public void FireBomb(Vector3 start, AttackTarget attackTarget, FellwrightBossBombsWithEnemiesConfiguration? enemiesCfg)
    {
        var bomb = PoolManager.Spawn(bombTemplate);
        if (bomb == null) return;
        bomb.Get<ProjectileDamageScript>()!.Configure(Object, bombDamage, Targetable.EnemyPlayers, null);
        var landing = (attackTarget.GetTargetPosition().ToVector2() + Utils.RandomizePositionInCircle(NearestMiss, WidestMiss)).ToVector3();
        var script = bomb.Get<FellwrightBossBombScript>()!;
        script.ShowWarning(landing, start);
        script.enemiesToSpawnCfg = enemiesCfg;
        var arc = bomb.Get<ParabolaBehaviour>()!;
        if (bombTime > 0) (arc.t1, arc.g) = (bombTime, BombGravity);
        arc.Fire(start, landing, attackTarget);
        bombShootSound.Play(Transform);
    }

    /// <summary>Destroys the current place and everyone there.</summary>
    public void FireBlastAttack(Vector3 start)
    {
        health.Enabled = false;
        health.Invulnerable = true;
        var center = locationConfiguration.blastCenterPosition with { Z = 0 };
        blastTarget.LoseTarget();
        blastTarget.SetTargetPosition(center);
        if (PoolManager.Spawn(blastProjectileTemplate) is { } blast)
        {
            blast.Get<ProjectileDamageScript>()!.Configure(Object, blastDamage, blastedPlayers, null);
            var arc = blast.Get<ParabolaBehaviour>()!;
            arc.t1 = SecondsToDestruction + AfterDestruction; // the place is destroyed by then, so its base knows that it can't be built again
            arc.Fire(start, center, blastTarget);
        }
        destruction = Work.Start(this, DestroyLocation());
    }

    /// <summary>While the blast is charging, the player can hear it and see how far it will reach.</summary>
    public void AnnounceBlast()
    {
        EndBlastAnnouncement();
        PlayBlastChargeSound();
        foreach (var observer in observers) observer.OnBlastAnnounced(this);
        var warning = blastWarningTemplate == null ? null : PoolManager.Spawn(blastWarningTemplate);
        if (warning == null) return;
        blastWarning = warning.Get<FellwrightBossBlastWarning>()!;
        blastWarning.Show(locationConfiguration.blastCenterPosition, blastDamage.areaDamageRange + WidestBody);
    }

    public void EndBlastAnnouncement()
    {
        StopBlastChargeSound();
        foreach (var observer in observers) observer.OnBlastOver(this);
        if (blastWarning != null) blastWarning.Hide();
        blastWarning = null;
    }

    private IEnumerator<Wait> DestroyLocation()
    {
        yield return Wait.Seconds(SecondsToDestruction);
        foreach (var observer in observers) observer.OnLocationDestroyed(this);
        SetInvulnerable(true);
        yield return Wait.Seconds(SecondsAfterDestruction);
        fellwrightBossModel.HideAndDeactivate();
        if (crystalsShakeParameters.magnitude <= 0) yield break;
        yield return Wait.Seconds(SecondsToHide);
        hideShakeParameters.Shake(Transform.Position);
        PlayHideSound();
    }

    private void ComeUp()
    {
        if (state != FellwrightBossStates.Attacking) EnterAttackingState(changeCycle: true, isFirstAttackState: false);
    }

    private void InitAttacks()
    {
        foreach (var attack in (ReadOnlySpan<CustomAttack>)[bombsAttack, stompAttack])
        {
            attack.Init(new ClosestTargetSearcher(), Transform);
            attack.searcherParameters.source = Targetable;
            attack.searcherParameters.transform = Targetable.Transform;
        }
        bombsAttack.range.SetRange(bombsRange);
        stompAttack.range.SetRange(stompsRange);
        bombsAttack.searcherParameters.validator = new CheckpointFilterTargetValidator();
    }

    /// <summary>Its bombs are for soldiers and towers. Structures on control points are only destroyed by the blast.</summary>
    private sealed class CheckpointFilterTargetValidator : TargetSearcherValidator
    {
        public bool IsValidTarget(TargetableBehaviour target) => target.Get<CheckpointStructureScript>() == null;
    }
}
