using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>The menu of a site: one for a structure that stands there, another for the empty place.</summary>
internal sealed class TrialMenu : GenericQuickMenuManagerBehaviour
{
    public TrialSite site = null!;
    public bool ofStructure;

    public override bool ShouldShowQuickMenu() => site.IsBuilt == ofStructure;
}
