using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Command;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Deploys squads, which land here, and stops the selected ones or calls them home.</summary>
internal sealed class SquadCommands : Component
{
    public ArmyPlayerController player = null!;

    /// <summary>Where new squads go from here, each to the next.</summary>
    public List<Vector2> places = [];

    private readonly PlayerActionParametersImpl parameters = new();
    private readonly List<SquadBehaviour> selected = [];
    private int deployed;

    public void Deploy(PlayerAction action)
    {
        var landing = Transform.Position.ToVector2();
        parameters.SetParameter(PlayerActionParameters.SpawnPosition, landing);
        parameters.SetParameter(PlayerActionParameters.RallyPosition, landing + places[deployed++ % places.Count]);
        player.PerformAction(action, parameters);
    }

    public void Stop()
    {
        CollectSelected();
        foreach (var squad in selected) player.StopSquad(squad);
    }

    public void Recall()
    {
        CollectSelected();
        foreach (var squad in selected)
            if (player.RecallSquad(squad)) squad.UnselectFromBackground();
    }

    private void CollectSelected()
    {
        selected.Clear();
        SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.CollectSelectedSquads(selected);
    }
}
