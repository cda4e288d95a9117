using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Raises its event while a player has no more than a certain number of units. Structures don't count.</summary>
public sealed class TeamUnitsCountTrigger : Trigger
{
    [NameOf("player")] public string player = Players.PLAYER_0;
    public int count;

    private readonly Accumulator delay = new() { total = 0.5f };
    private World? world;

    public override void TriggerUpdate()
    {
        if (world == null) return;
        if (!delay.IsDue(Time.Delta)) return;
        var units = 0;
        foreach (var targetable in world.GetPlayerUnits(player))
            if (targetable.targetType == TargetType.Unit && ++units > count) return;
        RaiseTriggerEvent();
    }

    protected override void OnCreate() => world = UniqueGameObjects.GetWorld();
}
