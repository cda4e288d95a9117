using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>An object that tracks move, with its rest pose.</summary>
internal sealed class AnimatedObject
{
    private readonly Transform transform;
    private readonly RectTransform? rect;
    private Pose rest, shown; // shown: as we left it
    private IFadable? fadable;

    public AnimatedObject(SceneObject o)
    {
        transform = o.Transform;
        rect = o.Get<RectTransform>();
        rest = shown = Now;
    }

    public SceneObject Object => transform.Object;

    private Pose Now
    {
        get
        {
            var place = transform.LocalPosition;
            if (rect != null) place = new Vector3(rect.AnchoredPosition, place.Z);
            return new Pose(place, transform.LocalScale, transform.LocalAngle);
        }
    }

    /// <summary>Whatever other code has moved since then gets its current place as its rest pose.</summary>
    public void TakeRest()
    {
        var now = Now;
        if (now.Place != shown.Place) rest.Place = now.Place;
        if (now.Scale != shown.Scale) rest.Scale = now.Scale;
        if (now.Angle != shown.Angle) rest.Angle = now.Angle;
        shown = now;
    }

    public void Set(AnimatedProperty property, float value)
    {
        if (!transform.Exists) return;
        switch (property)
        {
            case AnimatedProperty.X: Place(shown.Place with { X = rest.Place.X + value }); break;
            case AnimatedProperty.Y: Place(shown.Place with { Y = rest.Place.Y + value }); break;
            case AnimatedProperty.Z: Place(shown.Place with { Z = rest.Place.Z + value }); break;
            case AnimatedProperty.Angle: transform.LocalAngle = shown.Angle = rest.Angle + value; break;
            case AnimatedProperty.Scale: Scale(new Vector3(rest.Scale.X * value, rest.Scale.Y * value, rest.Scale.Z)); break;
            case AnimatedProperty.ScaleX: Scale(shown.Scale with { X = rest.Scale.X * value }); break;
            case AnimatedProperty.ScaleY: Scale(shown.Scale with { Y = rest.Scale.Y * value }); break;
            case AnimatedProperty.Alpha: Fade(value); break;
            case AnimatedProperty.Red: Tint(static (c, v) => c with { R = v }, value); break;
            case AnimatedProperty.Green: Tint(static (c, v) => c with { G = v }, value); break;
            case AnimatedProperty.Blue: Tint(static (c, v) => c with { B = v }, value); break;
            case AnimatedProperty.Fill:
                if (Object.Get<Image>() is Image image) image.FillAmount = value;
                break;
            case AnimatedProperty.Active: Object.SetActive(value >= 0.5f); break;
        }
    }

    private void Place(Vector3 place)
    {
        shown.Place = place;
        if (rect == null) transform.LocalPosition = place;
        else
        {
            rect.AnchoredPosition = new Vector2(place.X, place.Y);
            transform.LocalPosition = transform.LocalPosition with { Z = place.Z };
        }
    }

    private void Scale(Vector3 scale) => transform.LocalScale = shown.Scale = scale;

    /// <summary>In a canvas the whole tree fades, which needs a group.</summary>
    private void Fade(float alpha)
    {
        if (!Exists(fadable))
        {
            fadable = Object.Get<CanvasGroup>();
            if (!Exists(fadable)) fadable = rect != null && transform.ChildCount > 0 ? Object.Add<CanvasGroup>() : Object.Get<IFadable>();
        }

        if (Exists(fadable)) fadable.Alpha = alpha;
    }

    private void Tint(Func<Color, float, Color> change, float value)
    {
        var tinted = Object.Get<ITinted>();
        if (Exists(tinted)) tinted.Tint = change(tinted.Tint, value);
    }

    private record struct Pose(Vector3 Place, Vector3 Scale, float Angle);
}
