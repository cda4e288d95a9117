namespace Quellmarch.Hud;

/// <summary>Sells a tower's specials, and the tower itself.</summary>
public class TowerQuickMenuManagerBehaviour : ObjectQuickMenuManagerBehaviour;
