using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Army;

/// <summary>
/// The ray of a channeller. With upgrades, it sometimes slows its target or kills it instantly; the longer it burns, the higher the
/// chance to kill.
/// </summary>
public sealed partial class MasterChannellerRayAttackScript : ArmyUnitRayAttackScript
{
    private const float Percent = 100;

    public Template? slowModifierFx;

    [Carries(typeof(MasterChannellerInstakillScript))] public Template? instakillControllerTemplate;
    [NameOf("sound")] public string soundInstakillName = "";

    private readonly TargetMark mark = new(ModifierIdentifiers.MasterChannellerRayTargetingModifier, 2);
    private readonly Action<SpeedModifier> configureSpeedModifierDelegate;

    [Setting("rayAttack.slow.cooldown?")] private readonly Accumulator slowCooldown = new() { total = 15 };
    [Setting("rayAttack.slow.slowMultiplier?")] private float slowModifierMultiplier = 0.5f;
    [Setting("rayAttack.slow.slowDuration?")] private float slowModifierDuration = 0.25f;
    [Setting("rayAttack.slow.enabled?")] private bool slowEnabled;

    [Setting("rayAttack.instakill.checkCooldown")] private readonly Accumulator instakillCheckCooldown = new();
    [Setting("rayAttack.instakill.chancePercentage")] private float instakillOriginalChance;
    [Setting("rayAttack.instakill.chanceIncrementRate")] private float instakillChanceIncrement; // percent
    private float instakillChance;
    [Setting("rayAttack.instakill.enabled?")] private bool instakillEnabled;
    private IAudiable? soundInstakill;

    public MasterChannellerRayAttackScript() =>
        configureSpeedModifierDelegate = slow => slow.Configure(slowModifierFx, slowModifierMultiplier, slowModifierDuration);

    public override void FindTarget()
    {
        base.FindTarget();
        mark.Put(attackTarget.GetTarget());
    }

    public override void RunPassive()
    {
        base.RunPassive();
        slowCooldown.Increase(Time.Delta);
        instakillCheckCooldown.Increase(Time.Delta);
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        instakillChance = instakillOriginalChance;
    }

    public override void OnSpawned()
    {
        base.OnSpawned();
        slowCooldown.Fill();
    }

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        ReadSettings(configuration);
        slowCooldown.Fill();
        instakillChance = instakillOriginalChance;
    }

    protected override bool ShouldRetargetPriorityTargets() => true;

    protected override void UpdateRay()
    {
        base.UpdateRay();
        var target = attackTarget.GetTarget();
        if (target == null || !target.IsAlive()) return;
        if (slowEnabled && slowCooldown.IsFull())
        {
            ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.MasterChannellerRayAttackSlowModifier, configureSpeedModifierDelegate);
            slowCooldown.Deplete();
        }
        if (!instakillEnabled || !instakillCheckCooldown.IsFull()) return;
        if (Rng.Range(0, Percent) <= instakillChance) Instakill(target);
        instakillCheckCooldown.Deplete();
        instakillChance += instakillChanceIncrement;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        targetSearcher.IsBetterTargetThanPreviousFn = mark.PreferUnmarked;
        soundInstakill = new AudioHandlerSoundGroup(soundInstakillName);
    }

    private void Instakill(TargetableBehaviour target)
    {
        if (instakillControllerTemplate == null || !target.CanBeInstakilled || !target.CanBeTarget) return;
        soundInstakill?.Play(Transform);
        var controller = PoolManager.Spawn(instakillControllerTemplate);
        if (controller != null) controller.Get<MasterChannellerInstakillScript>()!.Init(attackTarget);
    }
}
