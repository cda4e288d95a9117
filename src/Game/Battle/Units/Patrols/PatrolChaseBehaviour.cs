using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Units;

/// <summary>A group of guards. If one of them is attacked, several respond.</summary>
public sealed partial class PatrolChaseBehaviour : Component
{
    public List<SceneObject> enemies = [];

    /// <summary>The number of guards sent before the count starts over.</summary>
    [Setting("patrol_chase?.maxChasingUnits?")] public int maxEnemiesForced = 3;

    private int currentEnemiesForced;

    public void AddEnemy(SceneObject unit, bool addToList)
    {
        var health = unit.Get<HealthBehaviour>();
        if (health != null)
        {
            health.EventDamageReceived.Add(OnDamageReceived);
            health.EventDeath.Add(OnLost);
            health.EventDestroyed.Add(OnLost); // some return to their pool alive, and serve in a different group in their next life
        }
        if (addToList) enemies.Add(unit);
    }

    protected override void OnStart()
    {
        foreach (var enemy in enemies)
            if (enemy != null) AddEnemy(enemy, addToList: false);
    }

    private void OnLost(HealthBehaviour member)
    {
        member.EventDamageReceived.Remove(OnDamageReceived);
        member.EventDeath.Remove(OnLost);
        member.EventDestroyed.Remove(OnLost);
        enemies.Remove(member.Object);
    }

    private void OnDamageReceived(HealthBehaviour member, DamageData damage)
    {
        var source = damage.Source;
        var attacker = source == null ? null : source.Get<TargetableBehaviour>();
        if (attacker == null) return;
        var engage = member.Get<EngageTargetWithinPatrolZoneAIActionBehaviour>();
        var patrol = engage == null || !engage.Enabled ? null : engage.patrolZoneAiAction;
        var zone = patrol == null ? null : patrol.GetPatrolZone();
        if (zone == null) return;
        if (zone is EnemiesPatrolZoneBehaviour { maxChasingUnits: > 0 } enemyZone) maxEnemiesForced = enemyZone.maxChasingUnits;
        if (!engage!.ForcedTarget) Answer(member.Object, attacker);
    }

    private void Answer(SceneObject member, TargetableBehaviour attacker)
    {
        var squadMember = attacker.Get<SquadMemberBehaviour>();
        var squad = squadMember == null ? null : squadMember.squad;
        var target = attacker;
        if (squad != null && enemies.Contains(member)) Force(member, squad, ref target);
        for (var i = 0; i < enemies.Count; i++)
        {
            if (currentEnemiesForced == maxEnemiesForced)
            {
                currentEnemiesForced = 0;
                return;
            }
            if (enemies[i] != null) Force(enemies[i], squad, ref target);
        }
    }

    /// <summary>Each of them attacks a different member of the attacker's squad.</summary>
    private void Force(SceneObject enemy, SquadBehaviour? squad, ref TargetableBehaviour target)
    {
        var engage = enemy.Get<EngageTargetWithinPatrolZoneAIActionBehaviour>();
        if (engage == null || engage.ForcedTarget) return;
        var other = squad == null ? null : DrawMember(squad);
        if (other != null) target = other;
        currentEnemiesForced++;
        engage.ForceTarget(target);
    }

    /// <summary>Never selects the last member, unless there is only one.</summary>
    private static TargetableBehaviour? DrawMember(SquadBehaviour squad)
    {
        if (squad.squadSlots.Count == 0) return null;
        var unit = squad.squadSlots[Rng.Range(0, Math.Max(1, squad.squadSlots.Count - 1))].unit;
        return unit == null ? null : unit.Get<TargetableBehaviour>();
    }
}
