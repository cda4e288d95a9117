using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>What one object of a pooled tree was like after its <c>OnCreate</c>s, before anything used it.</summary>
internal sealed class FirstState
{
    private Transform? parent;
    private Vector3 place, scale;
    private float angle;
    private ComponentState[] components = [];

    public bool IsTaken { get; private set; }

    public void Take(SceneObject o)
    {
        if (IsTaken) return;
        IsTaken = true;
        var t = o.Transform;
        (parent, place, scale, angle) = (t.Parent, t.LocalPosition, t.LocalScale, t.LocalAngle);
        components = new ComponentState[o.ComponentCount];
        for (var i = 0; i < components.Length; i++) components[i] = new ComponentState(o.ComponentAt(i));
    }

    /// <summary>Components that were added since stay as they are.</summary>
    public void Restore(Transform t, bool isRoot)
    {
        if (!IsTaken) return;
        // Whoever takes the tree from its pool places the root, and a child that moved house has another idea of places.
        if (!isRoot && ReferenceEquals(t.Parent, parent))
        {
            t.LocalPosition = place;
            t.LocalScale = scale;
            t.LocalAngle = angle;
        }
        foreach (ref var c in components.AsSpan()) c.Restore();
    }

    private readonly struct ComponentState
    {
        private readonly Component component;
        private readonly ITinted? tinted;
        private readonly IFlipped? flipped;
        private readonly bool enabled, flipX, flipY;
        private readonly Color tint;

        public ComponentState(Component c)
        {
            (component, enabled) = (c, c.Enabled);
            tinted = c as ITinted;
            flipped = c as IFlipped;
            if (Exists(tinted)) tint = tinted.Tint;
            if (Exists(flipped)) (flipX, flipY) = (flipped.FlipX, flipped.FlipY);
        }

        public void Restore()
        {
            if (component.Gone) return;
            component.Enabled = enabled;
            if (Exists(tinted)) tinted.Tint = tint;
            if (!Exists(flipped)) return;
            flipped.FlipX = flipX;
            flipped.FlipY = flipY;
        }
    }
}
