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

    public EnemyPeripheralBossAIFirstState FirstState => firstState;
    public EnemyPeripheralBossAIFirstState SecondState => secondState;
    public EnemyPeripheralBossAIBeamState ThirdState => thirdState;

    protected override void OnCreate()
    {
        if (!Configure())
        {
            Object.SetActive(false); // better no boss than half of one
            return;
        }
        controller.health.EventDeath.Add(OnBossDeath);
    }

    protected override void OnStart() => Work.Start(this, BeginFirstState());

    protected override void OnPhysicsStep()
    {
        if (currentState != null && !transitioning) currentState.Tick(Time.Delta);
    }

    protected override void OnDestroy()
    {
        if (controller != null && controller.health != null) controller.health.EventDeath.Remove(OnBossDeath);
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
        firstState = new EnemyPeripheralBossAIFirstState(controller);
        firstState.SetConfiguration(configuration.state1);
        secondState = new EnemyPeripheralBossAIFirstState(controller);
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

    private void EnterFirstState()
    {
        currentState = firstState;
        for (var i = 0; i < 2; i++) controller.SpawnMinion();
        SetHealth(configuration.state1.health);
        firstState.OnEnter();
        controller.BeginPointing();
        if (controller.model.GetEyeModel() is { Exists: true } eye) eye.Idle();
    }

    private void EnterSecondState()
    {
        currentState = secondState;
        var places = controller.CrawlerSpawnPositionsReference.Transform;
        for (var i = 0; i < 2; i++)
            controller.SpawnCrawler(places.Child(i).Position.ToVector2(), places.Child(i).Child(0).Position.ToVector2());
        secondState.OnEnter();
    }

    private void EnterThirdState()
    {
        currentState = thirdState;
        controller.CreateBeams(Beams);
        thirdState.OnEnter();
    }

    private void SetHealth(float health) => controller.health.initHealth = controller.health.currentHealth = health;
}
