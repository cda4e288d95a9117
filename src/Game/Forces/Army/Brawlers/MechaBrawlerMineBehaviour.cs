using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Drills for energy while there is no enemy to attack, until the player's energy is full.</summary>
[Setting("energyCollector.enabled?", Into = "abilityEnabled")]
public sealed partial class MechaBrawlerMineBehaviour : PhasedAbility, EnergyCollector
{
    /// <summary>The light on the mecha while it drills, and the ore in the ground.</summary>
    public SceneObject? glowLayer;
    public SceneObject? vozovaduLayer;

    public Sprite sprite = null!;
    public MechaBrawlerRangeAttack rangeAttack = null!;

    /// <summary>Played while it drills.</summary>
    [NameOf("sound")] public string drillSoundName = "";

    private readonly Accumulator energyCollectionRate = new() { total = 1 };
    [Setting("energyCollector.idleTimeToStart")] private readonly Accumulator idleTimeToStart = new() { total = 3 };
    private IAudiable drillSound = null!;
    [Setting("energyCollector.collectionAmount")] private float totalEnergyCollectionAmount;
    private bool collecting;

    public bool IsCollecting() => collecting;
    public bool IsEnabled() => Enabled;

    private PlayerControllerBase? Player => targetable!.GetPlayerController();

    public bool CanCollectEnergy() => Player is { Exists: true } player && player.energyRecoverEnabled && !player.IsEnergyFull();

    /// <summary>Every other action can interrupt it, even the chase: he helps those beside him.</summary>
    public override bool ShouldContinueActionsExecution() => true;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_CHASE;

    public override void RunPassive()
    {
        idleTimeToStart.Increase(Time.Delta);
        base.RunPassive();
    }

    public override bool AbilityCondition() => idleTimeToStart.IsFull() && CanCollectEnergy();

    public override void OnStartRunning()
    {
        MechaParts.Show(vozovaduLayer, sprite);
        abilityAnimation.PlayStart(this);
    }

    public override bool Run()
    {
        if (!base.Run()) return false;
        if (collecting && !CanCollectEnergy()) StopCollecting();
        return true;
    }

    public override void OnStopRunning()
    {
        if (collecting) idleTimeToStart.Deplete();
        EndMining();
        base.OnStopRunning();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        EndMining();
        idleTimeToStart.Deplete();
    }

    protected override void AfterMiddle()
    {
        if (collecting) abilityAnimation.PlayMiddle(this);
        else StopCollecting();
    }

    /// <summary>Called when the drill has reached the ground.</summary>
    protected override void TakeEffect()
    {
        if (collecting) return;
        collecting = true;
        energyCollectionRate.Deplete();
        MechaParts.Show(glowLayer, sprite);
        drillSound.Play(Transform);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        drillSound = new AudioHandlerSoundGroup(drillSoundName);
        rangeAttack.RaiseFireEvent.Add(OnBlow);
    }

    protected override void OnDestroy() => rangeAttack.RaiseFireEvent.Remove(OnBlow);

    protected override void OnPhysicsStep()
    {
        if (!collecting || !CanCollectEnergy()) return;
        if (!energyCollectionRate.IsDue(Time.Delta)) return;
        if (totalEnergyCollectionAmount > 0) Player!.CollectEnergy(totalEnergyCollectionAmount);
    }

    private void OnBlow(RangeAttackBehaviour attack, Battlefield.AttackTarget target) => idleTimeToStart.Deplete();

    private void StopCollecting()
    {
        EndMining();
        idleTimeToStart.Deplete();
        abilityAnimation.PlayEnd(this);
    }

    private void EndMining()
    {
        collecting = false;
        drillSound.Stop();
        MechaParts.Hide(glowLayer);
        MechaParts.Hide(vozovaduLayer);
    }
}
