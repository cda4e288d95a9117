using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>The panel with a boss's life.</summary>
public abstract class BossFightView : Component
{
    /// <summary>0 to 1.</summary>
    public abstract void SetCurrentHealth(float health);
}
