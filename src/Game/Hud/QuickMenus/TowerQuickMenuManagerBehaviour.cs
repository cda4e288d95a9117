namespace Quellmarch.Hud;

/// <summary>Sells the specials of a tower, and the tower.</summary>
public class TowerQuickMenuManagerBehaviour : ObjectQuickMenuManagerBehaviour;
