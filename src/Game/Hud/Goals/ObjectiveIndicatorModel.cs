using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>The pictures of a goal's marker, which come and go together. They let the player see his people below them.</summary>
public sealed class ObjectiveIndicatorModel : Component
{
    private const float spritesFadeTime = 0.75f;

    // As everything round that lies on the ground, it is drawn from above and shown at an angle.
    private static readonly Vector3 NormalScale = new(1, 0.75f, 1);

    private readonly List<Sprite> sprites = [];
    private readonly SignTransparency transparency = new();
    private float shown; // how far it has come in

    public void Show()
    {
        SetAlpha(0);
        Fade(0, 1);
    }

    /// <summary>The callback comes when it is gone, unless it is shown again before.</summary>
    public void Hide(Action onComplete) => Fade(1, 0).OnComplete(onComplete);

    public void SetIndicatorType(MissionsManager.IndicatorType type) =>
        Transform.LocalScale = type == MissionsManager.IndicatorType.Small ? NormalScale / 2 : NormalScale;

    protected override void OnCreate() => Object.GetAllInChildren(sprites, includeInactive: true);

    protected override void OnLateFrame()
    {
        if (transparency.Update(Transform.Position.ToVector2())) SetAlpha(shown);
    }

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
