using System.Numerics;

namespace Quellmarch.Engine;

// The properties that a tween can change. All tweens begin with the next pass of routines and tweens, never inside the call.
public readonly partial struct Tween
{
    public static Tween Move(SceneObject o, Vector3 to, float seconds) => Begin(o, TweenChannel.Position, o.Transform, TweenChannel.Of(to), seconds);
    public static Tween MoveX(SceneObject o, float to, float seconds) => OfAxis(o, TweenChannel.PositionAxis[0], to, seconds);
    public static Tween MoveY(SceneObject o, float to, float seconds) => OfAxis(o, TweenChannel.PositionAxis[1], to, seconds);
    public static Tween MoveZ(SceneObject o, float to, float seconds) => OfAxis(o, TweenChannel.PositionAxis[2], to, seconds);

    public static Tween MoveLocal(SceneObject o, Vector3 to, float seconds) => Begin(o, TweenChannel.LocalPosition, o.Transform, TweenChannel.Of(to), seconds);
    public static Tween MoveLocalX(SceneObject o, float to, float seconds) => OfAxis(o, TweenChannel.LocalAxis[0], to, seconds);
    public static Tween MoveLocalY(SceneObject o, float to, float seconds) => OfAxis(o, TweenChannel.LocalAxis[1], to, seconds);

    /// <summary>Moves through points in the world at a constant speed.</summary>
    public static Tween MoveAlong(SceneObject o, IReadOnlyList<Vector3> points, float seconds) => OnPath(o, TweenPath.Through(points), seconds);

    /// <summary>Moves along Bézier curves with four points each: start, its handle, the end's handle, end.</summary>
    public static Tween MoveAlongCurves(SceneObject o, IReadOnlyList<Vector3> points, float seconds) => OnPath(o, new TweenPath().Curve(points), seconds);

    /// <summary>Moves along a path that the caller keeps, and may reshape once this has ended.</summary>
    public static Tween MoveAlong(SceneObject o, TweenPath path, float seconds) => OnPath(o, path, seconds);

    public static Tween Scale(SceneObject o, float to, float seconds) => Scale(o, new Vector3(to), seconds);
    public static Tween Scale(SceneObject o, Vector3 to, float seconds) => Begin(o, TweenChannel.Scale, o.Transform, TweenChannel.Of(to), seconds);
    public static Tween ScaleX(SceneObject o, float to, float seconds) => OfAxis(o, TweenChannel.ScaleAxis[0], to, seconds);
    public static Tween ScaleY(SceneObject o, float to, float seconds) => OfAxis(o, TweenChannel.ScaleAxis[1], to, seconds);

    /// <summary>Rotates to a local angle, through as many full turns as are in between.</summary>
    public static Tween Rotate(SceneObject o, float to, float seconds) => OfAxis(o, TweenChannel.Angle, to, seconds);

    /// <summary>Fades the object's sprite, text or image.</summary>
    public static Tween Alpha(SceneObject o, float to, float seconds) => Begin(o, TweenChannel.Alpha, o.Get<IFadable>(), TweenChannel.Of(to), seconds);

    /// <summary>Colors the object's sprite, text or image; its alpha stays the same.</summary>
    public static Tween Tint(SceneObject o, Color to, float seconds) => Begin(o, TweenChannel.Tint, o.Get<ITinted>(), TweenChannel.Of(to), seconds);

    public static Tween Value(SceneObject? o, float from, float to, float seconds, Action<float> update) =>
        Begin(o, TweenChannel.Number, update, TweenChannel.Of(to), seconds).From(from);

    public static Tween Value(SceneObject? o, Vector2 from, Vector2 to, float seconds, Action<Vector2> update) =>
        Begin(o, TweenChannel.Point, update, new Vector4(to, 0, 0), seconds).StartAt(new Vector4(from, 0, 0));

    public static Tween Value(SceneObject? o, Vector3 from, Vector3 to, float seconds, Action<Vector3> update) =>
        Begin(o, TweenChannel.Place, update, TweenChannel.Of(to), seconds).From(from);

    public static Tween Value(SceneObject? o, Color from, Color to, float seconds, Action<Color> update) =>
        Begin(o, TweenChannel.Colour, update, TweenChannel.Of(to), seconds).From(from);

    private static Tween OfAxis(SceneObject o, TweenChannel channel, float to, float seconds) =>
        Begin(o, channel, o.Transform, TweenChannel.Of(to), seconds);

    private static Tween OnPath(SceneObject o, TweenPath path, float seconds)
    {
        var tween = Begin(o, TweenChannel.Position, o.Transform, default, seconds);
        tween.item.Path = path;
        return tween;
    }

    private static Tween Begin(SceneObject? o, TweenChannel channel, object? target, Vector4 to, float seconds)
    {
        var item = WorkSystem.Instance.Tween(o, null, seconds);
        (item.Channel, item.Target, item.To) = (channel, target, to);
        return new Tween(item);
    }
}
