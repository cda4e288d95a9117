using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Toolbox;

public enum BossHeadState
{
    Idle = 0,
    BatteryBlast = 1,
    /// <summary>The head throws a bomb.</summary>
    Attack = 2,
    ReceivingDamage = 3,
    Dead = 4,
}

/// <summary>The body of the boss in a duel. This part charges and fires the battery blast, and the other one has the bombs.</summary>
[Requires(typeof(TargetableBehaviour))]
public partial class FellwrightBossHeadScript : Component, PriorityTargetBoundsProvider, IConfigurationReceiver
{
    private const float BlastRise = 400, LightFadeTime = 0.2f;

    [MoveOf(nameof(animationController), Loops = true)] public string idleAnimationName = "Idle";
    [MoveOf(nameof(animationController))] public string chargingAnimationName = "BatteryBlastStart";
    [MoveOf(nameof(animationController), Tells = ["fire_spawn"])] public string fireAnimationName = "BatteryBlastFire";
    [MoveOf(nameof(animationController), Tells = ["bomb_spawn"])] public string bombAnimationName = "SpawnBomb";
    [MoveOf(nameof(animationController))] public string damageAnimationName = "FellwrightBossDmg";
    [MoveOf(nameof(animationController))] public string deathAnimationName = "Death";

    public AnimationController animationController = null!;
    public Sprite cannonLight = null!;
    public BatteryBlastChargeBallController chargeBallsController = null!;
    public CaptureIndicatorCanvasViewScript batteryBlastChargeView = null!;
    public FellwrightBossParticlesSpawner batteryBlastParticlesSpawner = null!;
    public Template batteryBlastTemplate = null!;

    /// <summary>Where shots start; z is the height.</summary>
    public Vector3 spawnOffset = new(0, 0, 147);

    /// <summary>Seconds.</summary>
    [Setting("batteryblast?.chargingTime?")] public Accumulator chargingBatteryCooldown = new() { total = 5 };

    // Used when the blast passes over the player's head. Without a magnitude or a fade, that effect is left out.
    public ShakeCameraParameters shakeCameraParameters;
    public CameraFlashConfiguration playerHitEffectParameters;

    /// <summary>Relative to the object's position.</summary>
    public Bounds targetViewIndicatorBounds;

    private readonly AttackTarget nobody = new();
    private Action<FellwrightBossHeadScript>? onBatteryBlastChargeCompleted, onBatteryBlastCompleted, onBatteryBlastHitsPlayer;
    private TargetableBehaviour targetable = null!;
    private bool waitingBatteryBlast, chargingBatteryBlast;

    public Event EventBoundsChanged { get; } = new();

    public BossHeadState HeadState { get; private set; }

    public virtual Bounds GetBounds() => targetViewIndicatorBounds;

    public virtual Vector3 GetPosition() => Transform.Shown;

    public void Init()
    {
        targetable = Get<TargetableBehaviour>()!;
        batteryBlastChargeView.Object.SetActive(false);
        cannonLight.Alpha = 0;
        poisonCloudConfiguration.poisonCloudDamage.areaDamageRange = poisonCloudConfiguration.poisonCloudRangeInterval.b;
        animationController.EventAnimation.Add(OnAnimationEvent);
        animationController.EventAnimationCompleted.Add(OnAnimationCompleted);
        Idle();
    }

    public void Idle()
    {
        HeadState = BossHeadState.Idle;
        animationController.PlayAnimation(idleAnimationName);
        if (!waitingBatteryBlast) return;
        waitingBatteryBlast = false;
        StartCharging();
    }

    /// <summary>The blast begins once the head has finished what it is doing.</summary>
    public virtual void BatteryBlast(Action<FellwrightBossHeadScript> onChargeCompleted, Action<FellwrightBossHeadScript> onCompleted,
        Action<FellwrightBossHeadScript> onHitsPlayer)
    {
        if (HeadState == BossHeadState.BatteryBlast) return;
        (onBatteryBlastChargeCompleted, onBatteryBlastCompleted, onBatteryBlastHitsPlayer) = (onChargeCompleted, onCompleted, onHitsPlayer);
        if (HeadState == BossHeadState.Idle) StartCharging();
        else waitingBatteryBlast = true;
    }

