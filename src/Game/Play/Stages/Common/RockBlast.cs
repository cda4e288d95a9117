using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>Flying rocks, with smoke rising above them.</summary>
public static class RockBlast
{
    private const float SmokeDelay = 0.3f; // seconds

    private static readonly Vector2[] smoke = [new(-20, 0), new(-20, 0), new(-10, 15), new(10, 45), new(40, 90)];

    /// <summary>The smoke belongs to the owner. If the owner is gone by then, there is no smoke.</summary>
    public static void Explode(Component owner, Template explosion, Template puff, Vector3 place)
    {
        StructureExplosionScript.Spawn(explosion, place, UnitSize.Huge);
        Work.Call(owner, SmokeDelay, () =>
        {
            foreach (var offset in smoke)
            {
                var cloud = PoolManager.Spawn(puff);
                if (cloud == null) return;
                cloud.Transform.LocalScale = new Vector3(1.5f, 1.5f, 1);
                cloud.Transform.Place(place + offset.ToVector3());
            }
        });
    }
}
