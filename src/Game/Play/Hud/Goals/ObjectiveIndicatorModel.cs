using Quellmarch.Engine.Sprites;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>The pictures of a goal's marker, which fade together. They become transparent when units are below them.</summary>
public sealed class ObjectiveIndicatorModel : Component
{
    /// <summary>How high above the ground the pin's tip is, in the world and at its normal size.</summary>
    public const float PinFoot = 26;

    private const float spritesFadeTime = 0.75f;
    private const float PinHeight = 96, PinDisc = 62, RoomForBar = 8; // as above; the ring is as wide as the pin is high

    private const float Rising = 220, Sinking = 45; // world units a second; it sinks slowly, because somebody else may come

    // Like all circles on the ground, it is drawn from above and compressed to match the camera angle.
    private static readonly Vector3 normalScale = new(1, 0.75f, 1);

    /// <summary>Has the pin, which usually stands on the ground.</summary>
    public SceneObject mast = null!;

    /// <summary>Lies on the ground.</summary>
    public SceneObject ring = null!;

    private readonly List<Sprite> sprites = [];
    private readonly SignTransparency transparency = new();
    private float shown; // the progress of its fade-in
    private float? wantedRaise; // in the world; null until the first look at what is there

    /// <summary>How far the pin is above the ground, in the world.</summary>
    public float Raised => mast.Transform.LocalPosition.Y * Transform.LocalScale.Y;

    /// <summary>Compared with its normal size.</summary>
    private float Size => Transform.LocalScale.Y / normalScale.Y;

    public void Show()
    {
        wantedRaise = null;
        SetAlpha(0);
        Fade(0, 1);
    }

    /// <summary>Calls back when it is hidden, unless it is shown again before that.</summary>
    public void Hide(Action onComplete) => Fade(1, 0).OnComplete(onComplete);

    public void SetIndicatorType(MissionsManager.IndicatorType type) =>
        Transform.LocalScale = type == MissionsManager.IndicatorType.Small ? normalScale / 2 : normalScale;

    /// <summary>
    /// Raises the pin above the health bars of whatever is there. 0 if there are none. A building that is higher than the pin also covers the
    /// ground below it, so the ring would only be drawn across its picture.
    /// </summary>
    /// <param name="bar">The height of the highest one.</param>
    /// <param name="isOfUnit">It isn't that of a building.</param>
    public void KeepClearOf(float bar, bool isOfUnit)
    {
        var raise = bar > 0 ? bar + RoomForBar - PinFoot * Size : 0;
        if (wantedRaise == null) Raise(raise);
        wantedRaise = raise;
        ring.SetActive(isOfUnit || bar - RoomForBar < PinHeight * Size);
    }

    /// <summary>False while a different marker replaces it.</summary>
    public void SetVisible(bool visible)
    {
        foreach (var sprite in sprites) sprite.Visible = visible;
    }

    protected override void OnCreate() => Object.GetAllInChildren(sprites, includeInactive: true);

    protected override void OnLateFrame()
    {
        if (wantedRaise is { } wanted && wanted != Raised) Raise(Raised + Math.Clamp(wanted - Raised, -Sinking * Time.Delta, Rising * Time.Delta));
        if (transparency.Update(mast.Transform.Position.ToVector2() + new Vector2(0, PinDisc * Size))) SetAlpha(shown);
    }

    private void Raise(float height) => mast.Transform.LocalPosition = new Vector3(0, height / Transform.LocalScale.Y, 0);

    private Tween Fade(float from, float to)
    {
        Work.Cancel(Object);
        return Tween.Value(Object, from, to, spritesFadeTime, SetAlpha);
    }

    private void SetAlpha(float alpha)
    {
        shown = alpha;
        foreach (var sprite in sprites) sprite.Alpha = alpha * transparency.Alpha;
    }
}