    /// <summary>A blast that is already flying still hits.</summary>
    public void AbortBatteryBlast()
    {
        waitingBatteryBlast = false;
        if (HeadState != BossHeadState.BatteryBlast) return;
        chargingBatteryBlast = false;
        onBatteryBlastChargeCompleted = onBatteryBlastCompleted = null;
        batteryBlastChargeView.Object.SetActive(false);
        HideCannonLight();
    }

    public virtual void DamageAnimation() => Suffer(BossHeadState.ReceivingDamage, damageAnimationName);

    public virtual void DeathAnimation() => Suffer(BossHeadState.Dead, deathAnimationName);

    protected override void OnPhysicsStep()
    {
        if (!chargingBatteryBlast) return;
        chargingBatteryCooldown.Increase(Time.Delta);
        if (!chargingBatteryCooldown.IsFull()) return;
        chargingBatteryBlast = false;
        animationController.PlayAnimation(fireAnimationName);
        batteryBlastChargeView.Hide();
        Tell(ref onBatteryBlastChargeCompleted);
    }

    protected override void OnLateFrame()
    {
        if (chargingBatteryBlast) batteryBlastChargeView.Fill(chargingBatteryCooldown.GetAlpha());
    }

    protected override void OnDestroy()
    {
        animationController.EventAnimation.Remove(OnAnimationEvent);
        animationController.EventAnimationCompleted.Remove(OnAnimationCompleted);
    }

    private void StartCharging()
    {
        HeadState = BossHeadState.BatteryBlast;
        animationController.PlayAnimation(chargingAnimationName);
        chargingBatteryBlast = true;
        chargingBatteryCooldown.Deplete();
        batteryBlastChargeView.Object.SetActive(true);
        batteryBlastChargeView.Show();
        batteryBlastChargeView.Fill(0);
        Work.Cancel(cannonLight.Object);
        cannonLight.Alpha = 0;
        Tween.Alpha(cannonLight.Object, 1, chargingBatteryCooldown.total);
        chargeBallsController.Init(chargingBatteryCooldown.total);
    }

    private void Suffer(BossHeadState state, string move)
    {
        AbortBatteryBlast();
        HeadState = state;
        animationController.PlayAnimation(move);
    }

    private void HideCannonLight()
    {
        Work.Cancel(cannonLight.Object);
        Tween.Alpha(cannonLight.Object, 0, LightFadeTime);
        chargeBallsController.Stop();
    }

    private void OnAnimationEvent(string move, string text)
    {
        if (text == "bomb_spawn") InternalSpawnBombAttack();
        else if (text == "fire_spawn") SpawnBlast();
    }

    private void OnAnimationCompleted(AnimationController from, string move)
    {
        if (move == fireAnimationName)
        {
            batteryBlastChargeView.Object.SetActive(false);
            Tell(ref onBatteryBlastCompleted);
            Idle();
        }
        else if (move == bombAnimationName || move == damageAnimationName) Idle();
    }

    private void SpawnBlast()
    {
        HideCannonLight();
        batteryBlastParticlesSpawner.SpawnParticles();
        var blast = PoolManager.Spawn(batteryBlastTemplate);
        if (blast == null) return;
        var arc = blast.Get<ParabolaBehaviour>()!;
        var start = Transform.Position with { Z = 0 } + spawnOffset;
        arc.EventDestinationReached.Add(OnBlastArrived);
        arc.Fire(start, start with { Z = start.Z + BlastRise }, nobody);
    }

    private void OnBlastArrived(ProjectileBaseScript projectile, TargetableBehaviour? target)
    {
        projectile.EventDestinationReached.Remove(OnBlastArrived);
        shakeCameraParameters.Shake(projectile.Projectile!.CurrentPosition.ToVector3());
        if (playerHitEffectParameters.fadeOutTime > 0) UniqueGameObjects.GetWorld()!.EffectsController!.GetCameraFlash().Flash(playerHitEffectParameters);
        PoolManager.ReturnToPoolOrDestroy(projectile.Object);
        onBatteryBlastHitsPlayer?.Invoke(this);
    }

    // The callback is cleared first, because it can start the next blast immediately.
    private void Tell(ref Action<FellwrightBossHeadScript>? callback)
    {
        var told = callback;
        callback = null;
        told?.Invoke(this);
    }
}
