using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The look of an overseer on the ground or in the air, and where he is hit. Positions are relative to the unit.</summary>
public sealed class OverseerMode
{
    [NameOf("clip")] public string idleClip = "", walkClip = "", deathClip = "";
    public Vector2 lifebarOffset;

    /// <summary>The y value is also the height at which he flies.</summary>
    public Vector2 targetPoint;
    public Vector3 boundsPosition;
    public Vector3 priorityBoundPosition;
    public float shadowScale = 1;

    internal void Show(IdleBehaviour idle, MovementMultipleAnimationDelegate walk, SimpleAnimationDeathHandlerBehaviour death)
    {
        idle.Configure(idleClip, idle.animator!);
        walk.Configure(walkClip, walkClip, walkClip);
        death.Configure(deathClip);
    }
}
