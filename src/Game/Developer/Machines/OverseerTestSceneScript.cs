using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>1 brings five slavebots at once, to an overseer who has them fly and fight with him.</summary>
internal sealed class OverseerTestSceneScript : BaseTestSceneScript
{
    private const int Slavebots = 5;

    public Spawner spawner = null!;

    /// <summary>Instead of what such scenes begin with.</summary>
    protected override void OnStart() { }

    protected override void OnFrame()
    {
        if (!Input.Released(Key.Alpha1)) return;
        for (var i = 0; i < Slavebots; i++) TrialField.Bring(spawner, "EnemyPeripheralSlavebot", Utils.NO_PATH);
    }
}
