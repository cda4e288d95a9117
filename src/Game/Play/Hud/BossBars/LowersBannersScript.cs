using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Moves banners below this panel, which would otherwise cover them.</summary>
public class LowersBannersScript : Component
{
    public float distance = 74;

    private RectTransform? banners;

    protected override void OnEnable()
    {
        var view = SceneObject.Find(UniqueGameObjects.NOTIFICATIONS_VIEW_ID);
        banners = view == null ? null : view.Get<RectTransform>();
        if (banners != null) banners.AnchoredPosition -= new Vector2(0, distance);
    }

    protected override void OnDisable()
    {
        if (banners != null) banners.AnchoredPosition += new Vector2(0, distance);
        banners = null;
    }
}
