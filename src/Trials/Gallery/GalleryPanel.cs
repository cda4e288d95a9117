using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>A plain rectangle around its object.</summary>
internal sealed class GalleryPanel : Renderer
{
    public static readonly Color Dark = Color.FromHex(0x1B1D2B, 0.92f);

    public Rect Area;
    public Color Color;

    public override Rect WorldBounds
    {
        get
        {
            var place = Transform.Shown;
            return new Rect(place.X + Area.X, place.Y + Area.Y, Area.Width, Area.Height);
        }
    }

    protected override void Draw(DrawList list)
    {
        if (Color.A > 0) list.Fill(WorldBounds, Color.Premultiplied());
    }
}
