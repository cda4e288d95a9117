using Quellmarch.Enemies;
using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>Boulders, some of which are sleeping enemies.</summary>
internal sealed class GrimcrusherStoneTestSceneScript : Component
{
    private const float Reach = 30;

    public Template stoneTemplate = null!;

    [NameOf("sprite")]
    public string[] rockSpriteNames = ["fellwright_grimcrusher_rocks_0001", "fellwright_grimcrusher_rocks_0002", "fellwright_grimcrusher_rocks_0003"];

    public Interval randomDelayWakeUp = new(0, 1);

    private readonly List<FellwrightGrimcrusherStoneActionScript> sleepers = [];
    private readonly List<FellwrightGrimcrusherBreakableStoneScript> boulders = [];

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Mouse0, "a boulder", () => Put(TrialField.Pointer));
        keys.Released(Key.Mouse1, "who sleeps there wakes, or the boulder breaks", () => Strike(TrialField.Pointer));
    }

    private static T? FindNearest<T>(List<T> all, Vector2 place, Predicate<T> isMeant) where T : Component
    {
        all.Clear();
        SceneObject.FindAll(all);
        return all.Where(one => isMeant(one) && Distance(one) <= Reach).MinBy(Distance);

        float Distance(T one) => Vector2.Distance(one.Transform.Position.ToVector2(), place);
    }

    private void Put(Vector2 place)
    {
        var boulder = PoolManager.Spawn(stoneTemplate);
        if (boulder != null) boulder.Get<FellwrightGrimcrusherBreakableStoneScript>()!.Configure(place, rockSpriteNames[Rng.Range(0, rockSpriteNames.Length)]);
    }

    private void Strike(Vector2 place)
    {
        var sleeper = FindNearest(sleepers, place, static one => one.IsAsleep);
        if (sleeper != null)
        {
            sleeper.WakeUp(randomDelayWakeUp.Random());
            return;
        }
        var boulder = FindNearest(boulders, place, static one => !one.IsBroken);
        if (boulder != null) boulder.BreakApart();
    }
}
