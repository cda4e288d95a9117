using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>Where a line entered a collider.</summary>
public readonly record struct ColliderHit(Collider Collider, Vector2 Point, float Distance);
