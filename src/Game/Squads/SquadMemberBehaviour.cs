using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Squads;

/// <summary>Ties a unit to its squad, and tells it when the unit is hurt or falls.</summary>
public class SquadMemberBehaviour : Component, SquadMember, Poolable
{
    /// <summary>Off, the dead keep their place in the squad.</summary>
    public bool removeOnDeath = true;

    [NotAuthored] public SquadBehaviour? squad;
    [NotAuthored] public int squadSlotIndex;

    // Made once: units come and go all the time.
    private readonly Action<HealthBehaviour, DamageData> onDamage;
    private readonly Action<HealthBehaviour> onDeath;
    private HealthBehaviour? health;

    public SquadMemberBehaviour() => (onDamage, onDeath) = (HandleDamageReceived, HandleDeath);

    /// <summary>Death took it out of its squad.</summary>
    public Event<SquadMemberBehaviour, SquadBehaviour, HealthBehaviour> EventSquadMemberRemoved { get; } = new();

    /// <summary>The previous squad and the new one.</summary>
    public Event<SquadBehaviour?, SquadBehaviour?> EventChangeSquad { get; } = new();

    public SquadBehaviour? Squad => squad;

    /// <summary>Of all members, one does what a squad does only once.</summary>
    public bool IsLeader { get; set; }

    public void SetSquad(SquadBehaviour? squad, int squadSlotIndex)
    {
        var previous = this.squad;
        (this.squad, this.squadSlotIndex) = (squad, squadSlotIndex);
        EventChangeSquad.Raise(previous, squad);
    }

    /// <summary>False when either has no squad.</summary>
    public bool IsSameSquad(SquadMemberBehaviour? other) => other != null && squad != null && squad == other.squad;

    public bool IsInFormation() => squad == null || squad.IsInFormation(squadSlotIndex);

    public void RecoverFormation()
    {
        if (squad != null) squad.RecoverFormation(squadSlotIndex);
    }

    public Vector2 GetFormationPosition() => squad == null ? Vector2.Zero : squad.GetSlotFormationPosition(squadSlotIndex);

    public void OnSpawned() { }

    /// <summary>Its next life has nothing to do with this squad.</summary>
    public void OnPooled()
    {
        (squad, squadSlotIndex) = (null, 0);
        IsLeader = false;
    }

    protected override void OnEnable()
    {
        health = Get<HealthBehaviour>();
        if (health == null) return;
        health.EventDamageReceived.Add(onDamage);
        health.EventDeath.Add(onDeath);
    }

    protected override void OnDisable()
    {
        if (health == null) return;
        health.EventDamageReceived.Remove(onDamage);
        health.EventDeath.Remove(onDeath);
    }

    private void HandleDamageReceived(HealthBehaviour health, DamageData damage)
    {
        if (squad != null) squad.UnitReceivedDamage();
    }

    private void HandleDeath(HealthBehaviour health)
    {
        if (squad == null) return;
        if (!removeOnDeath)
        {
            if (!squad.CanBeTouched()) squad.UnselectFromBackground();
            return;
        }
        EventSquadMemberRemoved.Raise(this, squad, health);
        squad.RemoveUnitFromSquad(this);
        SetSquad(null, squadSlotIndex);
    }
}
