using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>The hero's health bar beside his portrait. It follows his health with a short delay.</summary>
public sealed class HeroPortraitUILifebarScript : Component
{
    public Image lifebar = null!;
    public float tweenSpeed = 3;

    private HealthBehaviour? health;

    public void SetHealth(HealthBehaviour health) => this.health = health;

    protected override void OnLateFrame()
    {
        if (health != null) lifebar.SetShare(float.Lerp(lifebar.GetShare(), Math.Max(health.GetFactor(), 0), Math.Min(tweenSpeed * Time.Delta, 1)));
    }
}
