namespace Quellmarch.Bosses;

/// <summary>
/// The boss above the ground. It throws bombs and strikes with its hands. If it is hurt enough, it hides. Otherwise it blasts its place
/// when its time is over or when it is nearly beaten.
/// </summary>
public sealed class FellwrightBossAttackingStateLogic : FellwrightBossStateLogic
{
    private readonly Accumulator time = new(), stompAttack = new();
    private readonly Action leftHandLands, rightHandLands, handIsCharged;
    private readonly Action<Vector3> blast;

    // The values for this stay above the ground.
    private FellwrightBossAttackingConfiguration configuration = null!;
    private float minHealth, criticalHealth, minTimeToHide, blastAttackChargeTime, blastAttackMinHealthChargeTime;
    private bool lastLocation, isFirstAttackingState;

    /// <summary>Once this is off, the boss doesn't hide anymore in this fight.</summary>
    private bool hideEnabled = true;

    // What is true during each attack:
    //   bombs  firingBombs
    //   stomp  chargingStomp while a hand is raised, when the attack can still be interrupted; then stomping
    //   blast  chargingBlast, with blastAwaitsBody until the body is ready; then blasting, until the boss is at its next place
    private bool chargingStomp, stomping;
    private bool blastAwaitsBody, chargingBlast, blasting;
    private float blastChargingTime;

    // What it does when the current attack is over. A blast that was ordered from outside also comes before every decision of its own.
    private bool doBlastOnAttackFinish, enterHiddenStateOnAttackFinish, forceBlast;
    private float doBlastChargingTime, forcedBlastChargingTime;

    private bool dying;

    public FellwrightBossAttackingStateLogic(FellwrightBossControllerImplementation controller) : base(controller)
    {
        leftHandLands = () => LandHand(isLeft: true);
        rightHandLands = () => LandHand(isLeft: false);
        handIsCharged = () => (stomping, chargingStomp) = (true, false);
        blast = Blast;
    }

    public FellwrightBossAttackingConfiguration Configuration => configuration;

    /// <summary>Anyone who stays near the base will die.</summary>
    public bool IsChargingBlast => chargingBlast;

    public float BlastChargingTime => blastChargingTime;

    /// <summary>Once it has less health, it hides as soon as it may.</summary>
    public float HealthToHide { get; private set; }

    /// <summary>Seconds until it blasts the place or hides because its time is over.</summary>
    public float RemainingTime => time.total - time.current;

    public void Configure(FellwrightBossCurrentLocationConfiguration location, FellwrightBossAttackingConfiguration configuration, bool isFirstAttackingState)
    {
        this.configuration = configuration;
        this.isFirstAttackingState = isFirstAttackingState;
        ConfigureBombs(configuration.bombs, configuration.bombsWithEnemies, configuration.bombsCooldown);
        (time.total, stompAttack.total) = (configuration.time, configuration.stompCooldown);
        time.Reset();
        stompAttack.Reset();
        (blastAttackChargeTime, blastAttackMinHealthChargeTime) = (configuration.blastTime, location.minHealthBlastTime);
        forceBlast = doBlastOnAttackFinish = enterHiddenStateOnAttackFinish = dying = false;
        blastAwaitsBody = chargingBlast = blasting = stomping = chargingStomp = false;
        controller.SetInvulnerable(false);
        HealthToHide = controller.Health.currentHealth * (1 - configuration.damageFactorToHide);
        (minHealth, criticalHealth, lastLocation) = (location.minHealth, location.criticalHealth, location.isLastLocation);
        minTimeToHide = configuration.minTimeToHide;
    }

    public override void Step(float dt)
    {
        time.Increase(dt);
        bombAttack.Increase(dt);
        stompAttack.Increase(dt);
        minTimeToHide -= dt;
        if (blasting || dying) return;
        ContinueBombs();
        ContinueBlast();
        if (controller.CurrentState == FellwrightBossStates.Attacking && !MustBlast()) Decide();
    }

    /// <summary>Called from outside. The boss blasts the place as soon as it is up, and doesn't hide before that.</summary>
    public void ForceBlast(float chargingTime) => (forceBlast, forcedBlastChargingTime) = (true, chargingTime);

