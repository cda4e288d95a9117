using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Something that the machines have collected, on its way along a rail. It fades in at the beginning, and out before the end.</summary>
public sealed class FollowRailBehaviour : Component, Poolable
{
    public RailObjectType objectType;

    /// <summary>The picture for each <see cref="RailObjectType"/>.</summary>
    [NameOf("sprite")] public List<string> spriteList = [];

    /// <summary>The object hanging from the carrier.</summary>
    public NamedSpriteComponent railObjectSprite = null!;

    /// <summary>A node counts as reached from this distance.</summary>
    public float distanceToNode = 5;

    /// <summary>Seconds.</summary>
    public float fadeTime = 1;

    /// <summary>It starts to fade out this many nodes before the end.</summary>
    public int stepsAfterFade = 5;

    private NavMovementSimpleImplementation movement = null!;
    private Navigator navigator = null!;
    private Vector2? destination;
    private bool fading;

    public enum RailObjectType
    {
        Part1 = 0,
        Part2 = 1,
        Part3 = 2,
        Part4 = 3,
        Part5 = 4,
        Part6 = 5,
        Part7 = 6,
        Part8 = 7,
        Part9 = 8,
        Part10 = 9,
    }

    public Event<SceneObject> EventEndOfPathReached { get; } = new();

    private Vector2 Place => Transform.LocalPosition.ToVector2();

    /// <summary>Puts the object on the first lane.</summary>
    public void Init(Path path, RailObjectType objectType)
    {
        SetNavigator(new SubpathNavigator(path.GetSubpath(0), -1));
        this.objectType = objectType;
        railObjectSprite.spriteName = spriteList[(int)objectType];
        railObjectSprite.ForceSetSprite();
        Fade(0, 1);
    }

    public void SetNavigator(Navigator navigator)
    {
        this.navigator = navigator;
        Enabled = true;
    }

    public Navigator GetNavigator() => navigator;

    public bool HasPath() => !navigator.IsOnLastStep();

    public Vector2 GetCurrentNodePosition() => navigator.GetNextStepPosition();

    public bool NearDestinationNode() => destination is { } node && Utils.IsInRange(node, Place, distanceToNode);

    /// <summary>Continues from the node nearest to a position.</summary>
    public void SetNearestNode(Vector3 position) => navigator.RecalculateNextStep(position);

    /// <summary>False at the end of the rail.</summary>
    public bool ConfigureNextDestinationNode()
    {
        if (!HasPath()) return false;
        navigator.NextStep();
        destination = navigator.GetNextStepPosition();
        movement.SetDestination(destination.Value);
        return true;
    }

    /// <summary>The object stays where it is.</summary>
    public void Reset()
    {
        if (navigator is not NavigatorNullImpl) navigator = new NavigatorNullImpl(Transform);
        Enabled = true;
    }

    public void HandleRaiseDestinationReached()
    {
        if (Enabled) ConfigureNextDestinationNode();
    }

    public void StartFadeOut()
    {
        fading = true;
        Fade(1, 0);
    }

    public void OnPooled()
    {
        destination = null;
        Enabled = true;
        fading = false;
        Work.Cancel(Object);
        Work.Cancel(railObjectSprite.Object);
    }

    protected override void OnCreate()
    {
        movement = Get<NavMovementSimpleImplementation>()!;
        navigator = new NavigatorNullImpl(Transform);
    }

    protected override void OnLateFrame()
    {
        if (!fading && navigator.IsNearEndStep(stepsAfterFade)) StartFadeOut();
        if (navigator.IsOnLastStep())
        {
            Enabled = false;
            EventEndOfPathReached.Raise(Object);
        }
        else if (destination == null || movement.IsDestinationReached() || NearDestinationNode()) ConfigureNextDestinationNode();
    }

    private void Fade(float from, float to)
    {
        Tween.Alpha(Object, to, fadeTime).From(from);
        Tween.Alpha(railObjectSprite.Object, to, fadeTime).From(from);
    }
}
