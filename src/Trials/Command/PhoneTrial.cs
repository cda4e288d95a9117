using Quellmarch.Command;
using Quellmarch.Controls;

namespace Quellmarch.Developer;

/// <summary>
/// Restarts its scene with different controls: the mouse, a finger that draws a line, or a finger that draws the path. Other scenes aren't
/// affected.
/// </summary>
[Order(-50)]
internal sealed class PhoneTrial : Component
{
    private static Hands hands;

    /// <summary>The scene to restart.</summary>
    public string scene = "";

    static PhoneTrial() => GameLoop.OnReset(static () => hands = Hands.Mouse);

    private enum Hands { Mouse, Line, Way }

    public void Switch()
    {
        hands = hands == Hands.Way ? Hands.Mouse : hands + 1;
        Scenes.Load(scene);
    }

    protected override void OnCreate() => Apply(hands != Hands.Mouse);

    protected override void OnStart()
    {
        if (hands != Hands.Way) return;
        SceneObject.FindFirst<UnitMovementDragControllerTouchBehaviour>()!.Enabled = false;
        SceneObject.FindFirst<UnitMovementDragPathControllerTouchBehaviour>()!.Enabled = true;
    }

    protected override void OnDestroy() => Apply(false);

    internal static void Apply(bool phone)
    {
        PlatformInputConfiguration.IS_STANDALONE_VERSION = !phone;
        PlatformInputConfiguration.MAX_MOUSE_FINGER_COUNT = phone ? 1 : 3;
        PlatformInputConfiguration.MOVEMENT_FINGER_ID = phone ? 0 : 1;
        PlatformInputConfiguration.CAMERA_SCROLL_FINGER_ID = phone ? 0 : 2;
    }
}
