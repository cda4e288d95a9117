using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>The red edges of an alarm. They are invisible until there is one.</summary>
internal sealed class HudAlertAdjustmentsTestSceneController : BaseTestSceneScript
{
    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "alarm", static () => UniqueGameObjects.GetHudAlertView()!.PlayAlertAnimation());
    }
}
