using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>
/// Takes so long to aim that the victim can be saved: everyone can see a mark on the victim, a laser that leads back to the gun, and the
/// gun itself while it is aiming. Just before the shot, the lens gleams.
/// </summary>
public sealed partial class PeripheralSupressorAimTargetScript : ArmyAimTargetScript, Poolable
{
    private const float Anticipation = 6.5f / 30;
    private const float VisionFadeTime = 0.25f;

    [NameOf("clip")] public string sightAnimationName = "peripherals_supressor_sight";

    /// <summary>Used for the last <see cref="finalSightTime"/> seconds.</summary>
    [NameOf("clip")] public string finalSightAnimationName = "peripherals_supressor_sight_final";
    [Setting("range?.finalSightTime?")] public float finalSightTime = 2;

    /// <summary>The gleam. It disappears by itself.</summary>
    public Template? anticipationTemplate;

    /// <summary>From the muzzle toward the target.</summary>
    public float anticipationOffsetInDirection = 10;

    /// <summary>Lets the player see the gun.</summary>
    public FixedUnitVisionScript temporaryVision = null!;
    [Setting("armyTemporaryVisionRange?")] public float temporaryVisionRange = 70;

    /// <summary>If true, the gun stays in sight after it has aimed for the first time.</summary>
    [Setting("staysInSight?")] public bool staysInSight;

    /// <summary>If true, a ring on the victim shows how much time is left.</summary>
    [Setting("showsAimTime?")] public bool showsAimTime;
    [NameOf("sound")] public string aimSoundName = "";

    private readonly Accumulator finalSightCooldown = new();
    private readonly Accumulator anticipationCooldown = new();
    private Clip sightClip = null!, finalSightClip = null!;
    private PoolableGameObjectStructReference gleam;
    private IAudiable? aimSound;

    /// <summary>True if the settings give it time to aim. Otherwise it shoots immediately.</summary>
    public bool IsAble { get; private set; } = true;

    public void OnPooled()
    {
        if (gleam.Reference is { } shown) PoolManager.ReturnToPoolOrDestroy(shown);
        gleam.Reference = null;
        temporaryVision.Object.SetActive(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sightClip = SpriteCache.Instance.GetAnimation(sightAnimationName);
        finalSightClip = SpriteCache.Instance.GetAnimation(finalSightAnimationName);
        if (aimSoundName.Length > 0) aimSound = new AudioHandlerSoundGroup(aimSoundName);
        temporaryVision.Object.SetActive(false);
    }

    /// <summary>It can only aim while it is dug in.</summary>
    protected override void SetAble(bool able) => IsAble = able;

    protected override void BecomeActive()
    {
        base.BecomeActive();
        if (rangeAttack is PeripheralSupressorRangeAttackScript attack) attack.Claim(AimingTarget);
        Restart(finalSightCooldown, finalSightTime);
        Restart(anticipationCooldown, Anticipation);
        CreateLaserSight();
    }

    /// <summary>Does nothing, because the attack never looks for targets itself.</summary>
    protected override void SetFindTargetFromRangeAttack(bool enabled) { }

    protected override void OnRunActive()
    {
        if (IsDue(finalSightCooldown)) ShowSight(finalSightClip);
        if (IsDue(anticipationCooldown)) Gleam();
    }

    protected override void CreateSight()
    {
        base.CreateSight();
        ShowSight(sightClip);
        if (showsAimTime && sight != null) sight.GetInChildren<PeripheralSupressorSightTimeScript>(includeInactive: true)?.Show(aimDuration, finalSightTime);
        aimSound?.Play(Transform);
    }

    protected override void CreateLaserSight()
    {
        base.CreateLaserSight();
        if (temporaryVision.Object.ActiveSelf) return;
        temporaryVision.Object.SetActive(true);
        temporaryVision.visionRange = temporaryVisionRange;
        temporaryVision.FadeIn(VisionFadeTime);
    }

    protected override void DestroyLaserSight()
    {
        base.DestroyLaserSight();
        if (temporaryVision != null && !staysInSight) temporaryVision.Object.SetActive(false);
    }

    private void Restart(Accumulator timer, float before)
    {
        timer.total = aimDuration.total - before;
        timer.Deplete();
    }

    /// <summary>True in a single step. If aiming takes less time than this, it is never true.</summary>
    private static bool IsDue(Accumulator timer)
    {
        if (timer.IsFull()) return false;
        timer.Increase(Time.Delta);
        return timer.IsFull();
    }

    private void ShowSight(Clip clip)
    {
        var target = AimingTarget;
        if (sight == null || target == null) return;
        sight.SetAnimationClip(clip);
        sight.Target(target);
    }

    private void Gleam()
    {
        if (anticipationTemplate == null || rangeAttack is not PeripheralSupressorRangeAttackScript attack) return;
        var shown = PoolManager.Spawn(anticipationTemplate);
        if (shown == null) return;
        var muzzle = attack.GetOriginWithOffset().ProjectFrom3d();
        var way = attack.GetAttackTarget().GetTargetPosition().ProjectFrom3d() - muzzle;
        var direction = way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(way);
        shown.Transform.Place((muzzle + direction * anticipationOffsetInDirection).ToVector3());
        shown.Transform.LocalAngle = float.RadiansToDegrees(direction.CCPToAngle());
        gleam.Reference = shown;
    }
}
