using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Services;

namespace Quellmarch.App;

/// <summary>A button for the edition's privacy policy. Without such a page, the button is hidden.</summary>
public sealed class PrivacyPolicyBehaviour : Component
{
    protected override void OnCreate()
    {
        var address = BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor.privacyPolicy;
        var isThere = Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme == Uri.UriSchemeHttps;
        Object.SetActive(isThere);
        if (isThere) Get<Button>()!.Clicked.Add(() => SystemLinks.Open(page!));
    }
}
