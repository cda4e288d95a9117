using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Calls five slavebots at the same time.</summary>
internal sealed class OverseerTestSceneScript : BaseTestSceneScript
{
    private const int Slavebots = 5;

    [NameOf("unit")] private const string Slavebot = "EnemyPeripheralSlavebot";

    public Spawner spawner = null!;

    /// <summary>Replaces the usual beginning of such scenes.</summary>
    protected override void OnStart() => Keys.Released(Key.Alpha1, "five slavebots", CallSlavebots);

    private void CallSlavebots()
    {
        for (var i = 0; i < Slavebots; i++) TrialField.Bring(spawner, Slavebot, Utils.NO_PATH);
    }
}