    public void BlastAttack(float chargingTime)
    {
        if (chargingBlast || blasting) return;
        if (firingBombs || stomping)
        {
            (doBlastOnAttackFinish, doBlastChargingTime) = (true, chargingTime);
            return;
        }
        AbortCurrentAttack();
        (chargingBlast, blastAwaitsBody, blastChargingTime) = (true, true, chargingTime);
        ContinueBlast();
    }

    public void BombAttack()
    {
        if (IsBusy) return;
        AbortCurrentAttack();
        StartBombs();
    }

    public void StompAttack()
    {
        if (IsBusy) return;
        AbortCurrentAttack();
        chargingStomp = true;
        stompAttack.Reset();
        var isLeft = Rng.Range(0, 2) == 0;
        controller.AnnounceStomps(isLeft);
        if (isLeft) View.LeftHandStompAttack(controller.StompChargeTime, leftHandLands, handIsCharged);
        else View.RightHandStompAttack(controller.StompChargeTime, rightHandLands, handIsCharged);
    }

    public void EnterHiddenState()
    {
        if (forceBlast) return;
        if (firingBombs || stomping || blasting) enterHiddenStateOnAttackFinish = true;
        else controller.EnterHiddenState();
    }

    public void AbortCurrentAttack()
    {
        firingBombs = blastAwaitsBody = chargingBlast = blasting = stomping = chargingStomp = false;
        controller.EndStompAnnouncement();
        View.StopCurrentAttack();
    }

    public void Death()
    {
        AbortCurrentAttack();
        dying = true;
    }

    protected override void OnAttackFinished()
    {
        if (!controller.Health.IsAlive()) return;
        var (hides, blasts) = (enterHiddenStateOnAttackFinish, doBlastOnAttackFinish);
        if (hides) EnterHiddenState();
        else if (blasts) BlastAttack(doBlastChargingTime);
        // If one of these had to wait again, it is requested again as long as there is a reason for it.
        enterHiddenStateOnAttackFinish = doBlastOnAttackFinish = false;
    }

    private bool IsBusy => chargingBlast || blasting || firingBombs || chargingStomp || stomping;

    /// <summary>True if the blast has priority over every other decision.</summary>
    private bool MustBlast()
    {
        var health = controller.Health.currentHealth;
        var isBadlyHurt = health <= minHealth;
        if (isBadlyHurt && chargingBlast) View.ChangeBlastRemainingChargingTime(blastAttackMinHealthChargeTime);
        if (forceBlast && !chargingBlast)
        {
            if (View.IsVisible()) BlastAttack(forcedBlastChargingTime);
            return true;
        }
        if (health <= criticalHealth || isBadlyHurt && !lastLocation)
        {
            BlastAttack(blastAttackMinHealthChargeTime);
            return true;
        }
        if (isBadlyHurt) (hideEnabled, blastAttackChargeTime) = (false, blastAttackMinHealthChargeTime);
        return false;
    }

    private void Decide()
    {
        if (firingBombs || stomping) return;
        var health = controller.Health;
        if (minTimeToHide < 0 && health.currentHealth < HealthToHide && hideEnabled)
        {
            hideEnabled = health.GetFactor() > configuration.totalHealthFactorToHide;
            EnterHiddenState();
            return;
        }
        if (chargingBlast || chargingStomp || View.IsPerformingAction()) return;
        if (time.IsFull())
        {
            if (isFirstAttackingState) EnterHiddenState();
            else BlastAttack(blastAttackChargeTime);
        }
        else if (bombAttack.IsFull()) BombAttack();
        else if (stompAttack.IsFull() && configuration.stompAttacksCount > 0) StompAttack();
    }

    private void LandHand(bool isLeft)
    {
        if (isLeft) controller.LeftHandStompAttack();
        else controller.RightHandStompAttack();
        stomping = chargingStomp = false;
        OnAttackFinished();
    }

    private void ContinueBlast()
    {
        if (!blastAwaitsBody || View.IsPerformingAction()) return;
        blastAwaitsBody = false;
        controller.AnnounceBlast();
        View.BlastAttack(blastChargingTime, blast);
    }

    private void Blast(Vector3 start)
    {
        if (controller.Health.IsAlive())
        {
            controller.FireBlastAttack(start);
            controller.EndBlastAnnouncement();
            controller.PlayBlastShootSound();
        }
        (chargingBlast, blasting) = (false, true);
        OnAttackFinished();
    }
}
