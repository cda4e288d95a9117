using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>1 opens the door. A slavebot comes out of it, at 2 to guard a zone, at 3 without one.</summary>
internal sealed class PeripheralDoorSpawnerSceneController : BaseTestSceneScript
{
    [NameOf("unit")] private const string Slavebot = "EnemyPeripheralSlavebot";

    public PeripheralDoorScript testDoor = null!;
    public PatrolZoneBehaviourBase patrolZone = null!;

    protected override void OnFrame()
    {
        if (Input.Released(Key.Alpha1)) testDoor.Open();
        if (Input.Released(Key.Alpha2)) Send(patrolZone);
        if (Input.Released(Key.Alpha3)) Send(null);
    }

    private void Send(PatrolZoneBehaviourBase? zone)
    {
        var unit = TrialField.Bring(testDoor.GetInChildren<Spawner>()!, Slavebot, Utils.NO_PATH);
        if (unit != null) unit.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(zone);
    }
}
