namespace Quellmarch.Heroes;

/// <summary>The center of a drone's flight. It can be mirrored for one flight.</summary>
public sealed class HeroShatraDroneParentScript : Component, Poolable
{
    public void OnPooled() => Transform.LocalScale = Vector3.One;
}
