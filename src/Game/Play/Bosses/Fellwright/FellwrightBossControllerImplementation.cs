using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Hud;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>
/// The boss of the Fellwright, an old digger. It comes up at one base after the other, wrecks it and digs on. The logic of each state
/// decides what it does there, and the view shows it.
/// </summary>
public sealed partial class FellwrightBossControllerImplementation : Component, FellwrightBossController
{
    /// <summary>The template contains the view.</summary>
    public Template modelTemplate = null!;

    public ShakeCameraParameters hideShakeParameters;

    private readonly List<FellwrightBossObserver> observers = [];
    private readonly List<TargetableBehaviour> targetables = [];

    private HealthBehaviour health = null!;
    private FellwrightBossModelView fellwrightBossModel = null!;
    private FellwrightBossHiddenStateLogic hiddenState = null!;
    private FellwrightBossAttackingStateLogic attackingState = null!;
    private FellwrightBossTravelingStateLogic travelingState = null!;

    // Set at its first place.
    private FellwrightBossConfiguration configuration = null!;
    private FellwrightBossCurrentLocationConfiguration locationConfiguration = null!;

    private FellwrightBossStates state;
    private int currentLocation, currentHiddenCycle, currentAttackingCycle;
    private bool init;

    public HealthBehaviour Health => health;
    public FellwrightBossStates CurrentState => state;
    public FellwrightBossModelView Model => fellwrightBossModel;
    public FellwrightBossHiddenStateLogic HiddenState => hiddenState;
    public FellwrightBossAttackingStateLogic AttackingState => attackingState;
    public float BlastChargingTime => attackingState.BlastChargingTime;
    public int CurrentLocation => currentLocation;

    // Both counters are already one higher when the observers are called.
    public int CurrentCycle => (state == FellwrightBossStates.Hidden ? currentHiddenCycle : currentAttackingCycle) - 1;

    /// <summary>The unit that its attacks come from.</summary>
    private TargetableBehaviour Targetable => targetables[0];

    public void Configure(Configuration configuration, FellwrightBossFightView? bossFightView)
    {
        Init();
        BossFightView = bossFightView;
        ConfigurationUtils.ConfigureDamage(configuration, bombDamage, bombsAttack.searcherParameters, "bombDamage");
        ConfigurationUtils.ConfigureDamage(configuration, stompDamage, stompAttack.searcherParameters, "stompDamage");
        ConfigurationUtils.ConfigureHealth(configuration.GetConfiguration("health"), health);
        bombTime = configuration.GetFloat("bombTime");
        StompChargeTime = configuration.GetFloat("stompChargeTime");
        configuration.GetFloatArray("stompDamageFactors", stompDamageFactors);
        configuration.GetIntArray("stompDamageSecuences", stompDamageSecuences);
        if (bossFightView == null) return;
        bossFightView.SetBoss(health);
        bossFightView.SetCurrentRegenerationHeatlh(1);
    }

    public void InitLocation(
        Vector3 position, FellwrightBossConfiguration configuration, int location, SceneObject? crystalInstance, SceneObject secuencesParent)
    {
        this.configuration = configuration;
        locationConfiguration = configuration.locationConfigurations[location];
        currentLocation = location;
        fellwrightBossModel.SetLocation(location);
        fellwrightBossModel.SetHidden(); // it was switched off after the previous place
        Transform.Place(position);
        this.crystalInstance = crystalInstance;
        leftHandSecuencesParent = FindWays(secuencesParent, "LeftAttack");
        rightHandSecuencesParent = FindWays(secuencesParent, "RightAttack");
        currentHiddenCycle = currentAttackingCycle = 0;
        EnterAttackingState(changeCycle: true, isFirstAttackState: true);
        healthBarScript.minHealth = locationConfiguration.minHealth;
    }

    public void Register(FellwrightBossObserver observer) => observers.Add(observer);

    public void Unregister(FellwrightBossObserver observer) => observers.Remove(observer);

    public void SetEnabled(bool enabled) => Enabled = enabled;

    public void DisableForEndCinematic()
    {
        health.Enabled = false;
        SetInvulnerable(true);
        if (BossFightView != null) BossFightView.Hide();
        StartDeath();
    }

    /// <summary>There is nothing to blast while it is traveling.</summary>
    public void ForceBlast(float chargingTime)
    {
        if (state == FellwrightBossStates.Traveling) return;
        if (state != FellwrightBossStates.Attacking) EnterAttackingState(changeCycle: false, isFirstAttackState: false);
        attackingState.ForceBlast(chargingTime);
    }

    public void StartTraveling(float travelTime)
    {
        EndBlastAnnouncement();
        var ceiling = health.initHealth * healthBarScript.regenerationFactor;
        travelingState.Configure(ceiling, FellwrightBossStateLogic.GetRegeneration(ceiling - health.currentHealth, Math.Max(travelTime, 1)));
        state = FellwrightBossStates.Traveling;
        healthBarScript.traveling = true;
    }

