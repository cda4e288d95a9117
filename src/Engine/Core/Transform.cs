using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>
/// Where an object is. X points right and y up; z is the drawing depth. Angles are in degrees, counterclockwise, with 0 to the
/// right. <see cref="Position"/> is for rules, <see cref="Shown"/> for everything visible: physics moves things 30 times a
/// second, and the shown place is between the last two steps.
/// </summary>
public sealed class Transform : EngineObject
{
    private List<Transform>? children;
    private Vector3 place;
    private Vector3 scale = Vector3.One;
    private float angle;

    private Matrix3x2 matrix = Matrix3x2.Identity;
    private bool stale; // matrix must be recalculated

    private Vector2 cameFrom;                // local place before the last step that moved it
    private long movedInStep = -1;
    private long placedInStep = -1; // switched on in that step, so its first place isn't a movement

    internal Transform(SceneObject o) => Object = o;

    public SceneObject Object { get; }

    public Transform? Parent { get; private set; }

    public int ChildCount => children?.Count ?? 0;

    public Transform Child(int i) => children![i];

    /// <summary>Set by every change of place, angle, scale or parent. The code that watches it resets it.</summary>
    public bool HasChanged { get; set; } = true;

    public Vector3 LocalPosition
    {
        get => place;
        set => MoveTo(value);
    }

    public Vector3 Position
    {
        get => ReferenceEquals(Parent, null) ? place : Parent.ToWorld(place);
        set
        {
            if (!ReferenceEquals(Parent, null))
            {
                // Converting through the parent's plane rounds the numbers, and an object that
                // only changes its depth must not seem to move.
                var now = Position;
                value = value.X == now.X && value.Y == now.Y ? place with { Z = place.Z + value.Z - now.Z } : Parent.ToLocal(value);
            }
            MoveTo(value);
        }
    }

    /// <summary>Only the world z, which is cheap to read.</summary>
    public float Depth
    {
        get
        {
            var depth = place.Z;
            for (var t = Parent; !ReferenceEquals(t, null); t = t.Parent) depth += t.place.Z;
            return depth;
        }
    }

    public float LocalAngle
    {
        get => angle;
        set
        {
            if (angle == value) return;
            angle = value;
            Changed();
        }
    }

