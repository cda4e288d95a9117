using Quellmarch.Controls;

namespace Quellmarch.Developer;

/// <summary>The camera moves to a battery and zooms in while the player's input is blocked.</summary>
internal sealed class CinematicTestSceneScript : Component
{
    private const float Seconds = 1.5f;

    public SceneObject batteryOne = null!;

    private static readonly Vector2 aside = new(200, 0);

    protected override void OnStart() => TrialKeys.Of(this).Pressed(Key.T, "the camera goes to the battery", Show);

    private void Show()
    {
        var input = UniqueGameObjects.GetInputManager()!;
        var camera = UniqueGameObjects.GetScrollManager()!;
        input.Enabled = false;
        camera.CenterOn(batteryOne.Transform.Position.ToVector2() + aside, Seconds, block: true);
        camera.SetZoomFactor(camera.minZoomFactor, Seconds, block: true, Easing.Linear, delay: 0);
        Work.Call(this, Seconds, () => input.Enabled = true);
    }
}
