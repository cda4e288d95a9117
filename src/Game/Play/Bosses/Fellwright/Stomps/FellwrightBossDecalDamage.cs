namespace Quellmarch.Bosses;

/// <summary>How hard the ground was hit.</summary>
public enum FellwrightBossDecalDamage { Low, Medium, High }
