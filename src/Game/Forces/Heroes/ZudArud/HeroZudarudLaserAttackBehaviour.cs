using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Points his pole at an enemy that is too far away for a melee hit. Energy comes out of it from the clip's event until its end.</summary>
public sealed class HeroZudarudLaserAttackBehaviour : GenericAnimatedAbilityBehaviour, IConfigurationReceiver
{
    public HeroZudArudLaserLauncherRangeAttackBehaviour laserLauncher = null!;

    private static readonly IEnumerator<Wait> nothingMore = Enumerable.Empty<Wait>().GetEnumerator(); // avoids allocating a new enumerator each time

    private readonly AbilityAim aim = new();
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

    public void OnConfiguration(Configuration configuration)
    {
        var pole = configuration.GetConfiguration("energyPole");
        ConfigurationUtils.ConfigureRange(pole, range);
        cooldown.total = pole.GetConfiguration("range").GetFloat("reload");
        ConfigurationUtils.ConfigureSearcherParams(aim.Search, pole);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        aim.Init(targetable!);
    }
}
