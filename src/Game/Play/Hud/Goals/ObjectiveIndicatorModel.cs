using Quellmarch.Engine.Sprites;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>The pictures of a goal's marker, which fade together. They become transparent when units are below them.</summary>
public sealed class ObjectiveIndicatorModel : Component
{
    private const float SpritesFadeTime = 0.75f;
    private const float PinHeight = 96, PinFoot = 26, RoomForBar = 8; // world units, at its normal size; the ring is as wide as the pin is high

    // Like all circles on the ground, it is drawn from above and compressed to match the camera angle.
    private static readonly Vector3 normalScale = new(1, 0.75f, 1);

    /// <summary>Has the pin, which usually stands on the ground.</summary>
    public SceneObject mast = null!;

    /// <summary>Lies on the ground.</summary>
    public SceneObject ring = null!;

    private readonly List<Sprite> sprites = [];
    private readonly SignTransparency transparency = new();
    private float shown; // the progress of its fade-in

    /// <summary>How far the pin is above the ground, in the world.</summary>
    public float Raised => mast.Transform.LocalPosition.Y * Transform.LocalScale.Y;

    public void Show()
    {
        SetAlpha(0);
        Fade(0, 1);
    }

    /// <summary>Calls back when it is hidden, unless it is shown again before that.</summary>
    public void Hide(Action onComplete) => Fade(1, 0).OnComplete(onComplete);

    public void SetIndicatorType(MissionsManager.IndicatorType type) =>
        Transform.LocalScale = type == MissionsManager.IndicatorType.Small ? normalScale / 2 : normalScale;

    /// <summary>
    /// Raises the pin above the health bar of what is there. 0 if there is none. A building that is higher than the pin also covers the ground
    /// below it, so the ring would only be drawn across its picture.
    /// </summary>
    public void KeepClearOf(float bar, bool isWalking)
    {
        var size = Transform.LocalScale.Y;
        mast.Transform.LocalPosition = new Vector3(0, bar > 0 ? (bar + RoomForBar - PinFoot * size / normalScale.Y) / size : 0, 0);
        ring.SetActive(isWalking || bar - RoomForBar < PinHeight * size / normalScale.Y);
    }

    /// <summary>False while a different marker replaces it.</summary>
    public void SetVisible(bool visible)
    {
        foreach (var sprite in sprites) sprite.Visible = visible;
    }

    protected override void OnCreate() => Object.GetAllInChildren(sprites, includeInactive: true);

    protected override void OnLateFrame()
    {
        if (transparency.Update(mast.Transform.Position.ToVector2())) SetAlpha(shown);
    }

    private Tween Fade(float from, float to)
    {
        Work.Cancel(Object);
        return Tween.Value(Object, from, to, SpritesFadeTime, SetAlpha);
    }

    private void SetAlpha(float alpha)
    {
        shown = alpha;
        foreach (var sprite in sprites) sprite.Alpha = alpha * transparency.Alpha;
    }
}
