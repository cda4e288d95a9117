using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Creates machines by number, starting at 1.</summary>
internal class TestPeripheralKeyboardSpawnerHelper
{
    /// <summary>The names used in packs.</summary>
    [NameOf("unit")]
    public string[] peripherals = ["EnemyPeripheralSlavebot", "EnemyPeripheralSystemMonitor", "EnemyPeripheralOculus", "EnemyPeripheralTaskmaster"];

    /// <summary>The test decides where the created machine is placed.</summary>
    public void DeclareKeys(TrialKeys keys, Action<SceneObject> place)
    {
        for (var i = 0; i < peripherals.Length; i++)
        {
            var number = i;
            keys.Released(Key.Alpha1 + i, TrialField.NameOf(peripherals[i]), () => place(Spawn(number)));
        }
    }

    public virtual SceneObject Spawn(int unitIndex) => UniqueGameObjects.GetCreepSpwaner()!.GetTemplate(peripherals[unitIndex])!.Instantiate();
}
