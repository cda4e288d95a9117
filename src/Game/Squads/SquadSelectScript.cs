using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Squads;

/// <summary>Selects its squad when it is tapped, and lets it go at the next tap or when something else is selected.</summary>
[Requires(typeof(SquadBehaviour))]
public class SquadSelectScript : DelegatedTouchBehaviour, SelectedObjectCheckInterface
{
    /// <summary>A tap also halts it. What the stage says about that comes first.</summary>
    public bool stopSquadOnSelect = true;

    /// <summary>As long as this squad is selected.</summary>
    public bool canSelectOtherSquadsWhenTouch = true;

    protected SquadBehaviour squadBehaviour = null!;

    private GameBackgroundTouchBehaviour? gameBackgroundTouchBehaviour;
    private CheckpointsPlayerEnabledActionsScript? actionsConfiguration;

    public bool IsSelectable() => Enabled;

    public void SetSelectable(bool selectable) => Enabled = selectable;

    /// <summary>Control points never take the selection from a squad.</summary>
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
            gameBackgroundTouchBehaviour.UnselectObject(); // which tells this script too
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
