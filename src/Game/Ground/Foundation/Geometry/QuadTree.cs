using static Quellmarch.Foundation.MathExtensionMethods;

namespace Quellmarch.Foundation;

/// <summary>
/// Finds items near a place without checking all of them. An item is stored in the deepest node that strictly contains its box. One
/// that isn't strictly inside the root is remembered but not found. Don't change the tree while enumerating it.
/// </summary>
public sealed partial class QuadTree<T> : IQuadTree<T> where T : class
{
    /// <summary>Nodes have the levels 0 to 9.</summary>
    public const int MAX_QUADTREE_LEVELS = 10;

    private readonly Stack<QuadTreeItem> spareItems = [];
    private readonly Dictionary<T, QuadTreeItem> allItems = new(ReferenceEqualityComparer.Instance);
    private readonly Func<T, Bounds> boundsDelegate;
    private readonly QuadTreeNode root;

    /// <summary>A node with more items than this splits; otherwise it collapses. Has to be set before the first item is added.</summary>
    public int MINSPLITSIZE = 5;

    /// <summary>Only items inside these bounds are found.</summary>
    public Bounds Bounds => root.bounds;

    public QuadTree(Func<T, Bounds> positionDelegate, Bounds bounds)
    {
        boundsDelegate = positionDelegate;
        root = new QuadTreeNode(null, bounds, 0);
    }

    /// <summary>Adds an item. If it is already in the tree, nothing changes.</summary>
    public void Add(T item)
    {
        if (!allItems.TryGetValue(item, out var record))
        {
            if (!spareItems.TryPop(out record)) record = new QuadTreeItem();
            (record.value, record.bounds) = (item, boundsDelegate(item));
            allItems.Add(item, record);
        }
        if (record.parent == null) Add(root, record);
    }

    public void Remove(T item)
    {
        if (!allItems.Remove(item, out var record)) return;
        spareItems.Push(record);
        if (record.parent is not { } node) return;
        node.items.Remove(record);
        record.parent = null;
        for (var n = node; n != null; n = n.parent)
        {
            n.itemCount--;
            if (n.itemCount <= MINSPLITSIZE) CollapseChildren(n);
        }
    }

    /// <summary>Reads the item's current box and moves it to the right node.</summary>
    public void UpdateBounds(T item)
    {
        if (!allItems.TryGetValue(item, out var record)) return;
        var bounds = boundsDelegate(item);
        if (bounds == record.bounds) return;
        record.bounds = bounds;
        if (record.parent == null)
        {
            Add(root, record);
            return;
        }
        while (record.parent != null && !Contains(record.parent.bounds, bounds)) MoveUp(record);
        if (record.parent != null) MoveDown(record);
    }

    private bool Add(QuadTreeNode node, QuadTreeItem item)
    {
        if (!Contains(node.bounds, item.bounds)) return false;
        if (node.children == null)
        {
            if (node.items.Count < MINSPLITSIZE || node.level == MAX_QUADTREE_LEVELS - 1)
            {
                InnerAdd(node, item);
                return true;
            }
            node.CreateChildren();
            for (var i = 0; i < node.items.Count;)
                if (!MoveDown(node.items[i])) i++;
        }
        foreach (var child in node.children!)
        {
            if (!Add(child, item)) continue;
            node.itemCount++;
            return true;
        }
        InnerAdd(node, item);
        return true;
    }

    // Counts the item in the receiving node only. The callers count it in the nodes above, or have already done so.
    private static void InnerAdd(QuadTreeNode node, QuadTreeItem item)
    {
        item.parent?.items.Remove(item);
        node.items.Add(item);
        node.itemCount++;
        item.parent = node;
    }

    private bool MoveDown(QuadTreeItem item)
    {
        if (item.parent!.children is not { } children) return false;
        foreach (var child in children)
            if (Add(child, item)) return true;
        return false;
    }

    // An item that doesn't fit into the root leaves the tree. It is still remembered, and placed again as soon as its box fits.
    private void MoveUp(QuadTreeItem item)
    {
        var node = item.parent!;
        node.items.Remove(item);
        node.itemCount--;
        if (node.itemCount <= MINSPLITSIZE) CollapseChildren(node);
        item.parent = node.parent;
        node.parent?.items.Add(item);
    }

    private void CollapseChildren(QuadTreeNode node)
    {
        if (node.children == null) return;
        foreach (var child in node.children)
            while (child.items.Count > 0)
                MoveUp(child.items[0]);
        (node.children, node.spareChildren) = (null, node.children);
    }

    private sealed class QuadTreeItem
    {
        public QuadTreeNode? parent;
        public Bounds bounds;
        public T value = default!; // reused for the next item after a removal
    }

    private sealed class QuadTreeNode(QuadTreeNode? parent, Bounds bounds, int level)
    {
        public readonly QuadTreeNode? parent = parent;
        public QuadTreeNode[]? children;
        public QuadTreeNode[]? spareChildren; // empty children of an earlier split, because moving units make nodes split and collapse all the time
        public readonly List<QuadTreeItem> items = [];
        public readonly Bounds bounds = bounds;
        public int itemCount; // of the whole subtree
        public readonly int level = level;

        // Upper left, upper right, lower left, lower right.
        public void CreateChildren()
        {
            if (spareChildren != null)
            {
                children = spareChildren;
                return;
            }
            var quarter = bounds.Extents / 2;
            children = [Child(-1, 1), Child(1, 1), Child(-1, -1), Child(1, -1)];

            QuadTreeNode Child(int x, int y) => new(this, new Bounds(
                new(bounds.Center.X + x * quarter.X, bounds.Center.Y + y * quarter.Y, 0),
                new(bounds.Extents.X, bounds.Extents.Y, bounds.Size.Z)), level + 1);
        }
    }
}
