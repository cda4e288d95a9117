using Quellmarch.Scripting;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>Sends snowballs.</summary>
internal sealed class SnowballTester : Component
{
    public BorealisSnowball? snowball;
    public BorealisSnowballController? snowballController;
    public CinematicsCameraController? cameraFollower;

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "the snowball of this place rolls", () =>
        {
            if (snowballController != null && snowball != null) snowballController.SendSnowballInstance(snowball);
        });
        keys.Released(Key.Alpha2, "another one rolls", () =>
        {
            if (snowballController != null) snowballController.SendSnowball();
        });
        keys.Released(Key.Alpha3, "the view follows the first", () =>
        {
            if (cameraFollower != null && snowball != null) cameraFollower.StartFollowingObject(snowball.Object);
        });
        keys.Released(Key.Alpha4, "the view is yours again", () =>
        {
            if (cameraFollower == null) return;
            cameraFollower.StopFollowingObject();
            cameraFollower.Object.SetActive(false);
        });
    }
}
