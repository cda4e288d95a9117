using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>
/// A machine that shakes the ground. At a fixed interval, it charges for a while and then strikes. Effects on units nearby listen to
/// <see cref="EventStruck"/>.
/// </summary>
[ClipEvents(nameof(attack))]
public sealed class EnemyRaadSeismicDeviceScript : Component, Poolable
{
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string idle = "raad_seismic_idle";
    [NameOf("clip"), EndAwaited] public string preAttack = "raad_seismic_charge", preAttackLoop = "raad_seismic_charge_loop", attack = "raad_seismic_strike";

    /// <summary>The charging loop plays one more time than this.</summary>
    public int preAttackLoops = 3;

    /// <summary>Seconds from one charge to the next. A charge that isn't over yet isn't interrupted.</summary>
    public float attackTime = 9;

    // Thrown up by each strike.
    public ProjectileParticleConfiguration particleA = new(), particleB = new();
    public List<ProjectileParticleConfiguration> rocksParticles = [];

    /// <summary>These cracks flash with each strike.</summary>
    public List<EnemyRaadSeismicDeviceCrackScript> crackParticles = [];

    /// <summary>With a magnitude of 0, the view doesn't shake.</summary>
    public ShakeCameraParameters shakeCameraParameters;

    public LayerBehaviour layerBehaviour = null!;
    public HealthBehaviour health = null!;
    [NameOf("sound")] public string seismicLoadSound = "", seismicImpactSound = "";

    private IAudiable loadSound = null!, impactSound = null!;
    private Clip? awaited; // null while the machine rests
    private int currentPreAttackLoops;
    private bool hasStruck, hasStarted;

    /// <summary>Raised with the point on the ground.</summary>
    public Event<Vector2> EventStruck { get; } = new();

    /// <summary>True while it charges or strikes.</summary>
    public bool IsAtWork => awaited != null;

    /// <summary>Starts an additional timer. The machine then charges twice as often.</summary>
    public void StartInternal() => Work.Start(this, StartSeismicDevice());

    /// <summary>Runs until its object is switched off.</summary>
    public IEnumerator<Wait> StartSeismicDevice()
    {
        while (true)
        {
            yield return Wait.Seconds(attackTime);
            StartAttack();
        }
    }

    /// <summary>Does nothing if the machine is already working or is destroyed.</summary>
    public void StartAttack()
    {
        if (IsAtWork || !health.IsAlive()) return;
        (currentPreAttackLoops, hasStruck) = (0, false);
        Await(preAttack);
        loadSound.Play(Transform);
    }

    /// <summary>Shows the effects of a strike at that point.</summary>
    public void SpawnParticles(Vector2 origin)
    {
        Throw(particleA, origin);
        Throw(particleB, origin);
        foreach (var rock in rocksParticles) Throw(rock, origin);
        foreach (var crack in crackParticles) crack.Crack();
        shakeCameraParameters.Shake(Transform.Position);
    }

    public void OnSpawned()
    {
        if (hasStarted) Begin();
    }

    public void OnPooled()
    {
        awaited = null;
        loadSound.Stop();
    }

    protected override void OnCreate()
    {
        loadSound = new AudioHandlerSoundGroup(seismicLoadSound);
        impactSound = new AudioHandlerSoundGroup(seismicImpactSound);
        animator.Completed.Add(HandleCompleted);
        animator.FrameEvent.Add(HandleFrameEvent);
        health.EventDeath.Add(HandleDeath);
    }

    protected override void OnStart()
    {
        hasStarted = true;
        if (health.IsAlive()) Begin(); // stages switch it on later, and it may already be a wreck
    }

    protected override void OnDestroy() => health.EventDeath.Remove(HandleDeath);

    private void Begin()
    {
        Play(idle);
        StartInternal();
    }

    private void HandleCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip != awaited) return;
        if (clip.Name == attack)
        {
            awaited = null;
            Play(idle);
        }
        else if (clip.Name == preAttack || currentPreAttackLoops++ < preAttackLoops) Await(preAttackLoop);
        else Await(attack);
    }

    private void HandleFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (clip != awaited || clip.Name != attack || hasStruck) return;
        hasStruck = true;
        var place = Transform.Position.ToVector2();
        SpawnParticles(place);
        impactSound.Play(Transform);
        EventStruck.Raise(place);
    }

    /// <summary>Units can walk over the wreck.</summary>
    private void HandleDeath(HealthBehaviour dead)
    {
        awaited = null;
        layerBehaviour.SetLayer(Layer.LayerName.Decals);
        loadSound.Stop();
    }

    private void Throw(in ProjectileParticleConfiguration particle, Vector2 origin)
    {
        if (particle.template != null) ParticleSystem.Instance.Spawn(Object, origin.ToVector3(), Vector3.UnitX, particle, 1);
    }

    private void Await(string clip)
    {
        awaited = SpriteCache.Instance.GetAnimation(clip);
        animator.PlayFromFrame(awaited, 0);
    }

    private void Play(string clip) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);
}
