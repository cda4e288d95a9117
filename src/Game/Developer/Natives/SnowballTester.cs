using Quellmarch.Engine;
using Quellmarch.Scripting;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>1 sends the snowball that lies there, 2 a new one, 3 lets the camera follow the first.</summary>
internal sealed class SnowballTester : Component
{
    public BorealisSnowball? snowball;
    public BorealisSnowballController? snowballController;
    public CinematicsCameraController? cameraFollower;

    protected override void OnFrame()
    {
        if (Input.Released(Key.Alpha1) && snowballController != null && snowball != null) snowballController.SendSnowballInstance(snowball);
        if (Input.Released(Key.Alpha2) && snowballController != null) snowballController.SendSnowball();
        if (Input.Released(Key.Alpha3) && cameraFollower != null && snowball != null) cameraFollower.StartFollowingObject(snowball.Object);
    }
}
