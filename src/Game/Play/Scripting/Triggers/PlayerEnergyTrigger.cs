using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Raises its event while a player has at least a certain amount of energy.</summary>
public sealed class PlayerEnergyTrigger : Trigger
{
    public float targetValue;
    [NameOf("player")] public string playerName = Players.PLAYER_0;

    private PlayerControllerBase? player;

    public override void TriggerUpdate()
    {
        if (player != null && player.energy is { Exists: true } energy && energy.GetCurrentEnergy() >= targetValue) RaiseTriggerEvent();
    }

    protected override void OnStart()
    {
        if (UniqueGameObjects.GetWorld() is { } world) player = world.GetPlayerController(playerName);
    }
}
