using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Repairs a damaged building of the player nearby until it is fully repaired or destroyed.</summary>
[Setting("repair.range", Into = "range.maxRange")]
[Setting("repair.cooldown", Into = "cooldown")]
public sealed partial class ArmyGunnerRepairActionBehaviour : PhasedAbility, IConfigurationReceiver
{
    /// <summary>Shown on the building.</summary>
    public Template? repairModifierEffectTemplate;

    [Setting("repair.repairTick")] private readonly Accumulator repairTick = new() { total = 0.1f };
    private readonly TargetMark mark = new(ModifierIdentifiers.ArmyGunnerRepairTargetingModifier, 2);
    private readonly Action<BaseDurationModifier> repairModifierConfigurator;
    private PoolableStructReference<TargetableBehaviour> targetStructure;
    private World? world;
    private Sprite? sprite;
    private float repairHealthPerTick;
    private bool repairCompleted;

    public ArmyGunnerRepairActionBehaviour() => repairModifierConfigurator = repair => repair.Configure(repairModifierEffectTemplate, 0.5f);

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_0;

    public override bool AbilityCondition() => FindTarget();

    public override void OnStartRunning()
    {
        repairCompleted = false;
        repairTick.Deplete();
        if (sprite != null) sprite.FlipX = targetStructure.Reference!.GetPosition().X <= Transform.Position.X;
        abilityAnimation.PlayStart(this);
    }

    public override bool Run()
    {
        if (!base.Run()) return false;
        if (!repairCompleted) Repair();
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        repairCompleted = false;
        targetStructure.Reference = null;
        cooldown.Deplete();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("repair");
        SetEnabled(block.GetBool("enabled", false));
        repairHealthPerTick = block.GetFloat("repairHealthPerSecond") * repairTick.total;
    }

    protected override void AfterMiddle()
    {
        if (repairCompleted) abilityAnimation.PlayEnd(this);
        else abilityAnimation.PlayMiddle(this);
    }

    protected override void TakeEffect() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
        sprite = GetInChildren<Sprite>();
    }

    /// <summary>Prefers a building that isn't being repaired yet.</summary>
    private bool FindTarget()
    {
        targetStructure.Reference = null;
        if (world == null) return false;
        TargetableBehaviour? chosen = null;
        var place = targetable!.GetPosition();
        foreach (var structure in world.GetQuadTree(Players.PLAYER_0).Enumerator(Utils.BoundsFromRange(place, range.maxRange)))
        {
            if (!NeedsRepair(structure) || !structure.CollidesRange(place, range.maxRange)) continue;
            if (chosen == null || !mark.IsOn(structure)) chosen = structure;
        }
        if (chosen == null) return false;
        mark.Put(chosen);
        targetStructure.Reference = chosen;
        return true;
    }

    private static bool NeedsRepair(TargetableBehaviour structure) =>
        structure.targetType == TargetType.Structure && CanBeRepaired(structure) && !structure.health!.IsFull();

    /// <summary>Includes a refinery that its towers protect. Buildings under construction or being sold aren't selectable.</summary>
    private static bool CanBeRepaired(TargetableBehaviour structure) =>
        structure.IsActiveAndEnabled && structure.health != null && structure.IsAlive() && structure.IsSelectable();

    private void Repair()
    {
        var structure = targetStructure.Reference;
        if (structure == null || !CanBeRepaired(structure))
        {
            Complete();
            return;
        }
        if (!repairTick.IsDue(Time.Delta)) return;
        structure.health!.Heal(repairHealthPerTick);
        if (structure.health.IsFull()) Complete();
        else ModifierUtils.AddModifier(structure.modifiers, ModifierIdentifiers.ArmyGunnerRepairModifier, repairModifierConfigurator);
    }

    private void Complete()
    {
        repairCompleted = true;
        targetStructure.Reference = null;
        abilityAnimation.PlayEnd(this);
    }
}
