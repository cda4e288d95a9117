using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Scripting;

/// <summary>Sends each of a player's squads to its own place. Squads for which there is no place left go somewhere around the parent.</summary>
public sealed class TriggerMovePlayerSquadsAction : TriggerAction
{
    /// <summary>The parent object of the places.</summary>
    [Authored] private Transform? positionsParent;

    [Authored, NameOf("player")] private string player = Players.PLAYER_0;

    /// <summary>How far from the parent the remaining squads can end up.</summary>
    [Authored] private float range;

    public override string ActionName => positionsParent == null
        ? "Move Players squads not configured" : $"Move Player {player} squads to positions {positionsParent.Object.Name}";

    public override bool Perform()
    {
        if (positionsParent == null) return GiveUp("Destiation");
        var world = UniqueGameObjects.GetWorld();
        if (world == null) return true;
        var moved = 0;
        foreach (var squad in world.GetSquads())
            if (squad.targetable != null && squad.targetable.playerName == player)
                squad.ChangeSquadPosition(GetPlace(positionsParent, moved++), showFeedback: false);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Destiation", positionsParent != null);

    private Vector2 GetPlace(Transform parent, int index)
    {
        if (index < parent.ChildCount) return parent.Child(index).Position.ToVector2();
        var (sin, cos) = MathF.SinCos(Rng.Range(0, MathF.Tau));
        return parent.Position.ToVector2() + new Vector2(cos, sin * Utils.RANGE_MULTIPLIER) * range * MathF.Sqrt(Rng.Range(0f, 1f));
    }
}
