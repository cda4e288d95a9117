using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>The ship that brings squads and picks them up. On the ground, units can't walk through it unless its ramp is down.</summary>
public sealed class ArmySpaceshipCinematicsHelperScript : Component
{
    public ExoSkeletonAnimator animator = null!;

    [MoveOf(nameof(animator), Tells = ["landed"])] public string arriveMove = "Arrive";
    [MoveOf(nameof(animator), Tells = ["door_open"])] public string openDoorMove = "OpenDoor";
    [MoveOf(nameof(animator))] public string closeDoorMove = "CloseDoor";
    [MoveOf(nameof(animator), Tells = ["gone"])] public string leaveMove = "Leave";
    [MoveOf(nameof(animator), Loops = true)] public string standMove = "None";

    /// <summary>The obstacles that keep units out of the ship while it is on the ground.</summary>
    public SceneObject shipNavObstacles = null!;

    public void Arrive()
    {
        SetSolid(false);
        animator.Object.SetActive(true);
        animator.Play(arriveMove);
    }

    public void OpenDoor() => animator.Play(openDoorMove);

    public void CloseDoor() => animator.Play(closeDoorMove);

    public void Leave()
    {
        SetSolid(false);
        animator.Play(leaveMove);
    }

    /// <summary>Opens the way so that the squads can walk out of the ship.</summary>
    public void OnSpawnUnitsFromSpaceship() => SetSolid(false);

    /// <summary>From now on, the ship blocks the way like a building.</summary>
    public void OnLanded()
    {
        SetSolid(true);
        animator.Play(standMove);
    }

    /// <summary>Opens the way so that everyone can run into the ship.</summary>
    public void OnStartLeave() => SetSolid(false);

    protected override void OnCreate()
    {
        SetSolid(false);
        animator.animationEvent.Add(OnAnimationEvent);
    }

    private void SetSolid(bool solid) => shipNavObstacles.SetActive(solid);

    private void OnAnimationEvent(string text)
    {
        if (text == "gone") animator.Object.SetActive(false);
    }
}
