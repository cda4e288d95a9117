using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Squads;

/// <summary>Connects a unit to its squad, and tells the squad when the unit is damaged or dies.</summary>
public sealed class SquadMemberBehaviour : Component, SquadMember, Poolable
{
    /// <summary>If false, dead units keep their place in the squad.</summary>
    public bool removeOnDeath = true;

    [NotAuthored] public SquadBehaviour? squad;
    [NotAuthored] public int squadSlotIndex;

    // Created once, because units are constantly created and pooled.
    private readonly Action<HealthBehaviour, DamageData> onDamage;
    private readonly Action<HealthBehaviour> onDeath;
    private HealthBehaviour? health;

    public SquadMemberBehaviour() => (onDamage, onDeath) = (HandleDamageReceived, HandleDeath);

    /// <summary>Raised when the unit died and was removed from its squad.</summary>
    public Event<SquadMemberBehaviour, SquadBehaviour, HealthBehaviour> EventSquadMemberRemoved { get; } = new();

    /// <summary>Passes the previous squad and the new one.</summary>
    public Event<SquadBehaviour?, SquadBehaviour?> EventChangeSquad { get; } = new();

    public SquadBehaviour? Squad => squad;

    /// <summary>True for one of the members, which does everything that a squad does only once.</summary>
    public bool IsLeader { get; set; }

    public void SetSquad(SquadBehaviour? squad, int squadSlotIndex)
    {
        var previous = this.squad;
        (this.squad, this.squadSlotIndex) = (squad, squadSlotIndex);
        EventChangeSquad.Raise(previous, squad);
    }

    /// <summary>False if one of them has no squad.</summary>
    public bool IsSameSquad(SquadMemberBehaviour? other) => other != null && squad != null && squad == other.squad;

    public bool IsInFormation() => squad == null || squad.IsInFormation(squadSlotIndex);

    public void RecoverFormation()
    {
        if (squad != null) squad.RecoverFormation(squadSlotIndex);
    }

    public Vector2 GetFormationPosition() => squad == null ? Vector2.Zero : squad.GetSlotFormationPosition(squadSlotIndex);

    /// <summary>The next life of the unit is independent of this squad.</summary>
    public void OnPooled()
    {
        (squad, squadSlotIndex) = (null, 0);
        IsLeader = false;
        SquadShade.AsPainted.Dress(Object);
    }

    protected override void OnCreate() => Get<TargetableBehaviour>()?.SquadMember = this;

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
        if (squad != null) squad.UnitReceivedDamage(damage.Source?.Get<TargetableBehaviour>());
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
