using System.Runtime.InteropServices;

namespace Quellmarch.Presentation;

/// <summary>The objects of one layer, sorted by depth: objects lower on the screen are in front.</summary>
public sealed class Layer(bool sorted)
{
    /// <summary>An alternative sorting for comparison in the debug panel: the depth follows y directly.</summary>
    public static bool useThornvaleRPGSortingAlgorithm;

    private const int ZOffsetBetweenEntities = -10;

    private readonly List<LayerBehaviour> entities = [];

    /// <summary>The numbers are stored in scenes and templates. The layer manager defines the drawing order.</summary>
    public enum LayerName
    {
        Decals = 0,
        Entities = 1,
        Bullets = 2,
        SkyObjects = 3,
        Hud = 4,
        Fog = 5,
        DecalsSorted = 6,
    }

    public int LayerWidth => sorted ? 1000 : 10;

    public void AddToLayer(LayerBehaviour component) => entities.Add(component);

    /// <summary>Fills the gap with the last object, because the order within the list doesn't matter.</summary>
    public void RemoveFromLayer(LayerBehaviour component)
    {
        var index = entities.IndexOf(component);
        if (index < 0) return;
        entities[index] = entities[^1];
        entities.RemoveAt(entities.Count - 1);
    }

    /// <summary>Assigns depths from the start downward. Returns the start of the next layer.</summary>
    public int SortLayer(int start)
    {
        if (useThornvaleRPGSortingAlgorithm) return ThornvaleRPGSort(start);
        CachePositions();
        if (sorted) SortEntities();
        return AssignSortIndex(start);
    }

    /// <summary>Objects higher on the screen are farther away and come first. For equal heights, the younger object comes first.</summary>
    public static int ComparateLayer(LayerBehaviour a, LayerBehaviour b)
    {
        var difference = b.cachedHeight - b.yAdjust - (a.cachedHeight - a.yAdjust);
        if (difference > 0) return 1;
        if (difference < 0) return -1;
        return b.Object.InstanceId - a.Object.InstanceId;
    }

    private void CachePositions()
    {
        foreach (var entity in entities) entity.CachePosition();
    }

    /// <summary>
    /// Sorts the list, which is nearly in order since the last frame. Unlike .NET's own sort, this one also ends if a position isn't
    /// a number.
    /// </summary>
    private void SortEntities()
    {
        var all = CollectionsMarshal.AsSpan(entities);
        for (var i = 1; i < all.Length; i++)
        {
            var entity = all[i];
            var to = i;
            for (; to > 0 && ComparateLayer(all[to - 1], entity) > 0; to--) all[to] = all[to - 1];
            all[to] = entity;
        }
    }

    private int AssignSortIndex(int start)
    {
        float z = start;
        foreach (var entity in entities)
        {
            var position = entity.cachedPosition;
            if (position.Z != z) entity.SetPosition(position with { Z = z });
            if (sorted) z += ZOffsetBetweenEntities;
        }
        return ZOffsetBetweenEntities + (int)z;
    }

    private int ThornvaleRPGSort(int start)
    {
        foreach (var entity in entities)
        {
            entity.CachePosition();
            var z = start - LayerWidth / 2f + (sorted ? entity.cachedHeight - entity.yAdjust : 0);
            entity.SetPosition(entity.cachedPosition with { Z = z });
        }
        return start - LayerWidth;
    }
}
