using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Enemies;

public enum BridgeType
{
    Vertical = 0,
    Horizontal = 1,
    Diagonal = 2,
}

/// <summary>
/// A bridge that grows step by step once it is turned on, and then stays. It is placed at the edge of a chasm, and the last step must reach
/// the other side. Only then can it be crossed. Squads that were sent across while it was growing then continue.
/// </summary>
public sealed class PeripheralBridgeScript : SwitchableScript
{
    private const float DepthStep = 0.1f;

    /// <summary>How far the walkable area extends onto the ground at both ends.</summary>
    private const float Lip = 18;

    public PeripheralBridgeModel bridgeModel = null!;

    /// <summary>The template for each step.</summary>
    public Sprite step = null!;

    /// <summary>Moves along with the last step.</summary>
    public SceneObject end = null!;

    public BridgeType bridgeType = BridgeType.Vertical;

    /// <summary>Down instead of up, or left instead of right.</summary>
    public bool flip;
    public int stepsCount = 10;
    public float stepAnimationTime = 0.5f;
    public bool startClosed = true;

    /// <summary>
    /// The width of the walkable area in game units. It is narrower than the picture, so that units at its edge are still on the bridge.
    /// </summary>
    public float bridgeWidth = 76;
    public ShakeCameraParameters shakeParameters;
    [NameOf("sound")] public string soundOpenSoundName = "", soundLoopName = "", soundEndSoundName = "";

    private readonly List<SceneObject> steps = [];
    private SceneObject way = null!;
    private IAudiable soundOpen = null!, soundLoop = null!, soundEnd = null!;

    /// <summary>The distance from one step to the next.</summary>
    public Vector2 StepSize
    {
        get
        {
            var size = bridgeType switch
            {
                BridgeType.Vertical => new Vector2(0, 20),
                BridgeType.Horizontal => new Vector2(24, 0),
                _ => new Vector2(15, 15),
            };
            if (!flip) return size;
            return bridgeType == BridgeType.Vertical ? -size : size with { X = -size.X };
        }
    }

    /// <summary>Where the walkable area begins and ends, relative to the bridge.</summary>
    public (Vector2 From, Vector2 To) GetEnds()
    {
        var lip = Vector2.Normalize(StepSize) * Lip;
        return (-lip, StepSize * stepsCount + lip);
    }

    public override bool CanTurnOff() => false;

    /// <summary>For films: it grows, even if it already stands. Its switch isn't told.</summary>
    public void ForceTurnOn() => OnTurnedOn();

    protected override void OnTurnedOn()
    {
        soundOpen.Play(Transform);
        soundLoop.Play(Transform);
        Work.Start(this, Grow());
    }

    protected override void OnTurnedOff() { }

    protected override void OnCreate()
    {
        soundOpen = new AudioHandlerSoundGroup(soundOpenSoundName);
        soundLoop = new AudioHandlerSoundGroup(soundLoopName);
        soundEnd = new AudioHandlerSoundGroup(soundEndSoundName);
        bridgeModel.SetBridgeType(bridgeType, StepSize);
        step.Object.SetActive(false);
        MakeWay();
        for (var i = 1; i <= stepsCount; i++) MakeStep(i);
        if (!startClosed) end.Transform.LocalPosition = GetPlace(stepsCount, stepsCount + 1);
        way.SetActive(!startClosed);
        state = startClosed ? SwitchState.TurnedOff : SwitchState.TurnedOn;
    }

    protected override void OnDisable() => soundLoop.Stop();

    private void MakeWay()
    {
        var (from, to) = GetEnds();
        var along = (to - from).UndoGamePerspective();
        var aside = (Vector2.Normalize(new Vector2(-along.Y, along.X)) * bridgeWidth / 2).ApplyGamePerspective();
        way = new SceneObject("Way", Object);
        way.SetActive(false);
        way.Add<GroundArea>().Points = [from - aside, to - aside, to + aside, from + aside];
    }

    private void MakeStep(int number)
    {
        var made = new SceneObject("Step", Object);
        made.SetActive(!startClosed);
        var sprite = made.Add<Sprite>();
        sprite.Handle = step.Handle;
        sprite.FlipX = step.FlipX;
        made.Transform.LocalPosition = GetPlace(number, number);
        steps.Add(made);
    }

    /// <summary>Steps farther up are drawn behind the others, so that each one covers the edge of the one behind it. The end counts as a step.</summary>
    private Vector3 GetPlace(int number, int depth) =>
        new(StepSize * number, step.Transform.LocalPosition.Z + (StepSize.Y < 0 ? -DepthStep * depth : DepthStep * depth));

    private IEnumerator<Wait> Grow()
    {
        var began = Time.Now;
        for (var i = 1; i <= steps.Count; i++)
        {
            var next = steps[i - 1];
            next.SetActive(true);
            next.Transform.LocalPosition = GetPlace(i - 1, i); // it slides out from under the previous step
            Tween.MoveLocal(next, GetPlace(i, i), stepAnimationTime);
            Tween.MoveLocal(end, GetPlace(i, i + 1), stepAnimationTime);
            yield return Wait.Seconds(stepAnimationTime);
        }
        shakeParameters.Shake(Transform.Position);
        way.SetActive(true);
        soundLoop.Stop();
        soundEnd.Play(Transform);
        var world = UniqueGameObjects.GetWorld();
        if (world == null) yield break;
        foreach (var squad in world.GetSquads()) squad.GoOn(began); // squads that were sent across in the meantime are waiting at the beginning
    }
}
