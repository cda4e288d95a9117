namespace Quellmarch.Hud;

/// <summary>Shows its arrow when a timeline or a story calls it.</summary>
public sealed class TapHereNotificationTutorialScipt : Component
{
    public SceneObject arrow = null!;

    public void ActivateArrow() => arrow.SetActive(true);
}
