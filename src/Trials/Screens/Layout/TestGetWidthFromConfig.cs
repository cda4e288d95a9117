using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Makes a column as wide as all of its kind: those of icons, and those of the lines between them.</summary>
internal sealed class TestGetWidthFromConfig : Component
{
    public bool upgradesColumn;

    private TestUpgradesLayoutConfigurator layoutConfigurator = null!; // from the start on

    protected override void OnStart() => layoutConfigurator = GetInParents<TestUpgradesLayoutConfigurator>()!;

    protected override void OnFrame() =>
        RectTransform.Of(Object).Width = upgradesColumn ? layoutConfigurator.upgradesColumnWidth : layoutConfigurator.dependencyColumnWidth;
}
