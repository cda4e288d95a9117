using System.Runtime.InteropServices;

namespace Quellmarch.Presentation;

/// <summary>The objects of one layer. Hands out depths: what is lower lies in front.</summary>
public sealed class Layer(bool sorted)
{
    /// <summary>The other way of sorting, for comparison in the debug panel: depth follows y directly.</summary>
    public static bool useThornvaleRPGSortingAlgorithm;

    private const int zOffsetBetweenEntities = -10;

    private readonly List<LayerBehaviour> entities = [];

    /// <summary>The numbers are stored in scenes and templates; the order of drawing is the layer manager's.</summary>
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

    /// <summary>The last one takes the free place: order within the list means nothing.</summary>
    public void RemoveFromLayer(LayerBehaviour component)
    {
        var index = entities.IndexOf(component);
        if (index < 0) return;
        entities[index] = entities[^1];
        entities.RemoveAt(entities.Count - 1);
    }

    /// <summary>Gives depths from the start downward; returns where the next layer starts.</summary>
    public int SortLayer(int start)
    {
        if (useThornvaleRPGSortingAlgorithm) return ThornvaleRPGSort(start);
        CachePositions();
        if (sorted) SortEntities();
        return AssignSortIndex(start);
    }

    /// <summary>Higher on the screen is farther away and comes first; among equals the younger object.</summary>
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

    /// <summary>They are nearly in order since last time. And a place that is no number can't end it, as it may .NET's own sort.</summary>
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
            if (sorted) z += zOffsetBetweenEntities;
        }
        return zOffsetBetweenEntities + (int)z;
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
