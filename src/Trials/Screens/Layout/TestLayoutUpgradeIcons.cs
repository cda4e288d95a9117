using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Places the icons of a column in the rows that all columns share.</summary>
internal sealed class TestLayoutUpgradeIcons : Component
{
    /// <summary>1, or −1 for rows that are counted downward.</summary>
    public float direction = 1;

    private readonly List<RectTransform> childrenTransform = [];
    private TestUpgradesLayoutConfigurator layoutConfigurator = null!;

    protected override void OnStart() => layoutConfigurator = GetInParents<TestUpgradesLayoutConfigurator>()!;

    protected override void OnFrame()
    {
        var rows = layoutConfigurator.upgradeRows;
        if (rows <= 0) return;
        childrenTransform.Clear();
        Object.GetAllInChildren(childrenTransform);
        var height = RectTransform.Of(Object).Height;
        for (var i = 0; i < childrenTransform.Count; i++)
        {
            var icon = childrenTransform[i];
            if (icon.Transform.Parent != Transform) continue;
            var row = icon.Get<TextLayoutFixedRow>() is TextLayoutFixedRow own ? own.row : i;
            icon.AnchoredPosition = new Vector2(icon.AnchoredPosition.X, height / 2 + height / rows * row * direction);
        }
    }
}

/// <summary>An icon with a fixed row, whatever its position among the others.</summary>
internal sealed class TextLayoutFixedRow : Component
{
    public int row;
}
