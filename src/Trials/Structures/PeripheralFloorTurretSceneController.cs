using Quellmarch.Battlefield;
using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Floor turrets that change sides, either with their switch or as if they had been captured.</summary>
internal sealed class PeripheralFloorTurretSceneController : BaseTestSceneScript
{
    public PeripheralFloorTurretScript[] turrets = [];

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "turrets on", () => Turn(true));
        Keys.Released(Key.Alpha2, "turrets off", () => Turn(false));
        Keys.Released(Key.Alpha3, "they are the soldiers'", () => ChangePlayer(Players.PLAYER_0));
        Keys.Released(Key.Alpha4, "they are the enemies'", () => ChangePlayer(Players.PLAYER_1));
    }

    private void Turn(bool on)
    {
        foreach (var turret in turrets) turret.Get<SwitchableScript>()!.Turn(on);
    }

    private void ChangePlayer(string player)
    {
        foreach (var turret in turrets) turret.Get<TargetableBehaviour>()!.ChangePlayer(player);
    }
}
