using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Squads;

namespace Quellmarch.Units;

/// <summary>The unit as a whole, for code that activates or deactivates it.</summary>
public class UnitScript : Component
{
    protected TargetableBehaviour? targetable;
    protected HealthBehaviour? health;
    protected DisableActionScript? disableAction;
    protected SquadMemberBehaviour? squadMember;
    protected ModifiersBehaviour? modifiers;

    public bool Targetable
    {
        get => targetable!.canBeTarget;
        set => targetable!.CanBeTarget = value;
    }

    /// <summary>Whether the unit counts when control points are captured.</summary>
    public bool CanCapture
    {
        get => targetable!.GetCaptureWeight() > 0;
        set => targetable!.CaptureMultiplier = value ? 1 : 0;
    }

    /// <summary>Counted: each caller that sets it to false has to set it to true again, once.</summary>
    public bool Selectable
    {
        get => targetable!.IsSelectable();
        set => targetable!.SetSelectable(value);
    }

    public bool Vulnerable
    {
        get => health!.Enabled;
        set => health!.Enabled = value;
    }

    /// <summary>The player's squad to which it belongs.</summary>
    public SquadBehaviour? Squad => squadMember == null ? null : squadMember.squad;

    /// <summary>Activates or deactivates the unit. Each deactivation has to be undone by one activation.</summary>
    public void SetActive(bool active)
    {
        if (targetable != null)
        {
            targetable.CanBeTarget = active;
            targetable.Enabled = active;
        }
        if (health != null) health.Enabled = active;
        if (targetable != null) Selectable = active;
        if (disableAction == null) return;
        if (active) disableAction.EnableObject();
        else disableAction.DisableObject();
    }

    public virtual void Init() { }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        health = Get<HealthBehaviour>();
        disableAction = Get<DisableActionScript>();
        squadMember = Get<SquadMemberBehaviour>();
        modifiers = Get<ModifiersBehaviour>();
        if (targetable != null) targetable.CachedUnitScript = this;
    }

    protected override void OnDestroy()
    {
        if (targetable != null) targetable.CachedUnitScript = null;
    }
}
