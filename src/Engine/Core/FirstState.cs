using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>The state of one object in a pooled tree after every <c>OnCreate</c>, before anything used it.</summary>
internal sealed class FirstState
{
    private Transform? parent;
    private Vector3 place, scale;
    private float angle;
    private (Component Component, bool Enabled)[] switches = [];
    private Picture[] pictures = [];
    private Fields[] fields = [];

    public bool IsTaken { get; private set; }

    public void Take(SceneObject o)
    {
        if (IsTaken) return;
        IsTaken = true;
        var t = o.Transform;
        (parent, place, scale, angle) = (t.Parent, t.LocalPosition, t.LocalScale, t.LocalAngle);
        switches = new (Component, bool)[o.ComponentCount];
        for (var i = 0; i < switches.Length; i++) switches[i] = (o.ComponentAt(i), o.ComponentAt(i).Enabled);
        fields = [.. switches.Where(s => s.Component.Type.Copier.HasPerUse).Select(s => new Fields(s.Component))];
        pictures = [.. switches.Where(s => s.Component is ITinted or IFlipped).Select(s => new Picture(s.Component))];
    }

    /// <summary>Components that were added since then stay as they are.</summary>
    public void Restore(Transform t, bool isRoot)
    {
        if (!IsTaken) return;
        // The code that takes the tree from its pool places the root. A child with a new parent keeps its place, because the old
        // one counted from the old parent.
        if (!isRoot && ReferenceEquals(t.Parent, parent))
        {
            t.LocalPosition = place;
            t.LocalScale = scale;
            t.LocalAngle = angle;
        }
        foreach (var (component, enabled) in switches)
            if (component.Enabled != enabled && !component.Gone) component.Enabled = enabled;
        foreach (var picture in pictures) picture.Restore();
        foreach (var f in fields) f.Restore();
    }

    /// <summary>The marked fields of a component, kept in a second instance of its class.</summary>
    private sealed class Fields
    {
        private static readonly CopyMap asTheyAre = new() { Stamp = -1, ForNextUse = true };

        private readonly Component component;
        private readonly object kept;

        public Fields(Component c)
        {
            component = c;
            kept = c.Type.Copier.Make();
            c.Type.Copier.CopyPerUse(c, kept, asTheyAre);
        }

        public void Restore()
        {
            if (!component.Gone) component.Type.Copier.CopyPerUse(kept, component, asTheyAre);
        }
    }

    /// <summary>The color and flips of a component that shows something.</summary>
    private sealed class Picture
    {
        private readonly ITinted? tinted;
        private readonly IFlipped? flipped;
        private readonly Color tint;
        private readonly bool flipX, flipY;

        public Picture(Component c)
        {
            tinted = c as ITinted;
            flipped = c as IFlipped;
            if (Exists(tinted)) tint = tinted.Tint;
            if (Exists(flipped)) (flipX, flipY) = (flipped.FlipX, flipped.FlipY);
        }

        public void Restore()
        {
            if (Exists(tinted)) tinted.Tint = tint;
            if (Exists(flipped)) (flipped.FlipX, flipped.FlipY) = (flipX, flipY);
        }
    }
}
