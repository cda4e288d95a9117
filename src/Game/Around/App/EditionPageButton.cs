using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.App;

/// <summary>A button for a web page of this edition. Without such a page, the button is hidden.</summary>
public abstract class EditionPageButton : Component
{
    protected static QuellmarchBuildFlavor Edition => BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor;

    protected abstract string Address { get; }

    /// <summary>The name under which a visit is reported; empty if it isn't.</summary>
    protected virtual string ScreenName => "";

    protected override void OnCreate()
    {
        var isThere = Uri.TryCreate(Address, UriKind.Absolute, out var page) && page.Scheme == Uri.UriSchemeHttps;
        Object.SetActive(isThere);
        if (isThere) Get<Button>()!.Clicked.Add(() => Open(page!));
    }

    private void Open(Uri page)
    {
        SystemLinks.Open(page);
        if (ScreenName.Length == 0) return;
        var visit = new ScreenOpenEvent { screenName = ScreenName, screenClass = nameof(SettingsViewScript) };
        GameManager.GetInstance().PlayerEventsService.NotifyEvent(visit);
    }
}
