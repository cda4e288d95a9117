using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Sends machines against a marine who can hardly be killed. Some of the oculi can't either.</summary>
internal sealed class SystemMonitorSceneController : BaseTestSceneScript
{
    private const float Endless = 5_000_000;

    public Spawner spawner = null!;

    /// <summary>If it isn't set, the machines stay where the spawner is.</summary>
    public int pathIndex = -1;
    public SceneObject[] oculuses = [];
    public SceneObject marine = null!;

    /// <summary>The names used in packs, one for each key.</summary>
    [NameOf("unit")]
    public string[] units =
    [
        "EnemyPeripheralSlavebot", "EnemyPeripheralSystemMonitor", "EnemyPeripheralOculus", "EnemyPeripheralTaskmaster", "EnemyPeripheralAccessControl"
    ];

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var oculus in oculuses)
        {
            if (oculus.Get<PeripheralOculusScatterBehaviour>() == null) oculus.Add<PeripheralOculusScatterBehaviour>();
            oculus.Get<ActionsBehaviour>()!.ReloadActions();
            Harden(oculus);
        }
        Harden(marine);
        for (var i = 0; i < units.Length; i++)
        {
            var unit = units[i];
            Keys.Released(Key.Alpha1 + i, TrialField.NameOf(unit), () => TrialField.Bring(spawner, unit, pathIndex));
        }
        Keys.Released(Key.Alpha6, "the log names all loaded textures", ListTextures);
    }

    private static void Harden(SceneObject unit)
    {
        var health = unit.Get<HealthBehaviour>()!;
        health.initHealth = Endless;
        health.SetToMax();
    }

    private static void ListTextures()
    {
        foreach (var texture in Texture.Loaded) Log.Info(texture.Name);
    }
}
