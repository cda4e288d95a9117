namespace Quellmarch.Foundation;

/// <summary>Membership of a quad tree. Whoever moves an item must call <see cref="UpdateBounds"/>.</summary>
public interface IQuadTree<in T>
{
    void Add(T item);
    void Remove(T item);
    void UpdateBounds(T item);
}
