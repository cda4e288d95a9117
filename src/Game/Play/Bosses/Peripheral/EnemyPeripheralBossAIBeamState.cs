using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>
/// The phase in which the boss of the Peripherals signs with fire. In the air, he chases units with his beams. Then he lands on a station,
/// and fires blasts until the beams are recharged.
/// </summary>
public sealed partial class EnemyPeripheralBossAIBeamState : EnemyPeripheralBossAIState
{
    public enum State { None, Blasting, FiringBeams, MovingToChargeStation, MovingToBeamStation }

    /// <summary>Chooses the targets that the beams chase.</summary>
    public EnemyPeripheralBeamAIBeamStateTargeting targeting = new();

    public CachedSound chargeLaserSound = new();
    public CachedSound startLaserSound = new();
    public CachedSound loopLaserSound = new();
    public CachedSound endLaserSound = new();

    private readonly Accumulator beamFireTime = new(), beamReload = new(), blastReload = new();

    // Both are set in Configure.
    private EnemyPeripheralBossController bossController = null!;
    private EnemyPeripheralBossBeamStateConfiguration configuration = null!;

    private State state;
    private bool isInChargeStation;
    private int cycle, beamCharges, currentBeams, blastAttacks, lastChargeStation;
    private float moveTime, beamHeatTime, beamMinSpeed, beamMaxSpeed;
    private int currentStateRoutine;

    public State Doing => state;
    public bool IsInChargeStation => isInChargeStation;
    public int Cycle => cycle;

    /// <summary>He is close to death, so this salvo only ends when he falls.</summary>
    public bool IsLastSalvo => state == State.FiringBeams && bossController.health.GetFactor() < configuration.minHealthFactorToRechargeBeam;

    public void Configure(EnemyPeripheralBossController controller, EnemyPeripheralBossBeamStateConfiguration configuration) =>
        (bossController, this.configuration) = (controller, configuration);

    public void ConfigureCycle(int cycle)
    {
        this.cycle = cycle;
        currentBeams = configuration.beams.GetItemOrLast(cycle);
        beamFireTime.total = configuration.beamFireTime.GetItemOrLast(cycle);
        beamMinSpeed = configuration.beamMinSpeed.GetItemOrLast(cycle);
        beamMaxSpeed = configuration.beamMaxSpeed.GetItemOrLast(cycle);
        beamReload.total = configuration.beamReloadTime.GetItemOrLast(cycle);
        beamHeatTime = configuration.beamHeatTime.GetItemOrLast(cycle);
        blastReload.total = configuration.blastReloadTime.GetItemOrLast(cycle);
        blastAttacks = configuration.blastAttacks.GetItemOrLast(cycle);
        moveTime = configuration.moveTime.GetItemOrLast(cycle);
        foreach (var gun in bossController.BeamGuns)
        {
            gun.preparationCooldown.total = beamHeatTime;
            gun.preparationCooldown.Reset();
        }
    }

    public void OnEnter()
    {
        (state, beamCharges) = (State.None, 1);
        foreach (var gun in bossController.BeamGuns) gun.TurnOff();
        ConfigureCycle(0);
        targeting.Init();
        targeting.SetBeamGuns(bossController.BeamGuns);
    }

    public void OnExit()
    {
        Work.Cancel(currentStateRoutine);
        Work.Cancel(flight);
        EndSalvoSounds();
        bossController.TurnOffBeams();
    }

    public void Tick(float dt)
    {
        if (state == State.None && !bossController.health.IsAlive()) return;
        blastReload.Increase(dt);
        if (isInChargeStation)
        {
            beamReload.Increase(dt);
            if (beamReload.IsFull())
            {
                beamCharges = 1;
                beamReload.Reset();
            }
        }
        if (state == State.FiringBeams) LeadBeams(dt);
        if (state != State.None) return;
        if (!isInChargeStation) Begin(beamCharges >= 1 ? FireSalvo() : MoveToChargeStation());
        else if (beamCharges >= 1) Begin(MoveToBeamStation());
        else if (blastReload.IsFull()) Begin(FireBlasts());
    }

    /// <summary>On a station, he then takes off immediately.</summary>
    public void LoadBeams() => beamCharges = 1;

    /// <summary>On a station, he then fires a blast immediately.</summary>
    public void LoadBlasts() => blastReload.Fill();

    public void EndSalvo() => beamFireTime.Fill();

    private void Begin(IEnumerator<Wait> routine) => currentStateRoutine = Work.Start(bossController, routine);

    private void LeadBeams(float dt)
    {
        beamFireTime.Increase(dt);
        targeting.Retarget(dt);
        var speed = float.Lerp(beamMinSpeed, beamMaxSpeed, beamFireTime.GetAlpha());
        foreach (var gun in bossController.BeamGuns) gun.SetSpeed(speed);
    }
}
