using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Rangers throw grenades, each at a different target.</summary>
public sealed partial class ArmyMarineSpecialGranadeLauncherActionBehaviour : GranadeLauncherActionBehaviour
{
    [Setting("specialGranade?.enabled", false)] public bool specialEnabled = true;

    private readonly TargetMark mark = new(ModifierIdentifiers.ArmyMarineGrenadeTarget, 1);

    public bool SpecialEnabled { get => specialEnabled; set => specialEnabled = value; }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_2;

    public override void RunPassive()
    {
        if (!specialEnabled) return;
        base.RunPassive();
        if (!isActive && Exists(actions) && CheckRunConditions(checkTarget: true)) actions.StopRunningAction(this); // a magazine takes six seconds
    }

    public override bool Run() => specialEnabled && base.Run();

    public override void SetTarget(TargetableBehaviour? target)
    {
        base.SetTarget(target);
        mark.Put(target);
    }

    public override void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("specialGranade", null);
        if (block == null) return;
        base.OnConfiguration(block);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        targetSearcher.IsBetterTargetThanPreviousFn = mark.PreferUnmarked;
    }
}
