using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Sends a stage's first pack. Sometimes a single slavebot comes instead.</summary>
internal sealed class PeripheralSpawnerTestScene : Component
{
    [NameOf("unit")] private const string Added = "EnemyPeripheralSlavebot";
    private const string Packs = "packs/Stage10";

    protected override void OnStart() => TrialKeys.Of(this).Released(Key.Alpha1, "a pack comes", Send);

    private void Send()
    {
        var loader = Object.Add<PackLoaderBehaviour>();
        loader.LoadPacks(Packs, "");
        var pack = loader.GetPack(0)!;
        pack.packVariation.Add(new PackVariation([new Wave(0, [new WaveSpawn(Added, 0, Utils.NO_SUBPATH)])]));
        SceneObject.FindFirst<Spawner>()!.StartPack(pack);
    }
}