    /// <param name="changeCycle">Begins the next stay above the ground, with its own configuration.</param>
    /// <param name="isFirstAttackState">The first stay at this place.</param>
    public void EnterAttackingState(bool changeCycle, bool isFirstAttackState)
    {
        if (changeCycle)
        {
            attackingState.Configure(locationConfiguration, GetCurrentAttackingConfiguration(), isFirstAttackState);
            currentAttackingCycle++;
        }
        state = FellwrightBossStates.Attacking;
        fellwrightBossModel.Show();
        foreach (var observer in observers) observer.OnBossShown(this);
        if (crystalInstance == null) PlayHideAndTaunt();
        else BreakCrystal(crystalInstance);
        health.Enabled = true;
        health.Invulnerable = false;
        if (!changeCycle) return;
        healthBarScript.healthWhenAppeared = health.currentHealth;
        UpdateHealthBarValues();
    }

    public void EnterHiddenState()
    {
        PlayHideAndTaunt();
        EndBlastAnnouncement();
        Work.Call(this, SecondsToHide, playHideSound);
        attackingState.AbortCurrentAttack();
        hiddenState.Configure(GetCurrentHiddenConfiguration(), health.initHealth * healthBarScript.regenerationFactor);
        currentHiddenCycle++;
        fellwrightBossModel.Hide();
        state = FellwrightBossStates.Hidden;
        foreach (var observer in observers) observer.OnBossHidden(this);
        UpdateHealthBarValues();
    }

    public void SetInvulnerable(bool invulnerable)
    {
        foreach (var targetable in targetables)
        {
            targetable.Enabled = !invulnerable;
            targetable.Get<BeyondHarmScript>()?.Enabled = invulnerable;
        }
        health.Invulnerable = invulnerable;
        bombsAttack.searcherParameters.checkInsideVision = !invulnerable; // its eyes are closed, but it continues to throw bombs
    }

    public FellwrightBossAttackingConfiguration GetCurrentAttackingConfiguration() =>
        locationConfiguration.attackingStateConfigurations.GetItemOrLast(currentAttackingCycle)!;

    public FellwrightBossAttackingConfiguration GetAttackingConfiguration() => attackingState.Configuration;

    protected override void OnCreate() => Init();

    protected override void OnPhysicsStep()
    {
        if (configuration == null) return; // it doesn't have a place yet
        var dt = Time.Delta;
        RecalculateBombsTargets(dt);
        RecalculateStompTargets(dt);
        switch (state)
        {
            case FellwrightBossStates.Hidden: hiddenState.Step(dt); break;
            case FellwrightBossStates.Attacking: attackingState.Step(dt); break;
            case FellwrightBossStates.Traveling: travelingState.Step(dt); break;
        }
    }

    protected override void OnLateFrame() => FeedHealthBar();

    /// <summary>A stage can configure it while its object is still switched off.</summary>
    private void Init()
    {
        if (init) return;
        init = true;
        InitSounds();
        health = GetInChildren<HealthBehaviour>(includeInactive: true)!;
        Object.GetAllInChildren(targetables, includeInactive: true);
        hiddenState = new FellwrightBossHiddenStateLogic(this);
        attackingState = new FellwrightBossAttackingStateLogic(this);
        travelingState = new FellwrightBossTravelingStateLogic(this);
        fellwrightBossModel = modelTemplate.Instantiate(Object).GetInChildren<FellwrightBossModelView>(includeInactive: true)!;
        var touch = GetInChildren<FigureTouchBehaviour>(includeInactive: true);
        if (touch != null) Object.GetAllInChildren(touch.figures, includeInactive: true);
        InitAttacks();
        InitCrystals();
        InitHealthBar();
    }

    private static FellwrightBossStompSecuence FindWays(SceneObject parent, string hand)
    {
        var ways = parent.FindComponentByChildName<FellwrightBossStompSecuence>(hand);
        return ways != null ? ways : throw new InvalidOperationException($"{parent.Name} has no \"{hand}\" with a {nameof(FellwrightBossStompSecuence)}");
    }

    // If this place has no more entries, the first entry of the next place is used.
    private FellwrightBossHiddenConfiguration GetCurrentHiddenConfiguration()
    {
        var here = locationConfiguration.hiddenStateConfigurations;
        if (currentHiddenCycle < here.Length) return here[currentHiddenCycle];
        return configuration.locationConfigurations.GetItemOrLast(currentLocation + 1)!.hiddenStateConfigurations[0];
    }

    /// <summary>Called when it begins to die.</summary>
    private void StartDeath()
    {
        EndBlastAnnouncement();
        Work.Cancel(destruction); // a dead boss doesn't hide
        PlayDeathSound();
        attackingState.Death();
        fellwrightBossModel.Death();
        healthBarScript.regenerating = healthBarScript.traveling = false;
        FeedHealthBar(); // ends the sound of its regeneration
        Enabled = false; // if it was killed below the ground, it doesn't come up again
    }
}