    public float Angle
    {
        get => ReferenceEquals(Parent, null) ? angle : Parent.Angle + (Parent.IsMirrored ? -angle : angle);
        set => LocalAngle = ReferenceEquals(Parent, null) ? value : Parent.IsMirrored ? Parent.Angle - value : value - Parent.Angle;
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale == value) return;
            scale = value;
            Changed();
        }
    }

    public Vector3 WorldScale => ReferenceEquals(Parent, null) ? scale : Parent.WorldScale * scale;

    /// <summary>World direction of the object's own right side.</summary>
    public Vector2 Right => Vector2.Normalize(new Vector2(Matrix.M11, Matrix.M12));

    /// <summary>Converts from the object's own plane to the world's, for rules.</summary>
    public Matrix3x2 Matrix
    {
        get
        {
            if (!stale) return matrix;
            matrix = LocalMatrix(new Vector2(place.X, place.Y));
            if (!ReferenceEquals(Parent, null)) matrix *= Parent.Matrix;
            stale = false;
            return matrix;
        }
    }

    /// <summary>The same for drawing.</summary>
    public Matrix3x2 ShownMatrix
    {
        get
        {
            var own = LocalMatrix(ShownLocal);
            return ReferenceEquals(Parent, null) ? own : own * Parent.ShownMatrix;
        }
    }

    /// <summary>The world place to draw and to follow.</summary>
    public Vector3 Shown
    {
        get
        {
            var own = ShownLocal;
            if (ReferenceEquals(Parent, null)) return new Vector3(own, place.Z);
            return new Vector3(Vector2.Transform(own, Parent.ShownMatrix), Parent.Position.Z + place.Z);
        }
    }

    private Vector2 ShownLocal
    {
        get
        {
            var now = new Vector2(place.X, place.Y);
            return movedInStep == Time.Step ? Vector2.Lerp(cameFrom, now, Time.BetweenSteps) : now;
        }
    }

    private bool IsMirrored => (scale.X < 0) != (scale.Y < 0) != (!ReferenceEquals(Parent, null) && Parent.IsMirrored);

    /// <summary>Moves the object to a place in the world without showing a movement.</summary>
    public void Place(Vector3 position)
    {
        place = ReferenceEquals(Parent, null) ? position : Parent.ToLocal(position);
        movedInStep = -1;
        Changed();
    }

    /// <summary>Depths are added; angle and scale only affect the plane.</summary>
    public Vector3 ToWorld(Vector3 local) => new(Vector2.Transform(new Vector2(local.X, local.Y), Matrix), Position.Z + local.Z);

    public Vector3 ToLocal(Vector3 world)
    {
        Matrix3x2.Invert(Matrix, out var back);
        return new Vector3(Vector2.Transform(new Vector2(world.X, world.Y), back), world.Z - Position.Z);
    }

    /// <summary>The object's position among its parent's children.</summary>
    public int SiblingIndex
    {
        get => ReferenceEquals(Parent, null) ? 0 : Parent.children!.IndexOf(this);
        set
        {
            if (ReferenceEquals(Parent, null)) return;
            Parent.children!.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
        }
    }

    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (ReferenceEquals(parent, Parent)) return;
        for (var t = parent; !ReferenceEquals(t, null); t = t.Parent)
            if (ReferenceEquals(t, this))
                throw new InvalidOperationException($"{Object.Path} can't become a child of {parent!.Object.Path}, which lies inside it");
        var (position, worldAngle, worldScale) = (Position, Angle, WorldScale);
        Leave();
        if (!ReferenceEquals(parent, null)) Join(parent);
        if (keepWorld)
        {
            var outer = ReferenceEquals(parent, null) ? Vector3.One : parent.WorldScale;
            scale = new Vector3(Divide(worldScale.X, outer.X), Divide(worldScale.Y, outer.Y), Divide(worldScale.Z, outer.Z));
            Angle = worldAngle;
            Place(position);
        }
        Changed();
        Lifecycle.ParentChanged(Object);
    }

    internal void Join(Transform parent)
    {
        Parent = parent;
        (parent.children ??= []).Add(this);
        MarkStale();
    }

    internal void Leave()
    {
        if (!ReferenceEquals(Parent, null)) Parent.children!.Remove(this);
        Parent = null;
        MarkStale();
    }

    internal void SwitchedOn() => placedInStep = Time.InPhysicsStep ? Time.Step : -1;

    internal void TakeOver(Transform from)
    {
        place = from.place;
        angle = from.angle;
        scale = from.scale;
        stale = true;
    }

    internal void MarkGone() => Gone = true;

    private static float Divide(float a, float b) => b == 0 ? a : a / b;

    private void MoveTo(Vector3 to)
    {
        if (to.X == place.X && to.Y == place.Y)
        {
            if (to.Z == place.Z) return;
            place.Z = to.Z;
            HasChanged = true;
            return;
        }
        if (!Time.InPhysicsStep || placedInStep == Time.Step) movedInStep = -1;
        else if (movedInStep != Time.Step)
        {
            cameFrom = new Vector2(place.X, place.Y);
            movedInStep = Time.Step;
        }
        place = to;
        Changed();
    }

    private void Changed()
    {
        HasChanged = true;
        MarkStale();
    }

    // Reading a child's matrix updates its parents too, so everything below a stale object is already stale.
    private void MarkStale()
    {
        if (stale) return;
        stale = true;
        for (var i = 0; i < ChildCount; i++) children![i].MarkStale();
    }

    private Matrix3x2 LocalMatrix(Vector2 at)
    {
        if (angle == 0) return new Matrix3x2(scale.X, 0, 0, scale.Y, at.X, at.Y);
        var (sin, cos) = MathF.SinCos(angle * (MathF.PI / 180));
        return new Matrix3x2(scale.X * cos, scale.X * sin, -scale.Y * sin, scale.Y * cos, at.X, at.Y);
    }
}
