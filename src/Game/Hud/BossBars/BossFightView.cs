using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>The panel with a boss's life.</summary>
public abstract class BossFightView : Component
{
    /// <summary>0 to 1.</summary>
    public abstract void SetCurrentHealth(float health);

    /// <summary>Off, it stays as it is while the HUD hides and shows.</summary>
    public void SetHudAnimationEnabled(bool enabled)
    {
        if (Get<HudAnimationScript>() is var animation && animation != null) animation.AnimationEnabled = enabled;
    }
}
