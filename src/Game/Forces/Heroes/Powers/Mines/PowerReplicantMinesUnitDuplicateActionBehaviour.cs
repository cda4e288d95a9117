using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Throws a clone of the mine toward its future place.</summary>
public sealed class PowerReplicantMinesUnitDuplicateActionBehaviour : ActionBehaviour, Poolable, IConfigurationReceiver
{
    private static readonly AttackTarget nobody = new();

    public SpriteAnimator animator = null!;

    /// <summary>Must have one event, at which the clone is thrown.</summary>
    [NameOf("clip")] public string duplicateAnimationClip = "";

    /// <summary>The clone while it is in the air.</summary>
    public Template launcherTemplate = null!;
    public Vector3 launchStartPositionOffset;

    [NameOf("sound")] public string cloneSoundName = "";

    private AudioHandlerSoundGroup cloneSound = null!;
    private Clip clip = null!;
    private PowerReplicantMinesController? controller;
    private Vector2 targetPosition;
    private float launchTargetPositionDistance = 100;
    private bool hasToBeDuplicated;

    public void Configure(PowerReplicantMinesController controller) => this.controller = controller;

    /// <summary>Ignored if a clone is already due.</summary>
    public void Duplicate(Vector2 position)
    {
        if (hasToBeDuplicated) return;
        (targetPosition, hasToBeDuplicated) = (position, true);
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    public override bool Run()
    {
        if (!hasToBeDuplicated && !isActive) return false;
        if (!isActive) animator.PlayFromFrame(clip, 0);
        return isActive = true;
    }

    public void OnPooled()
    {
        isActive = hasToBeDuplicated = false;
        controller = null;
    }

    public void OnConfiguration(Configuration configuration) => launchTargetPositionDistance = configuration.GetFloat("duplicationMinRange") / 3;

    protected override void OnCreate()
    {
        clip = SpriteCache.Instance.GetAnimation(duplicateAnimationClip);
        cloneSound = new AudioHandlerSoundGroup(cloneSoundName);
        animator.FrameEvent.Add((_, played, _) =>
        {
            if (played == clip && IsActiveAndEnabled && hasToBeDuplicated) Throw();
        });
        animator.Completed.Add((_, played) =>
        {
            if (played == clip && isActive) StopRunning();
        });
    }

    private void Throw()
    {
        hasToBeDuplicated = false;
        cloneSound.Play(Transform);
        var place = Transform.Position.ToVector2();
        var thrown = controller == null ? null : PoolManager.Spawn(launcherTemplate);
        if (thrown == null) return;
        var (start, way) = (place.ToVector3() + launchStartPositionOffset, targetPosition - place);
        var landing = start + (way == Vector2.Zero ? default : Vector2.Normalize(way) * launchTargetPositionDistance).ToVector3();
        thrown.Transform.Place(start);
        thrown.Get<PowerReplicantMinesUnitLauncherScript>()!.Configure(controller!, targetPosition);
        thrown.Get<ParabolaBehaviour>()!.Fire(start, landing with { Z = 0 }, nobody);
    }
}
