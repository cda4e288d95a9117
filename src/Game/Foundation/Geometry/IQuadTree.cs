namespace Quellmarch.Foundation;

/// <summary>Members of a quad tree. When an item moves, <see cref="UpdateBounds"/> must be called.</summary>
public interface IQuadTree<in T>
{
    void Add(T item);
    void Remove(T item);
    void UpdateBounds(T item);
}
