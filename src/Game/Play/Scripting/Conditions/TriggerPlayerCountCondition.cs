using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Holds while a player has a certain number of living units and structures.</summary>
public sealed class TriggerPlayerCountCondition : TriggerCondition
{
    [Authored, NameOf("player")] private string player = Players.PLAYER_0;
    [Authored] private int count;

    private World? world;

    public override string ConditionName => $"PlayerCount({player}) is {count}";

    public override bool Evaluate()
    {
        if (world == null) return false;
        var alive = 0;
        foreach (var targetable in world.GetPlayerUnits(player))
            if (targetable.health != null && targetable.health.IsAlive()) alive++;
        return alive == count;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
    }
}
