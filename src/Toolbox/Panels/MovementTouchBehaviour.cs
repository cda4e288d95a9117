using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Sprites;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>Tapping this unit selects it, or its squad if it has one. The next tap sends it to that place.</summary>
public sealed class MovementTouchBehaviour : ButtonPowerPortraitBehaviour
{
    // If they aren't set, those on the same object are used.
    public ChangeRallyPointBehaviourBase? changeRallyPointBehaviour;
    public HealthBehaviour? health;

    private SquadMemberBehaviour? squadMember;
    private Sprite? selector;
    private SquadBehaviour? selectedSquad;

    public override bool BeginTouch(KelvTouch touch) => (health == null || health.IsAlive()) && base.BeginTouch(touch);

    protected override void HandleScreenTouchEventHandler(Vector2 position, KelvTouch touch)
    {
        if (selectedSquad != null) selectedSquad.ChangeSquadPosition(position, showFeedback: true);
        else if (changeRallyPointBehaviour != null) changeRallyPointBehaviour.ChangeRallyPoint(position, showFeedback: true);
        Unselect();
    }

    protected override void OnSelected()
    {
        base.OnSelected();
        selectedSquad = squadMember == null ? null : squadMember.squad;
        if (selectedSquad != null) selectedSquad.SelectSquad();
        else ShowSelector(true);
    }

    protected override void OnUnselected()
    {
        base.OnUnselected();
        if (selectedSquad != null) selectedSquad.UnselectSquad();
        else ShowSelector(false);
    }

    protected override void OnCreate()
    {
        if (changeRallyPointBehaviour == null) changeRallyPointBehaviour = Get<ChangeRallyPointBehaviourBase>();
        if (health == null) health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(OnDeath);
        squadMember = Get<SquadMemberBehaviour>();
        if (Object.Child("Selector") is { } ring) selector = ring.Get<Sprite>();
        ShowSelector(false);
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(OnDeath);
    }

    private void ShowSelector(bool shown)
    {
        if (selector != null) selector.Visible = shown;
    }

    /// <summary>The squad stays selected.</summary>
    private void OnDeath(HealthBehaviour dead)
    {
        if (!IsArmed()) return;
        Unselect();
        if (selectedSquad == null) return;
        foreach (var slot in selectedSquad.squadSlots)
        {
            if (slot.unit == null || slot.unit == Object || slot.unit.Get<MovementTouchBehaviour>() is not MovementTouchBehaviour next) continue;
            next.Select();
            return;
        }
    }
}
