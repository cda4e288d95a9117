using Quellmarch.Combat;
using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Toolbox;

/// <summary>For a hero who has no ability for his pole: its launcher opens with a plain shot, and stays open until the attack stops.</summary>
public sealed class HeroZudarudRangeAttackBehaviour : RangeAttackBehaviour
{
    public HeroZudArudLaserLauncherRangeAttackBehaviour rayLauncher = null!;
    public ReloadAttackBehaviour reload = null!;

    protected override ReloadAttackBehaviour? ReloadAction => reload;

    public override bool Fire()
    {
        rayLauncher.launcherEnabled = true;
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        rayLauncher.launcherEnabled = firePerformed = false;
        remainingBullets = 0;
        damageCooldown.Reset();
        fireTimeCooldown.Reset();
        LoseTarget();
    }

    public override void OnConfiguration(Configuration configuration) => base.OnConfiguration(configuration.GetConfiguration("energyPole"));

    protected override void OnCreate()
    {
        base.OnCreate();
        rayLauncher.launcherEnabled = false;
    }

    protected override void UpdateAnimation()
    {
        if (!firePerformed) base.UpdateAnimation();
    }
}
