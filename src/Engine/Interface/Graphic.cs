using System.Numerics;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Interface;

/// <summary>Something visible in a canvas. Objects are drawn in the order of the tree, parents first.</summary>
public abstract class Graphic : Component, ITinted
{
    public Color Color = Color.White;

    /// <summary>Null draws the picture as it is.</summary>
    public Material? Material;

    /// <summary>Can be hit by the pointer; otherwise the pointer goes through.</summary>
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

    /// <summary>What a button in that state adds to the colour.</summary>
    internal Color StateTint { get; set; } = Color.White;

    /// <summary>Null uses <see cref="Material"/>.</summary>
    internal Material? StateMaterial { get; set; }

    /// <summary>Draws into <paramref name="area"/>, which <paramref name="place"/> carries into the units of the list.</summary>
    protected internal abstract void Draw(DrawList list, in Rect area, in Matrix3x2 place, Color color);
}
