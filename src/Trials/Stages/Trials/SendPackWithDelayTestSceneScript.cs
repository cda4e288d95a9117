using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A click sends a pack, and the same pack again five seconds later.</summary>
internal sealed class SendPackWithDelayTestSceneScript : Component
{
    private const float Pause = 5;

    public Spawner spawner = null!;

    /// <summary>The first pack is sent.</summary>
    public TextAsset packs = null!;

    protected override void OnStart() => TrialKeys.Of(this).Released(Key.Mouse0, "a pack comes, and again after 5 seconds", Send);

    private void Send()
    {
        SceneObject.FindFirst<PathProcessorBehaviour>()!.RegenerateWorldPaths();
        var pack = PackLoaderBehaviour.ReadPacksFromTextAsset(packs)[0];
        StartPack(pack);
        spawner.Delay(Pause);
        StartPack(pack);
    }

    private void StartPack(Pack pack) => spawner.StartPack(pack, 1, pathId: 0, Utils.NO_PATROL_ZONE, onlyPatrol: false, group: 0);
}
