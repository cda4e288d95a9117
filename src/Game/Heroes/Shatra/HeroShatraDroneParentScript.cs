using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Heroes;

/// <summary>The place around which a drone flies. It may be mirrored for one flight.</summary>
public class HeroShatraDroneParentScript : Component, Poolable
{
    public void OnSpawned() { }

    public void OnPooled() => Transform.LocalScale = Vector3.One;
}
