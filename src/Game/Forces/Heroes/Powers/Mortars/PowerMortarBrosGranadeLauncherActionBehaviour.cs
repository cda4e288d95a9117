using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>After each movement, a mortar has to be set up before it can fire.</summary>
[Setting("range.minRange?", Into = "range.minRange")]
[Setting("range.maxRange?", Into = "range.maxRange")]
[Setting("range.reload", Into = "cooldown")]
[Setting("damage?", Into = "damage")]
[Setting("damage?", Into = "searcherParams")]
public sealed partial class PowerMortarBrosGranadeLauncherActionBehaviour : GranadeLauncherActionBehaviour, CanAttackValidator
{
    /// <summary>The soldier's clip while his mortar is being set up.</summary>
    [NameOf("clip")] public string readyAnimationName = "";

    [Setting("delayToInstall", 0)] private readonly Accumulator delayToInstall = new();
    private GranadeLauncherInstallerScript installer = null!;
    private IdleBehaviour idle = null!;
    private ChangeRallyPointBehaviour way = null!;
    private Clip restingClip = null!, readyClip = null!;

    public MovementSpaceType TargetSpace => searcherParams.movementTargetType;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    /// <summary>While he walks, he carries the mortar on his back.</summary>
    public override void RunPassive()
    {
        base.RunPassive();
        idle.SetIdleClip(installer.IsReady && !way.IsRunning() ? readyClip : restingClip);
    }

    public override bool Run()
    {
        if (installer.IsReady)
        {
            if (!CheckRunConditions(checkTarget: !IsLaunching)) return false;
            isActive = true;
            return PerformLaunch();
        }
        if (!delayToInstall.IsFull()) return false;
        installer.UpdateInstallation(Time.Delta);
        return true;
    }

    // Without the base class, for which "cooldown" is a number. Here it is a block, the one of the power.
    public override void OnConfiguration(Configuration configuration) => ReadSettings(configuration);

    protected override void OnCreate()
    {
        base.OnCreate();
        installer = Get<GranadeLauncherInstallerScript>()!;
        (idle, readyClip) = (Get<IdleBehaviour>()!, SpriteCache.Instance.GetAnimation(readyAnimationName));
        restingClip = SpriteCache.Instance.GetAnimation(idle.idleClipName);
        way = Get<ChangeRallyPointBehaviour>()!;
        way.EventRallyPointReached.Add((_, _) =>
        {
            installer.Reset();
            delayToInstall.Deplete();
        });
        flipToTarget = false;
        randomDelay.total = 0;
        randomDelay.Deplete();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        installer.Reset();
        idle.SetIdleClip(restingClip); // he is seen before his first step
        cooldown.Deplete();
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        delayToInstall.Increase(Time.Delta);
    }
}
