using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>The look of a barrier's post, and the beams that go from it to the next one.</summary>
public sealed class PeripheralBarrierNodeModelScript : Component
{
    private const float PostRadius = 2; // the beams begin slightly outside the post

    public SpriteAnimator animator = null!;

    /// <summary>Sorts the post's picture in front of or behind others.</summary>
    public LayerBehaviour? layer;

    /// <summary>A <see cref="RayTrackerBehaviour"/> with a <see cref="PeripheralBarrierLaserScript"/>.</summary>
    public Template barrierLaserTemplate = null!;

    /// <summary>The end of each beam relative to the post; z is the height. Posts that are joined must have the same number of them.</summary>
    public Vector3[] laserOffsets = [];

    [NameOf("clip"), EndAwaited] public string raiseNodeAnimationName = "peripheral_barrier_post_raise";
    [NameOf("clip"), EndAwaited] public string hideNodeAnimationName = "peripheral_barrier_post_hide";
    [NameOf("clip"), EndAwaited] public string activateNodeAnimationName = "peripheral_barrier_post_arm";
    [NameOf("clip"), EndAwaited] public string deactivateNodeAnimationName = "peripheral_barrier_post_disarm";
    [NameOf("clip")] public string idleOnRaisedNodeAnimationName = "peripheral_barrier_post_on";
    [NameOf("clip")] public string idleOffRaisedNodeAnimationName = "peripheral_barrier_post_off";
    [NameOf("clip")] public string idleHiddenNodeAnimationName = "peripheral_barrier_post_hidden";

    private readonly List<(RayTrackerBehaviour Tracker, PeripheralBarrierLaserScript Laser)> lasers = [];
    private PeripheralBarrierNodeScript? connectedNode;
    private PeripheralBarrierNodeModelScript? connectedNodeModel;
    private bool turnedOn, isFiring;

    public void SetConnectedNode(PeripheralBarrierNodeScript node) => connectedNode = node;

    /// <summary>Shows the given state immediately, without an animation.</summary>
    public void Configure(bool turnedOn, bool attacking)
    {
        (this.turnedOn, isFiring) = (turnedOn, attacking);
        Play(!turnedOn ? idleHiddenNodeAnimationName : attacking ? idleOnRaisedNodeAnimationName : idleOffRaisedNodeAnimationName);
        if (turnedOn && attacking) TurnOnLasers();
        else TurnOffLasersWithoutAnimation();
    }

    public void TurnOn()
    {
        if (turnedOn) return;
        turnedOn = true;
        Play(raiseNodeAnimationName);
    }

    /// <summary>The beams go out first, and then the post sinks.</summary>
    public void TurnOff()
    {
        if (!turnedOn) return;
        turnedOn = false;
        Play(isFiring ? deactivateNodeAnimationName : hideNodeAnimationName);
        TurnOffLasers();
    }

    public void TurnAttackOn()
    {
        if (isFiring) return;
        isFiring = true;
        // A post that is still rising turns on its beams once it is up.
        if (turnedOn && !animator.IsPlaying(raiseNodeAnimationName)) Arm();
    }

    public void TurnAttackOff()
    {
        if (!isFiring) return;
        isFiring = false;
        if (!turnedOn || animator.IsPlaying(raiseNodeAnimationName)) return;
        TurnOffLasers();
        Play(deactivateNodeAnimationName);
    }

    protected override void OnCreate() => animator.Completed.Add(HandleClipCompleted);

    protected override void OnDisable() => TurnOffLasersWithoutAnimation();

    protected override void OnDestroy()
    {
        foreach (var (tracker, _) in lasers)
            if (tracker != null) tracker.Object.Destroy();
    }

    protected override void OnLateFrame() => LayOutLasers();

    private void HandleClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip.Name == raiseNodeAnimationName)
        {
            if (isFiring) Arm();
            else Play(idleOffRaisedNodeAnimationName);
        }
        else if (clip.Name == hideNodeAnimationName) Play(idleHiddenNodeAnimationName);
        else if (clip.Name == activateNodeAnimationName) Play(idleOnRaisedNodeAnimationName);
        else if (clip.Name == deactivateNodeAnimationName) Play(turnedOn ? idleOffRaisedNodeAnimationName : hideNodeAnimationName);
    }

    private void Arm()
    {
        TurnOnLasers();
        Play(activateNodeAnimationName);
    }

    private void TurnOnLasers()
    {
        if (connectedNode == null) return;
        InitLasers();
        foreach (var (_, laser) in lasers) laser.TurnOnLaser();
        LayOutLasers();
    }

    private void TurnOffLasers()
    {
        foreach (var (_, laser) in lasers) laser.TurnOffLaser();
    }

    private void TurnOffLasersWithoutAnimation()
    {
        foreach (var (_, laser) in lasers)
            if (laser != null) laser.Object.SetActive(false);
    }

    private void InitLasers()
    {
        if (lasers.Count > 0) return;
        connectedNodeModel = connectedNode!.GetInChildren<PeripheralBarrierNodeModelScript>(includeInactive: true)!;
        for (var i = 0; i < Math.Min(laserOffsets.Length, connectedNodeModel.laserOffsets.Length); i++)
        {
            var beam = barrierLaserTemplate.Instantiate();
            beam.Transform.Place(Transform.Shown); // it is heard before it has been laid out
            lasers.Add((beam.Get<RayTrackerBehaviour>()!, beam.Get<PeripheralBarrierLaserScript>()!));
        }
    }

    private void LayOutLasers()
    {
        for (var i = 0; i < lasers.Count; i++)
        {
            var tracker = lasers[i].Tracker;
            if (!tracker.Object.ActiveSelf) continue;
            var (from, to) = (laserOffsets[i], connectedNodeModel!.laserOffsets[i]);
            var start = Transform.Shown.ToVector2() + from.ToVector2();
            var end = connectedNodeModel.Transform.Shown.ToVector2() + to.ToVector2();
            tracker.parentOffset = new Vector3(0, 0, from.Z + (layer == null ? 0 : layer.yAdjust));
            tracker.target = new Vector3(end, to.Z);
            tracker.Transform.Place(new Vector3(start + Vector2.Normalize(end - start) * PostRadius + new Vector2(0, from.Z), 0));
        }
    }

    private void Play(string name) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(name), 0);
}
