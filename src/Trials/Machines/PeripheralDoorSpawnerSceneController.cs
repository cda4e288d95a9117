using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A door, and the machines that come out of it.</summary>
internal sealed class PeripheralDoorSpawnerSceneController : BaseTestSceneScript
{
    [NameOf("unit")] private const string Slavebot = "EnemyPeripheralSlavebot";

    public PeripheralDoorScript testDoor = null!;
    public PatrolZoneBehaviourBase patrolZone = null!;

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "the door opens", () => testDoor.Open());
        Keys.Released(Key.Alpha2, "a slavebot comes out and guards a zone", () => Send(patrolZone));
        Keys.Released(Key.Alpha3, "a slavebot without a zone", () => Send(null));
    }

    private void Send(PatrolZoneBehaviourBase? zone)
    {
        var unit = TrialField.Bring(testDoor.GetInChildren<Spawner>()!, Slavebot, Utils.NO_PATH);
        if (unit != null) unit.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(zone);
    }
}
