using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>1 sends a larva that dies by itself, 2 one whose death is left to a stage. "Kill Enemies" on the panel lets them die.</summary>
internal sealed class FellwrightLarvaTestSceneController : BaseTestSceneScript
{
    public Spawner spawner = null!;

    private readonly WaveSpawn waveSpawn = new("EnemyFellwrightLarva", 0, 0);

    protected override void OnFrame()
    {
        if (Input.Released(Key.Alpha1)) Send(diesByItself: true);
        if (Input.Released(Key.Alpha2)) Send(diesByItself: false);
    }

    private void Send(bool diesByItself)
    {
        var larva = spawner.SpawnUnit(waveSpawn);
        if (larva != null && larva.Get<LarvaDeathControllerScript>() is var death && death != null) death.SetHandleDeath(diesByItself);
    }
}
