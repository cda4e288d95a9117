using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>Binds the buttons of a menu to a squad before the menu opens.</summary>
public class QuickMenuConfiguratorScript : Component
{
    public virtual void ConfigureSquad(SquadBehaviour squad) { }
}
