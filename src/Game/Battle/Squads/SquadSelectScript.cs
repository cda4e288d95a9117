using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;

namespace Quellmarch.Squads;

/// <summary>Selects its squad when it is tapped, and unselects it at the next tap or when something else is selected.</summary>
[Requires(typeof(SquadBehaviour))]
public class SquadSelectScript : DelegatedTouchBehaviour, SelectedObjectCheckInterface
{
    /// <summary>Whether a tap also stops the squad. The stage's own setting has priority.</summary>
    public bool stopSquadOnSelect = true;

    /// <summary>Only matters while this squad is selected.</summary>
    public bool canSelectOtherSquadsWhenTouch = true;

    protected SquadBehaviour squadBehaviour = null!;

    private GameBackgroundTouchBehaviour? gameBackgroundTouchBehaviour;
    private CheckpointsPlayerEnabledActionsScript? actionsConfiguration;

    public bool IsSelectable() => Enabled;

    public void SetSelectable(bool selectable) => Enabled = selectable;

    /// <summary>Control points can't replace a selected squad.</summary>
    public virtual bool CanSelect(SceneObject o)
    {
        if (o.Get<ControlPoint>() != null) return false;
        return canSelectOtherSquadsWhenTouch || o == Object || o.Get<SquadBehaviour>() == null;
    }

    public void Select()
    {
        squadBehaviour.SelectSquad();
        gameBackgroundTouchBehaviour!.SetSelected(Object, this);
    }

    public override bool BeginTouch(KelvTouch touch) =>
        Enabled && squadBehaviour.CanBeTouched() && gameBackgroundTouchBehaviour != null && gameBackgroundTouchBehaviour.CanSelect(Object);

    public override void EndTouch(KelvTouch touch)
    {
        if (!Enabled) return;
        if (actionsConfiguration == null ? stopSquadOnSelect : actionsConfiguration.stopSquadsOnSelect) squadBehaviour.StopSquad();
        if (gameBackgroundTouchBehaviour!.IsSelectedObject(Object))
        {
            gameBackgroundTouchBehaviour.UnselectObject(); // this also calls the current script
            return;
        }
        Select();
        OnSquadSelected();
    }

    protected virtual void OnSquadSelected() { }

    protected virtual void OnSquadUnselected() { }

    protected override void OnCreate() => squadBehaviour = Get<SquadBehaviour>()!;

    protected override void OnEnable()
    {
        var player = UniqueGameObjects.GetMainPlayer();
        actionsConfiguration = player == null ? null : player.Get<CheckpointsPlayerEnabledActionsScript>();
        gameBackgroundTouchBehaviour = UniqueGameObjects.GetGameBackgroundTouch();
        if (gameBackgroundTouchBehaviour != null) gameBackgroundTouchBehaviour.EventSelectedGameObjectChanged.Add(HandleGameObjectChanged);
    }

    protected override void OnDisable()
    {
        if (gameBackgroundTouchBehaviour != null) gameBackgroundTouchBehaviour.EventSelectedGameObjectChanged.Remove(HandleGameObjectChanged);
    }

    protected override void OnDestroy()
    {
        if (gameBackgroundTouchBehaviour != null && gameBackgroundTouchBehaviour.IsSelectedObject(Object)) gameBackgroundTouchBehaviour.UnselectObject();
    }

    private void HandleGameObjectChanged(GameBackgroundTouchBehaviour holder, SceneObject? selection)
    {
        if (selection == Object) return;
        squadBehaviour.UnselectSquad();
        OnSquadUnselected();
    }
}
