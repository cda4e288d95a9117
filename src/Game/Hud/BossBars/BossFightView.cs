using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>The panel with a boss's life.</summary>
public abstract class BossFightView : Component
{
    /// <summary>The part of the way to its new length that a bar goes in a second.</summary>
    public float tweenSpeed = 6;
    public float minHealthFactor;
    public float maxHealthFactor = 1;

    /// <summary>0 to 1.</summary>
    public abstract void SetCurrentHealth(float health);

    public void Show()
    {
        GetInChildren<HideableView>()?.Show();
    }

    public void Hide()
    {
        GetInChildren<HideableView>()?.Hide(true);
    }

    /// <summary>Off, it stays as it is while the HUD hides and shows.</summary>
    public void SetHudAnimationEnabled(bool enabled)
    {
        Get<HudAnimationScript>()?.AnimationEnabled = enabled;
    }

    protected BossHealthBar CreateBar(Image image) => new(image) { MinFactor = minHealthFactor, MaxFactor = maxHealthFactor };
}
