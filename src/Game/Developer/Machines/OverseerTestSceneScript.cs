using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>1 calls five slavebots at once.</summary>
internal sealed class OverseerTestSceneScript : BaseTestSceneScript
{
    private const int Slavebots = 5;

    [NameOf("unit")] private const string Slavebot = "EnemyPeripheralSlavebot";

    public Spawner spawner = null!;

    /// <summary>Instead of what such scenes begin with.</summary>
    protected override void OnStart() { }

    protected override void OnFrame()
    {
        if (!Input.Released(Key.Alpha1)) return;
        for (var i = 0; i < Slavebots; i++) TrialField.Bring(spawner, Slavebot, Utils.NO_PATH);
    }
}
