namespace Quellmarch.Engine;

/// <summary>A view of an object's components, in their order.</summary>
public readonly struct ComponentList
{
    private readonly SceneObject owner;

    internal ComponentList(SceneObject owner) => this.owner = owner;

    public int Count => owner.ComponentCount;

    public Component this[int i] => owner.ComponentAt(i);

    public Enumerator GetEnumerator() => new(owner);

    public struct Enumerator
    {
        private readonly SceneObject owner;
        private int at;

        internal Enumerator(SceneObject owner)
        {
            this.owner = owner;
            at = -1;
        }

        public readonly Component Current => owner.ComponentAt(at);

        public bool MoveNext() => ++at < owner.ComponentCount;
    }
}
