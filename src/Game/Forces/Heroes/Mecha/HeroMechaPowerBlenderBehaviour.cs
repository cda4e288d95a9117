using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>After a wind-up, he spins through the enemies like a single blade until the time is over.</summary>
public sealed partial class HeroMechaPowerBlenderBehaviour : AnimatedHeroPowerBehaviour
{
    private const float SoundDelay = 0.43f; // after the beginning of the wind-up
    private const float EndsEarly = 0.03f;

    [NameOf("sound")] public string blenderSoundName = "";

    /// <summary>Replaces his body.</summary>
    public SceneObject spinningObject = null!;

    /// <summary>On the ground below him.</summary>
    public SceneObject? spinFloorDecal;

    private readonly Action<HealthBehaviour> onDeath;
    private IAudiable blenderSound = null!;
    private Sprite? body, spin;
    private NavMovementBehaviour? navMovement;
    private RangeAttackMeleeEventBehaviour? attack;
    private ChaseTargetActionScriptMeleeUnits? chase;
    private float blendDuration;
    private float time; // since the power was used
    private bool isUnderWay, isSounding;

    public HeroMechaPowerBlenderBehaviour()
    {
        onDeath = _ => StopSpecial();
        bleedingConfigurator = ConfigureBleeding;
        speedConfigurator = speed => speed.Configure(null, speedUpgradeMultiplier, blendDuration);
    }

    /// <summary>True while he spins.</summary>
    public bool IsBlending { get; private set; }

    public override bool KeepsGoal => true;

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        blendDuration = specialConfiguration.GetFloat("duration");
        ConfigureHits(specialConfiguration);
    }

    /// <summary>Ends the power immediately, whether he is already spinning or not.</summary>
    public void StopSpecial()
    {
        isUnderWay = false;
        if (isSounding) blenderSound.Stop();
        isSounding = false;
        if (IsBlending) Show(blending: false);
    }

    /// <summary>Called when he dies or is called home.</summary>
    public override void EndPower()
    {
        base.EndPower();
        StopSpecial();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        blenderSound = new AudioHandlerSoundGroup(blenderSoundName);
        body = animator == null ? null : animator.Get<Sprite>();
        spin = spinningObject.Get<Sprite>();
        navMovement = Get<NavMovementBehaviour>();
        attack = Get<RangeAttackMeleeEventBehaviour>();
        chase = Get<ChaseTargetActionScriptMeleeUnits>();
        if (health != null) health.EventDeath.Add(onDeath);
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(onDeath);
    }

    protected override void OnDisable() => StopSpecial();

    protected override void StartPower()
    {
        if (navMovement != null) navMovement.Stop();
        (time, isUnderWay) = (0, true);
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!isUnderWay) return;
        time += Time.Delta;
        if (time >= SoundDelay && !isSounding)
        {
            isSounding = true;
            blenderSound.Play(Transform);
        }
        if (time >= blendDuration - EndsEarly) StopSpecial();
        else if (IsBlending) StrikeAround(Time.Delta);
        else if (animator == null || specialClip == null || !animator.IsPlaying(specialClip)) ActivatePower();
    }

    protected override void OnLateFrame()
    {
        if (IsBlending && spin != null && body != null) spin.FlipX = body.FlipX;
    }

    private void ActivatePower()
    {
        Show(blending: true);
        ReadyHits();
        if (chase != null) chase.SetFormationPosition();
    }

    private void Show(bool blending)
    {
        IsBlending = blending;
        spinningObject.SetActive(blending);
        if (spinFloorDecal != null) spinFloorDecal.SetActive(blending);
        if (body != null) body.Enabled = !blending;
        if (attack != null) attack.Enabled = !blending;
    }
}
