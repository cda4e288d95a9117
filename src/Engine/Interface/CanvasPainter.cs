using System.Numerics;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Interface;

/// <summary>Draws the tree of a canvas, parents first.</summary>
internal static class CanvasPainter
{
    public static void Paint(Canvas canvas, DrawList list)
    {
        var inherited = new State(1, null, Vector2.Zero, ToShown(canvas));
        if (!canvas.IsRoot) Inherit(canvas.Transform.Parent, ref inherited);
        Paint(canvas.Transform, canvas, list, inherited);
        list.Clip = null;
        list.Material = null;
    }

    private static void Paint(Transform place, Canvas canvas, DrawList list, State state)
    {
        var o = place.Object;
        // These apply to the whole object, in whatever order its components are.
        if (o.Get<Canvas>() is Canvas { Live: true } inner && !ReferenceEquals(inner, canvas)) return; // draws itself at its own place in the order
        if (o.Get<CanvasGroup>() is CanvasGroup { Enabled: true } group) state.Alpha *= group.Alpha;
        if (state.Alpha <= 0) return;

        Rect? mask = null;
        var shift = Vector2.Zero;
        foreach (var component in o.Components)
        {
            if (!component.Enabled) continue;
            switch (component)
            {
                case Graphic graphic:
                    Paint(graphic, list, state);
                    break;
                case Mask:
                    mask = AreaOf(o, state);
                    break;
                case Button button:
                    shift = button.ContentShift;
                    break;
            }
        }

        if (mask is { } area)
        {
            state.Clip = state.Clip is { } outer ? outer.Shared(area) : area;
            if (state.Clip is { Width: <= 0 } or { Height: <= 0 }) return;
        }

        state.Shift += shift;
        for (var i = 0; i < place.ChildCount; i++)
        {
            var child = place.Child(i);
            if (child.Object.ActiveSelf) Paint(child, canvas, list, state);
        }
    }

    private static void Paint(Graphic graphic, DrawList list, in State state)
    {
        var color = graphic.Color * graphic.StateTint;
        color = color with { A = color.A * state.Alpha };
        if (color.A <= 0) return;
        list.Clip = state.Clip;
        list.Material = graphic.StateMaterial ?? graphic.Material;
        graphic.Draw(list, graphic.Rect.Area, MatrixOf(graphic.Transform, state), color);
    }

    /// <summary>Applies what the parents of an inner canvas mean for it.</summary>
    private static void Inherit(Transform? place, ref State state)
    {
        for (; !ReferenceEquals(place, null); place = place.Parent)
        {
            foreach (var component in place.Object.Components)
            {
                if (component is CanvasGroup { Enabled: true } group) state.Alpha *= group.Alpha;
                else if (component is Mask { Enabled: true })
                {
                    var area = AreaOf(place.Object, state);
                    state.Clip = state.Clip is { } inner ? inner.Shared(area) : area;
                }
            }
        }
    }

    private static Rect AreaOf(SceneObject o, in State state) => RectTransform.Of(o).Area.Moved(MatrixOf(o.Transform, state));

    private static Matrix3x2 MatrixOf(Transform place, in State state)
    {
        var matrix = place.Matrix * state.ToShown;
        matrix.Translation += state.Shift;
        return matrix;
    }

    /// <summary>A canvas in the world can be attached to something that physics moves. All of it is drawn where that object is shown.</summary>
    private static Matrix3x2 ToShown(Canvas canvas)
    {
        if (canvas.IsOnScreen) return Matrix3x2.Identity;
        var (place, shown) = (canvas.Transform.Matrix, canvas.Transform.ShownMatrix);
        if (place == shown || !Matrix3x2.Invert(place, out var back)) return Matrix3x2.Identity;
        return back * shown;
    }

    private struct State(float alpha, Rect? clip, Vector2 shift, Matrix3x2 toShown)
    {
        public float Alpha = alpha;
        public Rect? Clip = clip;
        public Vector2 Shift = shift;
        public Matrix3x2 ToShown = toShown;
    }
}
