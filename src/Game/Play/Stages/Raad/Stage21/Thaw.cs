using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Enemies;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Takes the portals of the Raad and the marks of the fight away when the new ground reaches them.</summary>
internal static class Thaw
{
    public static IEnumerator<Wait> Follow(SpreadingGround ground)
    {
        var (portals, marks) = (new List<EnemyRaadSpawnerStructure>(), new List<ParticleScript>());
        SceneObject.FindAll(portals);
        SceneObject.FindAll(marks);
        marks.RemoveAll(static mark => mark.Get<LayerBehaviour>() is not { LayerName: Layer.LayerName.Decals });
        List<SceneObject> old = [.. portals.Select(static portal => portal.Object), .. marks.Select(static mark => mark.Object)];
        while (old.Count > 0)
        {
            yield return Wait.Frame;
            foreach (var reached in old.FindAll(one => one != null && ground.Covers(one.Transform.Position.ToVector2())))
            {
                PoolManager.ReturnToPoolOrDestroy(reached);
                old.Remove(reached);
            }
            old.RemoveAll(static one => one == null);
        }
    }
}
