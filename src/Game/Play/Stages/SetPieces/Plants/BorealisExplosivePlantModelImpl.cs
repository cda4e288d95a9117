using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>The plant made of sprites. At each step, it spits out a spore that then floats above it.</summary>
public sealed class BorealisExplosivePlantModelImpl : BorealisExplosivePlantModel
{
    private static readonly UnitSize[] explosionSizes = [UnitSize.Small, UnitSize.Medium, UnitSize.Huge];

    public SpriteAnimator animator = null!;
    public Sprite2dCachedAnimationClip idleClip = new("borealis_plant_idle"), blownClip = new("borealis_plant_blown");
    [EndAwaited] public Sprite2dCachedAnimationClip sporeClip = new("borealis_plant_spore"), returnAndSporeClip = new("borealis_plant_return");

    /// <summary>Both clips raise this event when a spore is released.</summary>
    public string spawnSporeEvent = "spore";

    public Template? explosionTemplate;

    /// <summary>One spore for each step. Each one floats where it was placed.</summary>
    public List<SpriteAnimator> spores = [];
    public Transform spawnPoint = null!;

    /// <summary>A spore's flight: its duration in seconds, how far it overshoots its place, and the share of the time in which it rises.</summary>
    public float spawnMovementAnimationTime = 0.25f, spawnMovementYOffset = 5, spawnMovementYUpAnimationTimeFactor = 0.6f;
    public Easing xMovementEasing = Easing.QuadInOut, y1MovementEasing = Easing.QuadOut, y2MovementEasing = Easing.BackInOut;

    [NameOf("sound")] public string explosionSoundName = "ExplosivePlantSound";

    private Vector3[] sporePositions = [];
    private IAudiable explosionSound = null!;
    private int currentState;

    public override void ChangeState(BorealisExplosivePlant plant)
    {
        currentState = plant.CurrentState;
        if (currentState < 1)
            foreach (var spore in spores) spore.Object.SetActive(false);
        var clip = currentState < 1 ? blownClip : currentState == 1 ? returnAndSporeClip : sporeClip;
        animator.PlayFromFrame(clip.AnimationClip, 0);
    }

    public override void Explode(BorealisExplosivePlant plant)
    {
        StructureExplosionScript.Spawn(explosionTemplate, Transform.Position, explosionSizes[plant.CurrentState - 1]);
        explosionSound.Play(Transform);
    }

    protected override void OnCreate()
    {
        sporePositions = [.. spores.Select(static spore => spore.Transform.LocalPosition)];
        explosionSound = new AudioHandlerSoundGroup(explosionSoundName);
        animator.FrameEvent.Add(OnFrameEvent);
        animator.Completed.Add(OnCompleted);
    }

    protected override void OnDestroy()
    {
        animator.FrameEvent.Remove(OnFrameEvent);
        animator.Completed.Remove(OnCompleted);
    }

    private bool IsSpitting(Clip clip) => clip == sporeClip.AnimationClip || clip == returnAndSporeClip.AnimationClip;

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (IsSpitting(clip) && clip.Frames[frame].EventInfo == spawnSporeEvent) LaunchSpore();
    }

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (IsSpitting(clip)) animator.Play(idleClip.AnimationClip);
    }

    private void LaunchSpore()
    {
        if (spores.Count == 0) return;
        var first = Rng.Range(0, spores.Count);
        var chosen = first;
        for (var i = 0; i < spores.Count; i++)
        {
            var next = (first + i) % spores.Count;
            if (spores[next].Object.ActiveSelf) continue;
            chosen = next;
            break;
        }
        Fly(spores[chosen].Object, sporePositions[chosen]);
    }

    /// <summary>The spore rises slightly too far and sinks again, and moves sideways during the same time.</summary>
    private void Fly(SceneObject spore, Vector3 rest)
    {
        var floating = spore.Get<FloatingObjectScript>();
        if (floating != null) floating.Enabled = false;
        spore.Transform.Position = spawnPoint.Position;
        spore.SetActive(true);
        var up = spawnMovementAnimationTime * spawnMovementYUpAnimationTimeFactor;
        Tween.MoveLocalY(spore, rest.Y + spawnMovementYOffset, up).Ease(y1MovementEasing).OnComplete(() =>
            Tween.MoveLocalY(spore, rest.Y, spawnMovementAnimationTime - up).Ease(y2MovementEasing).OnComplete(() =>
            {
                spore.Transform.LocalPosition = rest;
                if (floating != null) floating.Enabled = true;
            }));
        Tween.MoveLocalX(spore, rest.X, spawnMovementAnimationTime).Ease(xMovementEasing);
    }
}
