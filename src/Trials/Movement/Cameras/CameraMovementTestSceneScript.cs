/*
 * Tweens the camera to wherever TrialField.Pointer is when Mouse1 is pressed.
 */
using Quellmarch.Controls;

namespace Quellmarch.Developer;

/// <summary>The view moves to where the user points.</summary>
internal sealed class CameraMovementTestSceneScript : BaseTestSceneScript
{
    /// <summary>
    /// At 200 units a second, 100 units take the least time and 800 units the most.
    /// </summary>
    private const float Speed = 200, LeastSeconds = 0.5f, MostSeconds = 4;

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Pressed(Key.Mouse1, "the view goes there", static () => UniqueGameObjects.GetScrollManager()!
            .TweenCameraPositionBySpeed(TrialField.Pointer, round: true, Speed, LeastSeconds, MostSeconds, Easing.QuadOut));
    }
}
