using Quellmarch.Engine.Interface;
using Quellmarch.Services;

namespace Quellmarch.App;

/// <summary>A button for a web page of this edition. Without such a page, the button is hidden.</summary>
public abstract class EditionPageButton : Component
{
    protected static QuellmarchBuildFlavor Edition => BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor;

    protected abstract string Address { get; }

    protected override void OnCreate()
    {
        var isThere = Uri.TryCreate(Address, UriKind.Absolute, out var page) && page.Scheme == Uri.UriSchemeHttps;
        Object.SetActive(isThere);
        if (isThere) Get<Button>()!.Clicked.Add(() => SystemLinks.Open(page!));
    }
}
