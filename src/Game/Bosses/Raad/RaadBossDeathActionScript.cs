using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>The boss of the Raad sinks into his portal, but his unit stays.</summary>
public sealed class RaadBossDeathActionScript : DeathActionScript
{
    private RaadBossModel model = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        model = GetInChildren<RaadBossModel>(includeInactive: true)!;
    }

    protected override void HandleDeathEvent(HealthBehaviour dead)
    {
        if (!CanHandleDeath()) return;
        PerformDeath();
        model.Death(OnSunk);
    }

    private void OnSunk()
    {
        OnDeathAnimationFinished();
        StopDeath();
    }
}
