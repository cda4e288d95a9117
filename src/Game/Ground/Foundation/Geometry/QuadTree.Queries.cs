using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using static Quellmarch.Foundation.MathExtensionMethods;

namespace Quellmarch.Foundation;

// All queries return candidates: the items of every node that the area touches. Only GetItems also tests the items' own boxes.
public sealed partial class QuadTree<T>
{
    /// <summary>Passes the candidates of an area to the callback until it returns true. Returns whether it did. Allocates nothing.</summary>
    public bool ProcessItems(Bounds area, Func<T, bool> func) => Process(root, area, func);

    /// <summary>The items whose boxes touch the area.</summary>
    public T[] GetItems(Bounds area)
    {
        var found = new List<T>();
        GetItems(root, area, found);
        return [.. found];
    }

    /// <summary>Enumerates the candidates of an area without allocating.</summary>
    public QuadTreeEnumerator Enumerator(Bounds bounds) => new(this, bounds);

    /// <summary>Adds the boxes of all nodes that aren't split. They show how the tree divides its area.</summary>
    public void GetCells(List<Bounds> cells) => CollectCells(root, cells);

    private static void CollectCells(QuadTreeNode node, List<Bounds> cells)
    {
        if (node.children == null) cells.Add(node.bounds);
        else foreach (var child in node.children) CollectCells(child, cells);
    }

    private static bool Process(QuadTreeNode node, in Bounds area, Func<T, bool> func)
    {
        for (var i = 0; i < node.items.Count; i++)
            if (func(node.items[i].value)) return true;
        if (node.children == null) return false;
        foreach (var child in node.children)
        {
            if (Contains(area, child.bounds))
            {
                if (ProcessAllItems(child, func)) return true;
            }
            else if (Contains(child.bounds, area)) return Process(child, area, func);
            else if (Intersects(child.bounds, area) && Process(child, area, func)) return true;
        }
        return false;
    }

    private static bool ProcessAllItems(QuadTreeNode node, Func<T, bool> func)
    {
        for (var i = 0; i < node.items.Count; i++)
            if (func(node.items[i].value)) return true;
        if (node.children == null) return false;
        foreach (var child in node.children)
            if (ProcessAllItems(child, func)) return true;
        return false;
    }

    private static void GetItems(QuadTreeNode node, in Bounds area, List<T> found)
    {
        foreach (var item in node.items)
            if (item.bounds.Intersects(area) || Contains(item.bounds, area) || Contains(area, item.bounds))
                found.Add(item.value);
        if (node.children == null) return;
        foreach (var child in node.children)
        {
            if (Contains(area, child.bounds)) GetAllItems(child, found);
            else if (Contains(child.bounds, area))
            {
                GetItems(child, area, found);
                return;
            }
            else if (child.bounds.Intersects(area)) GetItems(child, area, found);
        }
    }

    private static void GetAllItems(QuadTreeNode node, List<T> found)
    {
        foreach (var item in node.items) found.Add(item.value);
        if (node.children == null) return;
        foreach (var child in node.children) GetAllItems(child, found);
    }

    /// <summary>Goes depth first. Nodes that are completely inside the area aren't tested any further.</summary>
    public struct QuadTreeEnumerator : IEnumerator<T>
    {
        private readonly QuadTree<T> quadtree;
        private readonly Bounds bounds;
        private QuadTreeNode node;
        private int currentItemIndex;
        private int currentLevel;
        private ChildIndices currentChildIndex;
        private int insideFromLevel; // nothing is tested below this level

        internal QuadTreeEnumerator(QuadTree<T> quadtree, in Bounds bounds)
        {
            this.quadtree = quadtree;
            this.bounds = bounds;
            Reset();
        }

        public readonly T Current => node.items[currentItemIndex].value;
        readonly object IEnumerator.Current => Current;

        public readonly QuadTreeEnumerator GetEnumerator() => this;

        public bool MoveNext()
        {
            currentItemIndex++;
            while (currentItemIndex >= node.items.Count)
                if (!NextNode()) return false;
            return true;
        }

        [MemberNotNull(nameof(node))]
        public void Reset()
        {
            node = quadtree.root;
            currentItemIndex = -1;
            currentLevel = 0;
            insideFromLevel = MAX_QUADTREE_LEVELS;
            currentChildIndex[0] = -1;
        }

        public readonly void Dispose() { }

        private bool NextNode()
        {
            while (true)
            {
                var index = ++currentChildIndex[currentLevel];
                if (node.children == null || index >= node.children.Length)
                {
                    if (node.parent == null) return false;
                    node = node.parent;
                    currentLevel--;
                    if (currentLevel < insideFromLevel) insideFromLevel = MAX_QUADTREE_LEVELS;
                    continue;
                }

                var child = node.children[index];
                if (currentLevel < insideFromLevel)
                {
                    if (Contains(bounds, child.bounds)) insideFromLevel = currentLevel + 1;
                    else if (!Intersects(child.bounds, bounds)) continue;
                }
                node = child;
                currentItemIndex = 0;
                currentChildIndex[++currentLevel] = -1;
                return true;
            }
        }

        [InlineArray(MAX_QUADTREE_LEVELS)]
        private struct ChildIndices
        {
            private int first;
        }
    }
}
