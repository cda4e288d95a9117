using System.Numerics;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Interface;

/// <summary>Something visible in a canvas. Objects are drawn in the order of the tree, parents first.</summary>
public abstract class Graphic : Component, ITinted
{
    public Color Color = Color.White;

    /// <summary>If null, the picture is drawn unchanged.</summary>
    public Material? Material;

    /// <summary>Whether the pointer can hit it; otherwise the pointer passes through.</summary>
    public bool TakesPointer = true;

    private RectTransform? rect;

    public RectTransform Rect
    {
        get
        {
            if (rect == null) rect = RectTransform.Of(Object);
            return rect;
        }
    }

    public float Alpha { get => Color.A; set => Color = Color.WithAlpha(value); }

    Color ITinted.Tint { get => Color; set => Color = value; }

    /// <summary>The color with which a button's current state multiplies this graphic's.</summary>
    internal Color StateTint { get; set; } = Color.White;

    /// <summary>If null, <see cref="Material"/> is used.</summary>
    internal Material? StateMaterial { get; set; }

    /// <summary>Draws into <paramref name="area"/>, which <paramref name="place"/> converts to the list's units.</summary>
    protected internal abstract void Draw(DrawList list, in Rect area, in Matrix3x2 place, Color color);
}
