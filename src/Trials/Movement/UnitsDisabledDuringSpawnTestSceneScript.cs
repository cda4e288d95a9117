using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Units that come from outside the walkable ground walk onto it first, and can't be hurt until then.</summary>
internal sealed class UnitsDisabledDuringSpawnTestSceneScript : Component
{
    public Spawner spawner = null!;
    [NameOf("unit")] public string unitTemplate = "";

    private readonly List<FellwrightGrimcrusherStoneActionScript> stones = [];

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "an enemy comes out of the rocks", () => TrialField.Bring(spawner, unitTemplate, 0));
        keys.Released(Key.Alpha2, "all sleepers wake", Wake);
    }

    private void Wake()
    {
        stones.Clear();
        SceneObject.FindAll(stones);
        foreach (var stone in stones) stone.WakeUp();
    }
}
