using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Levels his pole at somebody who is too far for a blow. From the mark of the clip to its end energy leaves it.</summary>
public class HeroZudarudLaserAttackBehaviour : GenericAnimatedAbilityBehaviour, IConfigurationReceiver
{
    public HeroZudArudLaserLauncherRangeAttackBehaviour laserLauncher = null!;

    private static readonly IEnumerator<Wait> nothingMore = Enumerable.Empty<Wait>().GetEnumerator(); // a routine each time would be garbage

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
