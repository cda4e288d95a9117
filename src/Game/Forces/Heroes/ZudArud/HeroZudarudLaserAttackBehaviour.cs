using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Points his pole at an enemy that is too far away for a melee hit. Energy comes out of it from the clip's event until its end.</summary>
[Setting("energyPole.range?", Into = "range")]
[Setting("energyPole.range.reload", Into = "cooldown")]
public sealed partial class HeroZudarudLaserAttackBehaviour : GenericAnimatedAbilityBehaviour
{
    public HeroZudArudLaserLauncherRangeAttackBehaviour laserLauncher = null!;

    private static readonly IEnumerator<Wait> nothingMore = Enumerable.Empty<Wait>().GetEnumerator(); // avoids allocating a new enumerator each time

    [Setting("energyPole", Into = "Search")] private readonly AbilityAim aim = new();
    private readonly Accumulator findTargetsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };

    public override void RunPassive()
    {
        base.RunPassive();
        findTargetsCooldown.Increase(Time.Delta);
    }

    public override bool AbilityCondition()
    {
        if (!findTargetsCooldown.IsFull()) return false;
        findTargetsCooldown.Reset();
        return aim.Find(range);
    }

    public override void PlayAbilityAnimation()
    {
        base.PlayAbilityAnimation();
        animator!.Sprite!.FlipX = aim.Target.GetTargetPosition().X <= targetable!.GetPosition().X;
    }

    public override IEnumerator<Wait> OnAbilityAnimationEvent()
    {
        laserLauncher.launcherEnabled = !laserLauncher.launcherEnabled;
        return nothingMore;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        laserLauncher.launcherEnabled = false;
        cooldown.Reset();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        aim.Init(targetable!);
    }
}
