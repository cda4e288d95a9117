using Quellmarch.Enemies;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Sends larvae. "Kill Enemies" on the panel kills them.</summary>
internal sealed class FellwrightLarvaTestSceneController : BaseTestSceneScript
{
    public Spawner spawner = null!;

    private readonly WaveSpawn waveSpawn = new("EnemyFellwrightLarva", 0, 0);

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "a larva that dies by itself", () => Send(diesByItself: true));
        Keys.Released(Key.Alpha2, "a larva whose death is left to a stage", () => Send(diesByItself: false));
    }

    private void Send(bool diesByItself)
    {
        var larva = spawner.SpawnUnit(waveSpawn);
        if (larva != null && larva.Get<LarvaDeathControllerScript>() is { } death) death.SetHandleDeath(diesByItself);
    }
}
