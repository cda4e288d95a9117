using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Sends the selected squad to where the ground is clicked, stops it and calls it home. New ones land here.</summary>
internal sealed class SquadCommands : TouchBehaviour
{
    public Camera camera = null!;
    public ArmyPlayerController player = null!;
    public GameBackgroundTouchBehaviour selection = null!;

    /// <summary>Where new squads go from here, each to the next.</summary>
    public List<Vector2> places = [];

    private readonly PlayerActionParametersImpl parameters = new();
    private int deployed;

    public SquadBehaviour? Squad => selection.Selected is var selected && selected != null ? selected.Get<SquadBehaviour>() : null;

    public void Deploy(PlayerAction action)
    {
        var landing = Transform.Position.ToVector2();
        parameters.SetParameter(PlayerActionParameters.SpawnPosition, landing);
        parameters.SetParameter(PlayerActionParameters.RallyPosition, landing + places[deployed++ % places.Count]);
        player.PerformAction(action, parameters);
    }

    public void Stop()
    {
        if (Squad is var squad && squad != null) player.StopSquad(squad);
    }

    public void Recall()
    {
        if (Squad is var squad && squad != null && player.RecallSquad(squad)) squad.UnselectFromBackground();
    }

    public override bool BeginTouch(KelvTouch touch) => Squad != null;

    public override void EndTouch(KelvTouch touch)
    {
        if (!touch.canceled && Squad is var squad && squad != null) Send(squad, camera.ScreenToWorld(touch.position));
    }

    protected override void OnStart() => selection.EventSelectedGameObjectChanged.Add(MarkSquad);

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.S)) Stop();
        if (Input.Pressed(Key.R)) Recall();
        if (Input.Pressed(Key.Mouse1)) selection.UnselectObject();
    }

    // A squad that is under way shows where it goes.
    private static void MarkSquad(GameBackgroundTouchBehaviour holder, SceneObject? selected)
    {
        if (selected != null && selected.Get<SquadBehaviour>() is var squad && squad != null) squad.SelectSquad();
    }

    private void Send(SquadBehaviour squad, Vector2 point)
    {
        if (!NavMesh2dUtils.TryAdjustPositionToWorld(point, NavMesh2dUtils.NAV_HERODEPLOY_ADJUST_DEFAULT_DISTANCE, out var place, squad.GetNavMovementMask()))
        {
            player.ShowErrorFeedback(point);
            return;
        }
        squad.ChangeSquadPosition(place, showFeedback: true);
        squad.PlayMoveTauntSound();
    }
}
