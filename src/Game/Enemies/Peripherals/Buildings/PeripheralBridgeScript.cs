using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Structures;

namespace Quellmarch.Enemies;

public enum BridgeType
{
    Vertical = 0,
    Horizontal = 1,
    Diagonal = 2,
}

/// <summary>
/// A bridge that grows step by step once it is turned on, and stays. It stands where a chasm begins; the last step must reach the
/// other side. Only then there is a way, and squads that were sent across while it grew go on.
/// </summary>
public class PeripheralBridgeScript : SwitchableScript
{
    private const float DepthStep = 0.1f;

    /// <summary>How far the way reaches onto the ground at both ends.</summary>
    private const float Lip = 18;

    public PeripheralBridgeModel bridgeModel = null!;

    /// <summary>Each step looks like it.</summary>
    public Sprite step = null!;

    /// <summary>What travels with the last step.</summary>
    public SceneObject end = null!;

    public BridgeType bridgeType = BridgeType.Vertical;

    /// <summary>Down instead of up, or to the left.</summary>
    public bool flip;
    public int stepsCount = 10;
    public float stepAnimationTime = 0.5f;
    public bool startClosed = true;

    /// <summary>Of the way, in game units across: who walks at its edge still stands on the bridge.</summary>
    public float bridgeWidth = 76;
    public ShakeCameraParameters shakeParameters;
    [NameOf("sound")] public string soundOpenSoundName = "", soundLoopName = "", soundEndSoundName = "";

    private readonly List<SceneObject> steps = [];
    private SceneObject way = null!; // these from its creation on
    private IAudiable soundOpen = null!, soundLoop = null!, soundEnd = null!;

    /// <summary>From one step to the next.</summary>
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

    /// <summary>Where the way begins and ends, from the bridge.</summary>
    public (Vector2 From, Vector2 To) GetEnds()
    {
        var lip = Vector2.Normalize(StepSize) * Lip;
        return (-lip, StepSize * stepsCount + lip);
    }

    public override bool CanTurnOff() => false;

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
        if (!startClosed) Place(end, stepsCount);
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
        Place(made, number);
        steps.Add(made);
    }

    /// <summary>The farther up, the deeper: each step hides the edge of the one behind it.</summary>
    private void Place(SceneObject part, int number) => part.Transform.LocalPosition = GetPlace(number, number);

    private Vector3 GetPlace(int number, int depth) => new(StepSize * number, StepSize.Y < 0 ? -DepthStep * depth : DepthStep * depth);

    private IEnumerator<Wait> Grow()
    {
        var began = Time.Now;
        for (var i = 1; i <= steps.Count; i++)
        {
            var next = steps[i - 1];
            next.SetActive(true);
            next.Transform.LocalPosition = GetPlace(i - 1, i); // from under the one before
            Tween.MoveLocal(next, GetPlace(i, i), stepAnimationTime);
            Tween.MoveLocal(end, GetPlace(i, i), stepAnimationTime);
            yield return Wait.Seconds(stepAnimationTime);
        }
        shakeParameters.Shake(Transform.Position);
        way.SetActive(true);
        soundLoop.Stop();
        soundEnd.Play(Transform);
        var world = UniqueGameObjects.GetWorld();
        if (world == null) yield break;
        foreach (var squad in world.GetSquads()) squad.GoOn(began); // who was sent across meanwhile waits at its foot
    }
}
