using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Makes machines, each by its number from 1 on.</summary>
internal class TestPeripheralKeyboardSpawnerHelper
{
    /// <summary>As packs call them.</summary>
    [NameOf("unit")]
    public string[] peripherals = ["EnemyPeripheralSlavebot", "EnemyPeripheralSystemMonitor", "EnemyPeripheralOculus", "EnemyPeripheralTaskmaster"];

    /// <summary>What a key makes is placed by the trial.</summary>
    public void DeclareKeys(TrialKeys keys, Action<SceneObject> place)
    {
        for (var i = 0; i < peripherals.Length; i++)
        {
            var number = i;
            keys.Released(Key.Alpha1 + i, TrialField.NameOf(peripherals[i]), () => place(Spawn(number)));
        }
    }

    public virtual SceneObject Spawn(int unitIndex) => CreepSpawnerBehaviour.Find()!.GetTemplate(peripherals[unitIndex])!.Instantiate();
}
