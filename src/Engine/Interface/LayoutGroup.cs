using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>
/// Arranges the active children of its rectangle in rows and columns, in their order. It does so in every frame; call
/// <see cref="Arrange"/> if you need their places immediately.
/// </summary>
public sealed class LayoutGroup : Component
{
    /// <summary>Children per row: 1 makes a column, 0 a single row.</summary>
    public int Columns = 1;

    /// <summary>The size of each child's cell, in whose center the child is. 0 is as much as the child needs.</summary>
    public Vector2 CellSize;

    public Vector2 Spacing;

    /// <summary>At the left, lower, right and upper edges.</summary>
    public Vector4 Padding;

    /// <summary>Where the whole block is if there is room (0 to 1), and where a shorter row is among longer ones.</summary>
    public Vector2 Align = new(0, 1);

    /// <summary>Makes the rectangle as wide or as high as all children together.</summary>
    public bool FitsWidth, FitsHeight;

    /// <summary>Makes labels among the children as high as their texts.</summary>
    public bool FitsTexts;

    private readonly List<RectTransform> members = []; // in the current arrangement

    public void Arrange()
    {
        CollectMembers();
        var perLine = Columns > 0 ? Columns : Math.Max(members.Count, 1);
        var block = Measure(perLine);
        Fit(block);
        var top = block.Y * (1 - Align.Y) - Padding.W; // from the point to which all children are anchored
        for (var first = 0; first < members.Count; first += perLine)
        {
            var end = Math.Min(first + perLine, members.Count);
            var line = MeasureLine(first, end);
            var inner = block.X - Padding.X - Padding.Z;
            var left = -block.X * Align.X + Padding.X + (inner - line.X) * Align.X;
            for (var i = first; i < end; i++)
            {
                var width = CellWidth(members[i]);
                Place(members[i], new Vector2(left + width / 2, top - line.Y / 2));
                left += width + Spacing.X;
            }
            top -= line.Y + Spacing.Y;
        }
    }

    private void CollectMembers()
    {
        members.Clear();
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            var child = Transform.Child(i).Object;
            if (!child.ActiveSelf || child.Get<RectTransform>() is not RectTransform rect) continue;
            members.Add(rect);
            if (FitsTexts && child.Get<Label>() is Label label && rect.Height != label.PreferredHeight) rect.Height = label.PreferredHeight;
        }
    }

    /// <summary>The size of all rows and the padding around them.</summary>
    private Vector2 Measure(int perLine)
    {
        var size = Vector2.Zero;
        for (var first = 0; first < members.Count; first += perLine)
        {
            var line = MeasureLine(first, Math.Min(first + perLine, members.Count));
            size = new Vector2(Math.Max(size.X, line.X), size.Y + line.Y + (first > 0 ? Spacing.Y : 0));
        }
        return size + new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
    }

    private Vector2 MeasureLine(int first, int end)
    {
        var size = new Vector2((end - first - 1) * Spacing.X, CellSize.Y);
        for (var i = first; i < end; i++)
        {
            size.X += CellWidth(members[i]);
            if (CellSize.Y == 0) size.Y = Math.Max(size.Y, members[i].Height);
        }
        return size;
    }

    private float CellWidth(RectTransform member) => CellSize.X > 0 ? CellSize.X : member.Width;

    private void Fit(Vector2 block)
    {
        if ((FitsWidth || FitsHeight) && Get<RectTransform>() is RectTransform own)
            own.Size = new Vector2(FitsWidth ? block.X : own.Width, FitsHeight ? block.Y : own.Height);
    }

    private void Place(RectTransform member, Vector2 middle)
    {
        var size = member.Size;
        if (member.AnchorMin != Align || member.AnchorMax != Align)
        {
            (member.AnchorMin, member.AnchorMax) = (Align, Align);
            member.Size = size;
        }
        member.AnchoredPosition = middle + size * (member.Pivot - new Vector2(0.5f));
    }
}
