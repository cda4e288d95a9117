using System.IO;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Bosses;

/// <summary>
/// Leads the boss of the Peripherals through his three phases. Each phase has its own health. When it is used up, he loses a part of
/// himself, says something and continues, and the third time he dies. He starts by himself, so this component is switched off until he is
/// allowed to.
/// </summary>
public sealed partial class EnemyPeripheralBossAI : Component
{
    private const int Beams = 3;

    public EnemyPeripheralBossController controller = null!;

    /// <summary>An <see cref="EnemyPeripheralBossConfiguration"/>.</summary>
    public TextAsset bossJsonConfiguration = null!;

    [Authored] private readonly EnemyPeripheralBossAIBeamState thirdState = new();

    private EnemyPeripheralBossAIFirstState firstState = null!, secondState = null!;
    private EnemyPeripheralBossConfiguration configuration = null!;
    private EnemyPeripheralBossAIState? currentState;
    private int currentTransitionRoutine;
    private int salvosBefore; // this phase
    private bool transitioning, cinematic;

    /// <summary>Raised when the first phase's health is used up.</summary>
    public Event<EnemyPeripheralBossAI> EventFirstStateCompleted { get; } = new();

    /// <summary>Raised when the second phase's health is used up.</summary>
    public Event<EnemyPeripheralBossAI> EventSecondStateCompleted { get; } = new();

    /// <summary>Raised when he dies.</summary>
    public Event<EnemyPeripheralBossAI> EventThirdStateCompleted { get; } = new();

    public bool IsTransitioning => transitioning;

    /// <summary>True while he loses a part of himself or speaks.</summary>
    public bool IsCinematic => cinematic;

    /// <summary>The current phase; null between the phases, before the first and after the last.</summary>
    public EnemyPeripheralBossAIState? CurrentState => currentState;

    /// <summary>Nothing can hurt him until players have seen him sign in this phase.</summary>
    public bool IsSafe => HasToSign && controller.health.currentHealth <= SafeHealth;

    public EnemyPeripheralBossAIFirstState FirstState => firstState;
    public EnemyPeripheralBossAIFirstState SecondState => secondState;
    public EnemyPeripheralBossAIBeamState ThirdState => thirdState;

    private bool HasToSign => currentState != null && thirdState.Salvos == salvosBefore;
    private float SafeHealth => configuration.healthBeforeBeam * controller.health.initHealth;

    protected override void OnCreate()
    {
        if (!Configure())
        {
            Object.SetActive(false); // better no boss than half of one
            return;
        }
        controller.health.EventDeath.Add(OnBossDeath);
        controller.health.EventPreProcessDamage.Add(KeepLastPart);
    }

    protected override void OnStart() => Work.Start(this, BeginFirstState());

    protected override void OnPhysicsStep()
    {
        if (currentState != null && !transitioning) currentState.Tick(Time.Delta);
        if (controller.BossFightView != null) controller.BossFightView.SetSafe(IsSafe);
    }

    protected override void OnDestroy()
    {
        if (controller == null || controller.health == null) return;
        controller.health.EventDeath.Remove(OnBossDeath);
        controller.health.EventPreProcessDamage.Remove(KeepLastPart);
    }

    /// <summary>False if something is missing without which he can't fight.</summary>
    private bool Configure()
    {
        try
        {
            configuration = EnemyPeripheralBossConfiguration.Read(bossJsonConfiguration);
        }
        catch (InvalidDataException e)
        {
            Log.Error(e.Message, this);
            return false;
        }
        var faults = controller.FindFaults(configuration).ToList();
        foreach (var fault in faults) Log.Error(fault, this);
        if (faults.Count > 0) return false;
        firstState = new EnemyPeripheralBossAIFirstState(controller, thirdState);
        firstState.SetConfiguration(configuration.state1);
        secondState = new EnemyPeripheralBossAIFirstState(controller, thirdState);
        secondState.SetConfiguration(configuration.state2);
        thirdState.Configure(controller, configuration.state3);
        return true;
    }

    /// <summary>He can't die between the phases.</summary>
    private void OnBossDeath(HealthBehaviour health)
    {
        if (currentState == null) return;
        Work.Cancel(currentTransitionRoutine);
        currentTransitionRoutine = Work.Start(this,
            currentState == firstState ? BeginSecondState() : currentState == secondState ? BeginThirdState() : Fall());
    }

    private void KeepLastPart(HealthBehaviour.HealthEvent hit)
    {
        if (HasToSign) hit.damageData.damage = Math.Clamp(controller.health.currentHealth - SafeHealth, 0, Math.Max(0, hit.damageData.damage));
    }

    private void Enter(EnemyPeripheralBossAIState state) => (currentState, salvosBefore) = (state, thirdState.Salvos);

    private void EnterFirstState()
    {
        Enter(firstState);
        controller.CreateBeams(Beams);
        thirdState.Prepare();
        for (var i = 0; i < 2; i++) controller.SpawnMinion();
        SetHealth(configuration.state1.health);
        firstState.OnEnter();
        controller.BeginPointing();
        if (controller.model.GetEyeModel() is { Exists: true } eye) eye.Idle();
    }

    private void EnterSecondState()
    {
        Enter(secondState);
        var places = controller.CrawlerSpawnPositionsReference.Transform;
        for (var i = 0; i < 2; i++)
            controller.SpawnCrawler(places.Child(i).Position.ToVector2(), places.Child(i).Child(0).Position.ToVector2());
        secondState.OnEnter();
    }

    private void EnterThirdState()
    {
        Enter(thirdState);
        thirdState.OnEnter();
    }

    private void SetHealth(float health) => controller.health.initHealth = controller.health.currentHealth = health;
}
