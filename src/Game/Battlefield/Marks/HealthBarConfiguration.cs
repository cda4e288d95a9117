using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>The health bar of a kind of units.</summary>
public class HealthBarConfiguration
{
    public Template? template;

    /// <summary>From the unit's place.</summary>
    public Vector3 offset;
}
