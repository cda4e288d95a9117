using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Enemies;

/// <summary>Knows where the machines' wrecks are. It is on the object "World" in each battle with machines.</summary>
[Requires(typeof(World))]
public sealed class PeripheralsDeadBodiesManager : Component
{
    private const float BodySize = 10;
    private const float Margin = 100; // some units die at the very edge

    private QuadTree<PeripheralDeadBodyScript>? deadBodiesQuadTree;

    private QuadTree<PeripheralDeadBodyScript> Tree => deadBodiesQuadTree ??= CreateTree();

    public void RegisterDeadBody(PeripheralDeadBodyScript body) => Tree.Add(body);

    public void UnregisterDeadBody(PeripheralDeadBodyScript body) => Tree.Remove(body);

    /// <summary>Must be called after a wreck has been moved.</summary>
    public void UpdateDeadBody(PeripheralDeadBodyScript body) => Tree.UpdateBounds(body);

    public PeripheralDeadBodyScript? FindClosestDeadBodyInRange(Vector2 center, float range) => FindClosestDeadBodyInRange(center, range, false);

    /// <summary>Only finds wrecks that no one has reserved. It can also skip those that are already charged.</summary>
    public PeripheralDeadBodyScript? FindClosestDeadBodyInRange(Vector2 center, float range, bool onlyNoCharged)
    {
        PeripheralDeadBodyScript? closest = null;
        var least = float.MaxValue;
        foreach (var body in Tree.Enumerator(Utils.BoundsFromRange(center, range)))
        {
            if (!IsFree(body, center, range) || onlyNoCharged && body.IsCharged) continue;
            var distance = Vector2.DistanceSquared(body.Transform.Position.ToVector2(), center);
            if (distance < least) (closest, least) = (body, distance);
        }
        return closest;
    }

    /// <summary>Adds all wrecks in range that no one has reserved.</summary>
    public void CollectDeadBodiesInRange(Vector2 center, float range, List<PeripheralDeadBodyScript> bodies)
    {
        foreach (var body in Tree.Enumerator(Utils.BoundsFromRange(center, range)))
            if (IsFree(body, center, range)) bodies.Add(body);
    }

    private static bool IsFree(PeripheralDeadBodyScript body, Vector2 center, float range) =>
        body.State == DeadBodyState.Active && Utils.IsInRange(center, body.Transform.Position.ToVector2(), range);

    private static Bounds GetBounds(PeripheralDeadBodyScript body) => new(body.Transform.Position with { Z = 0 }, new Vector3(BodySize));

    private QuadTree<PeripheralDeadBodyScript> CreateTree()
    {
        var bounds = Get<World>()!.GetWorldBounds();
        bounds.Size += new Vector3(2 * Margin, 2 * Margin, 0);
        return new QuadTree<PeripheralDeadBodyScript>(GetBounds, bounds);
    }
}
