using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>A reactor that can be destroyed. The explosion destroys the neighboring ones and damages the enemies around it.</summary>
public sealed partial class ArmyReactorMinigamesScript : ArmyReactor
{
    public List<TargetableBehaviour> targetablesToExplodeOnDeath = [];
    public List<string> targetTeams = [Players.PLAYER_1];
    [Setting("explosionAreaDamage?"), Setting("explosionAreaDamage?.damageReducedByDistance?", Into = "areaDamageReducedByDistance")]
    public Damage damage = new();

    protected override void OnCreate()
    {
        base.OnCreate();
        Get<HealthBehaviour>()!.EventDeath.Add(HandleDeath);
    }

    private void HandleDeath(HealthBehaviour dead)
    {
        foreach (var neighbour in targetablesToExplodeOnDeath)
            if (neighbour != null && neighbour.Object.ActiveInScene && neighbour.health is { Exists: true } health && health.IsAlive()) health.ForceKill();
        Utils.DoDamage(Object, Transform.Position with { Z = 0 }, new DamageParameter { damage = damage, targetPlayers = targetTeams, bleed = true });
    }
}
