using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>The boss of the Raad sinks into his portal, and his unit stays.</summary>
public sealed class RaadBossDeathActionScript : DeathActionScript
{
    private RaadBossModel model = null!; // from its creation on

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
