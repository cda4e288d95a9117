using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Makes a column as wide as all others of its kind: those with icons, and those with the lines between them.</summary>
internal sealed class TestGetWidthFromConfig : Component
{
    public bool upgradesColumn;

    private TestUpgradesLayoutConfigurator layoutConfigurator = null!;

    protected override void OnStart() => layoutConfigurator = GetInParents<TestUpgradesLayoutConfigurator>()!;

    protected override void OnFrame() =>
        RectTransform.Of(Object).Width = upgradesColumn ? layoutConfigurator.upgradesColumnWidth : layoutConfigurator.dependencyColumnWidth;
}
