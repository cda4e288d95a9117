using Quellmarch.Controls;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>Shows the scrollbars of lists only on devices with a mouse.</summary>
public sealed class StandaloneScrollbarsScript : Component
{
    public ScrollBar[] scrolls = [];

    protected override void OnCreate()
    {
        foreach (var bar in scrolls) bar.Object.SetActive(PlatformInputConfiguration.IS_STANDALONE_VERSION);
    }
}
