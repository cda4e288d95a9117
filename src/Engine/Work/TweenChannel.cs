using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>A property that a tween changes: how to read it from the target and write it back.</summary>
internal sealed class TweenChannel
{
    public static readonly TweenChannel
        Position = new("place", t => Of(((Transform)t).Position), (t, v) => ((Transform)t).Position = v.AsVector3()),
        LocalPosition = new("local place", t => Of(PlaceOf(t)), (t, v) => SetPlace(t, v.AsVector3())),
        Scale = new("scale", t => Of(ScaleOf(t)), (t, v) => SetScale(t, v.AsVector3())),
        Angle = new("angle", t => Of(((Transform)t).LocalAngle), (t, v) => ((Transform)t).LocalAngle = v.X),
        Alpha = new("alpha", t => Of(((IFadable)t).Alpha), (t, v) => ((IFadable)t).Alpha = v.X),
        // A separate tween can change the alpha.
        Tint = new("tint", t => Of(((ITinted)t).Tint), (t, v) => ((ITinted)t).Tint = new Color(v.X, v.Y, v.Z, ((ITinted)t).Tint.A));

    // The target of these is the handler itself.
    public static readonly TweenChannel
        Number = new("value", NoValue, (t, v) => ((Action<float>)t)(v.X)),
        Point = new("value", NoValue, (t, v) => ((Action<Vector2>)t)(new Vector2(v.X, v.Y))),
        Place = new("value", NoValue, (t, v) => ((Action<Vector3>)t)(v.AsVector3())),
        Colour = new("value", NoValue, (t, v) => ((Action<Color>)t)(new Color(v.X, v.Y, v.Z, v.W)));

    // One per axis, so that two tweens can move an object in x and y with different easings.
    public static readonly TweenChannel[]
        PositionAxis = PerAxis("place", t => ((Transform)t).Position, (t, p) => ((Transform)t).Position = p),
        LocalAxis = PerAxis("local place", PlaceOf, SetPlace),
        ScaleAxis = PerAxis("scale", ScaleOf, SetScale);

    private TweenChannel(string name, Func<object, Vector4> read, Action<object, Vector4> write) =>
        (Name, Read, Write) = (name, read, write);

    /// <summary>For messages.</summary>
    public string Name { get; }
    public Func<object, Vector4> Read { get; }
    public Action<object, Vector4> Write { get; }

    public static Vector4 Of(float v) => new(v, 0, 0, 0);
    public static Vector4 Of(Vector3 v) => new(v, 0);
    public static Vector4 Of(Color c) => new(c.R, c.G, c.B, c.A);

    /// <summary>Throws when a tween gets a target that it can't change.</summary>
    public void Require(IEngineObject target)
    {
        var fits = Name switch
        {
            "alpha" => target is IFadable,
            "tint" => target is ITinted,
            "scale" => target is IScaled or Transform,
            "local place" => target is IAnchored or Transform,
            "place" or "angle" => target is Transform,
            _ => false,
        };
        if (!fits) throw new InvalidOperationException($"A tween of {Name} can't change a {target.GetType().Name}");
    }

    private static Vector4 NoValue(object target) => throw new InvalidOperationException("A value tween has no start of its own");

    private static Vector3 ScaleOf(object t) => t is IScaled s ? s.Scale : ((Transform)t).LocalScale;

    private static void SetScale(object t, Vector3 scale)
    {
        if (t is IScaled s) s.Scale = scale;
        else ((Transform)t).LocalScale = scale;
    }

    private static Vector3 PlaceOf(object t) => t is IAnchored a ? new Vector3(a.AnchoredPosition, 0) : ((Transform)t).LocalPosition;

    private static void SetPlace(object t, Vector3 place)
    {
        if (t is IAnchored a) a.AnchoredPosition = new Vector2(place.X, place.Y);
        else ((Transform)t).LocalPosition = place;
    }

    private static TweenChannel[] PerAxis(string name, Func<object, Vector3> read, Action<object, Vector3> write) =>
    [
        new(name, t => Of(read(t).X), (t, v) => write(t, read(t) with { X = v.X })),
        new(name, t => Of(read(t).Y), (t, v) => write(t, read(t) with { Y = v.X })),
        new(name, t => Of(read(t).Z), (t, v) => write(t, read(t) with { Z = v.X })),
    ];
}
