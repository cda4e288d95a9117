using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Goes to its destination with the right animation: walking or standing, and facing the direction of its movement.</summary>
internal sealed class Walker : Component
{
    private const float TurningSpeed = 0.5f; // so that a figure that walks straight up doesn't keep turning

    [NameOf("clip")] public string idleClip = "";
    [NameOf("clip")] public string walkClip = "";

    private GroundAgent agent = null!;
    private SpriteAnimator animator = null!;
    private Clip idle = null!, walk = null!;

    public bool IsWalking => agent.HasPath;

    public Vector2 Place => new(Transform.Position.X, Transform.Position.Y);

    /// <summary>Its latest destination.</summary>
    public Vector2 Destination { get; private set; }

    public void GoTo(Vector2 place)
    {
        Destination = place;
        agent.SetDestination(place);
    }

    protected override void OnCreate()
    {
        agent = Get<GroundAgent>()!;
        animator = Get<SpriteAnimator>()!;
        idle = SpriteCache.Instance.GetAnimation(idleClip);
        walk = SpriteCache.Instance.GetAnimation(walkClip);
    }

    protected override void OnFrame()
    {
        animator.Play(IsWalking ? walk : idle);
        if (MathF.Abs(agent.Velocity.X) > TurningSpeed) animator.Sprite!.FlipX = agent.Velocity.X < 0;
    }
}
