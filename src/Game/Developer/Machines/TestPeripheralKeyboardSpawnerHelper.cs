using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Makes the machine whose number is released, from 1 on.</summary>
internal class TestPeripheralKeyboardSpawnerHelper
{
    private static readonly Key[] keys =
        [Key.Alpha1, Key.Alpha2, Key.Alpha3, Key.Alpha4, Key.Alpha5, Key.Alpha6, Key.Alpha7, Key.Alpha8, Key.Alpha9];

    /// <summary>As packs call them.</summary>
    [NameOf("unit")]
    public string[] peripherals = ["EnemyPeripheralSlavebot", "EnemyPeripheralSystemMonitor", "EnemyPeripheralOculus", "EnemyPeripheralTaskmaster"];

    /// <summary>Null if there is none for the key, or none is released.</summary>
    public virtual SceneObject? Spawn()
    {
        for (var i = 0; i < peripherals.Length; i++)
            if (Input.Released(keys[i])) return Spawn(i);
        return null;
    }

    public virtual SceneObject Spawn(int unitIndex) => CreepSpawnerBehaviour.Find()!.GetTemplate(peripherals[unitIndex])!.Instantiate();
}
